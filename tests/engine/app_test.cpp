/*
 * Feeds SDL events to an offscreen App and checks what Step makes of them. Mouse just queues an
 * event; the next Step takes it up, after which TheInput shows the touches of that frame.
 */
#include "engine/app/app.h"

#include <SDL.h>
#include <gmock/gmock.h>

#include <vector>

#include "engine/app/input.h"

namespace engine {
namespace {

using testing::ElementsAre;

void Mouse(Uint32 type, int x, int y) {
  SDL_Event event{};
  event.type = type;
  event.button.button = SDL_BUTTON_LEFT;
  // SDL_Event is a union: a motion has its own layout and replaces what was written above.
  if (type == SDL_MOUSEMOTION) {
    event.motion = {.type = type, .state = SDL_BUTTON_LMASK, .x = x, .y = y};
  } else {
    event.button.x = x;
    event.button.y = y;
  }
  SDL_PushEvent(&event);
}

TEST(AppTest, AFingerHasOnePhaseInEachFrame) {
  App app({.width = 64, .height = 48, .offscreen = true});
  const auto phases = [&] {
    app.Step();
    std::vector<Touch::Phase> phases;
    for (const Touch& touch : TheInput().touches()) phases.push_back(touch.phase);
    return phases;
  };
  using enum Touch::Phase;
  // A tap and a drag, both between two frames.
  Mouse(SDL_MOUSEBUTTONDOWN, 10, 10);
  Mouse(SDL_MOUSEBUTTONUP, 10, 10);
  Mouse(SDL_MOUSEBUTTONDOWN, 20, 40);
  Mouse(SDL_MOUSEMOTION, 30, 40);
  Mouse(SDL_MOUSEMOTION, 30, 20);
  // Pressing and lifting within one frame would hide the tap, so the later events wait for later
  // frames.
  EXPECT_THAT(phases(), ElementsAre(Began));
  // Window rows count downwards, positions upwards, and the middle of the pixel counts: 48 - 10 -
  // 0.5 = 37.5.
  EXPECT_EQ(TheInput().touches()[0].position, (Vec2{10.5f, 37.5f}));
  EXPECT_THAT(phases(), ElementsAre(Ended));
  EXPECT_THAT(phases(), ElementsAre(Began));
  EXPECT_THAT(phases(), ElementsAre(Moved));
  // Both motions fall into one frame: 30 - 20 to the right and 40 - 20 up.
  EXPECT_EQ(TheInput().touches()[0].delta, (Vec2{10, 20}));
  EXPECT_THAT(phases(), ElementsAre(Stationary));
  Mouse(SDL_MOUSEBUTTONUP, 30, 20);
  EXPECT_THAT(phases(), ElementsAre(Ended));
  EXPECT_THAT(phases(), ElementsAre());
}

TEST(AppTest, EndsWhenTheWindowIsClosed) {
  App app({.width = 64, .height = 48, .offscreen = true});
  EXPECT_TRUE(app.Step());
  SDL_Event event{};
  event.type = SDL_QUIT;
  SDL_PushEvent(&event);
  EXPECT_FALSE(app.Step());
}

}  // namespace
}  // namespace engine
