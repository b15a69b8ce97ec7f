#include "game/debug/debug_tools.h"

#include "base/log.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/debug/object_dump.h"
#include "game/debug/on_screen_log.h"
#include "game/debug/screens.h"
#include "game/frame/app_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "game/startup/login_manager.h"
#include "game/startup/player_data_loading.h"
#include "state/common/debug_info.h"

namespace game {

void DebugTools::Create() {
  state::Debug::Global::is_on = true;
  Object& object = Object::Make("DebugTools");
  object.KeepAcrossScenes();
  object.Add<DebugTools>();
  object.Add<OnScreenLog>();
}

// Runs after the first scene has created NetManager.
void DebugTools::OnStart() {
  auto& take_in = NetManager::Inst().surroundings.apply_reply;
  take_in = [next = std::move(take_in)](const state::BRMResponse& reply) {
    for (const wire::AnyRecord& record : reply.records)
      base::Log(base::LogLevel::Debug, ObjectDump::Dump(record));
    if (next) next(reply);
  };
}

void DebugTools::OnFrame(float) {
  const state::Scene scene = AppManager::CurrentScene();
  if (scene == std::exchange(scene_, scene)) return;
  // After the puzzle comes an empty scene, and then perhaps the puzzle again.
  if (scene != state::Scene::Puzzle && scene != state::Scene::Blank) state::ModeInfo::is_debug = false;
  if (scene == state::Scene::Title || scene == state::Scene::Cafe)
    Instantiate("debug/Buttons", World::Inst().Find("Hud"));
}

namespace {

Routine LoadAndPlay(std::string script) {
  CueSoundManager::Inst().Init();
  auto& login = Object::Make("Login").Add<LoginManager>();
  co_await login.FetchGame();
  co_await RequestAllPlayerData(login.progress);
  Open(PlayScript{script});
}

}  // namespace

void PlayLocalStory(std::string script) {
  SceneFadeManager::StartScene(state::Scene::Blank);
  SceneBase::Current()->Start(LoadAndPlay(std::move(script)));
}

}  // namespace game
