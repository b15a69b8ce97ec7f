/*
 * Runs one story as a scene of its own: Init may replace the layout's script, and once the fade is
 * over the story is created with a callback that loads the café's home.
 */
#include "game/debug/adventure_test_scene_manager.h"

#include "base/log.h"
#include "engine/files/places.h"
#include "engine/object/description.h"
#include "game/frame/scene_fade_manager.h"
#include "game/story/adv_controller.h"
#include "state/cafe/cafe_define.h"

namespace game {

void AdventureTestSceneManager::Describe(Description& d) {
  d.Fields<&AdventureTestSceneManager::ReadMode_, &AdventureTestSceneManager::Script_>();
}
COMPONENT(AdventureTestSceneManager)

void AdventureTestSceneManager::Init(const SceneArguments& param) {
  const auto* script = Argument<std::string>(param, 0);
  if (!script) return;
  Script_ = *script;
  // A script given by name changes the source too, so the layout's mode counts only for the
  // layout's script.
  ReadMode_ = AdventureModel::EReadMode::Local;
}

void AdventureTestSceneManager::FadeEndComplete() {
  // Has to precede the check and the playing, which both concern this script and should use the
  // same source.
  AdventureModel::ReadMode = ReadMode_;
  if (!AdventureModel::Exists(Script_)) {
    const std::string folder = (DataFolder() / "adventure_scenalio/Text").string();
    base::LogError(
        "There is no story {}. In the game's source folder this links its stories to where they are read: "
        "mkdir -p '{}' && ln -s \"$PWD/content/scripts\" '{}/Adventure'",
        Script_, folder, folder);
  }
  AdvController::Create(
      Script_, [] { SceneFadeManager::LoadScene(Scene::Cafe, SceneArguments{CafeDefine::CafeType::Home}); });
}

}  // namespace game
