/*
 * Writes a tiny film to a file, plays it in an offscreen app and follows its status from Preparing
 * through Playing to Finished, then to Error for a film that doesn't exist. The colour at one
 * point of the screen tells which frame is shown.
 */
#include "engine/draw/movie.h"

#include <gmock/gmock.h>

#include <filesystem>

#include "base/files.h"
#include "engine/app/app.h"
#include "tests/folders.h"

namespace engine {
namespace {

TEST(Movie, ShowsItsFramesOnce) {
  // One pixel, red for 0.1 s and then blue for 0.1 s.
  const unsigned char film[] = {
      'G', 'I', 'F', '8', '9', 'a',  1,    0, 1, 0, 0x80, 0, 0, 255, 0, 0, 0, 0,    255,  0x21, 0xF9, 4,
      0,   10,  0,   0,   0,   0x2C, 0,    0, 0, 0, 1,    0, 1, 0,   0, 2, 2, 0x44, 1,    0,    0x21, 0xF9,
      4,   0,   10,  0,   0,   0,    0x2C, 0, 0, 0, 0,    1, 0, 1,   0, 0, 2, 2,    0x4C, 1,    0,    0x3B};
  const std::filesystem::path file = tests::BuildFolder() + "/movie_test.gif";
  ASSERT_TRUE(base::WriteFile(file, {reinterpret_cast<const char*>(film), sizeof film}));

  App app({.width = 64, .height = 113, .offscreen = true});
  Movie& movie = Object::Make("movie").Add<Movie>();
  movie.SetSize({640, 1136});
  movie.Play(file);
  EXPECT_EQ(movie.status(), Movie::Status::Preparing);
  // Runs the given number of frames and returns the colour near the centre of the 64 by 113
  // screen, which the movie fills.
  const auto middle = [&](int frames) {
    while (--frames >= 0) app.Step();
    return app.Photograph().At(32, 50);
  };
  // Photographs are read as RGBA, so this is opaque red.
  EXPECT_EQ(middle(3), 0xFF0000FF);
  EXPECT_EQ(movie.status(), Movie::Status::Playing);
  // Each picture lasts 0.1 s, or 6 frames, so 6 more lead from red to blue, and another 6 to the
  // end.
  EXPECT_EQ(middle(6), 0x0000FFFF);
  middle(6);
  EXPECT_EQ(movie.status(), Movie::Status::Finished);

  movie.Play("no such film");
  app.Step();
  app.Step();
  EXPECT_EQ(movie.status(), Movie::Status::Error);
  std::filesystem::remove(file);
}

}  // namespace
}  // namespace engine
