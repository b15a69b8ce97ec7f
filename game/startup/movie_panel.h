#pragma once
// The panel for full-screen movies.

#include "engine/draw/movie.h"
#include "engine/object/object.h"
#include "game/names.h"

namespace game {

// Hides the panel while no movie is playing; a tap stops one. In a wide window, the movie is rotated.
class MoviePanel : public Component {
 public:
  static void Describe(Description& d);
  void OnStart() override { StopMovie(); }
  void OnFrame(float delta) override;
  void OnTap() { StopMovie(); }
  // Also restores the music's volume.
  void StopMovie();

 private:
  void TurnWithWindow();

  Ref<Movie> Movie_;
  Ref<Object> BlackBox_;
  bool shown_ = false;
  float time_left_ = 2;  // seconds until the window's shape is checked again
};

}  // namespace game
