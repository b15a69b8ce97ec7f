#pragma once
// A small offscreen App with the game's own windows, and fingers.

#include <string_view>

#include "base/content.h"
#include "engine/draw/atlas.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/all_buttons.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"
#include "tests/engine/touching.h"

namespace game {

class KitTest : public engine::TouchingTest {
 protected:
  static void SetUpTestSuite() {
    TouchingTest::SetUpTestSuite();
    engine::AddPictures(base::ContentFolder() / "share/pictures");
  }
  KitTest() {
    state::ThePlayer().Reset();
    state::ThePlayer().tutorial->is_first_tutorial_finished = true;
  }

  // Taps the middle of the object with this name.
  static void TapOn(std::string_view name, Object* within = nullptr) {
    Object* object = within ? within->Find(name) : TheWorld().Find(name);
    ASSERT_TRUE(object) << name;
    const auto* area = object->GetAbove<engine::TouchArea>();
    ASSERT_TRUE(area) << name;
    Tap((area->object().ToWorld() * Vec3(area->Box().Center())).xy());
  }
};

}  // namespace game
