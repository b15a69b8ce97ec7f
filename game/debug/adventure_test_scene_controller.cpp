/*
 * Plays a story chosen by the scene's layout or by an argument, and hands over to the café through
 * a callback. Init settles the script and its source before FadeEndComplete uses them.
 */
#include "game/debug/adventure_test_scene_controller.h"

#include "base/log.h"
#include "engine/files/places.h"
#include "engine/object/description.h"
#include "game/cafe/screens.h"
#include "game/frame/scene_fade_manager.h"
#include "game/story/adventure_controller.h"
#include "state/cafe/cafe_define.h"

namespace game {

void AdventureTestSceneController::Describe(Description& d) {
  d.Fields<&AdventureTestSceneController::ReadMode_, &AdventureTestSceneController::Script_>();
}
COMPONENT(AdventureTestSceneController)

void AdventureTestSceneController::Init(const SceneArguments& param) {
  const auto* script = Argument<std::string>(param, 0);
  // Without a name the layout's script and mode both stay.
  if (!script) return;
  Script_ = *script;
  ReadMode_ = AdventureModel::ReadMode::Local;
}

void AdventureTestSceneController::FadeEndComplete() {
  // The mode is shared by all stories, so it is set before the script is looked up and played.
  AdventureModel::read_mode = ReadMode_;
  if (!AdventureModel::Exists(Script_)) {
    const std::string folder = (DataFolder() / "adventure_scenalio/Text").string();
    // The folder is passed twice, for mkdir and for the link's target.
    base::LogError(
        "There is no story {}. In the game's source folder this links its stories to where they are read: "
        "mkdir -p '{}' && ln -s \"$PWD/content/scripts\" '{}/Adventure'",
        Script_, folder, folder);
  }
  AdventureController::Create(Script_, [] { Open(ShowCafe{}); });
}

}  // namespace game
