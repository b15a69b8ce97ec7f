/*
 * Adds the developer tools to a running game and can start it with a single story. Create makes an
 * object that outlives the scenes; from it OnStart hooks into the server's replies and OnFrame
 * watches for scene changes. PlayLocalStory takes the title's place and does the login and loading
 * itself.
 */
#include "game/debug/debug_tools.h"

#include <fmt/format.h>

#include <stdexcept>
#include <utility>

#include "base/log.h"
#include "engine/files/places.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/debug/object_dump.h"
#include "game/debug/on_screen_log.h"
#include "game/debug/screens.h"
#include "game/frame/scene_change.h"
#include "game/frame/the_game.h"
#include "game/sound/cue_sounds.h"
#include "game/startup/game_login.h"
#include "game/startup/player_data_loading.h"
#include "state/common/debug.h"
#include "state/story/adventure_reader.h"

namespace game {

void DebugTools::Create() {
  state::Debug::is_on = true;
  Object& object = Object::Make("DebugTools");
  object.KeepAcrossScenes();
  object.Add<DebugTools>();
  object.Add<OnScreenLog>();
}

// Runs after the first scene has created ServerLine.
void DebugTools::OnStart() {
  auto& take_in = TheServerLine().surroundings.apply_reply;
  // The old handler moves into the new one, which then takes its place. It is called after the
  // logging, and may be empty.
  take_in = [next = std::move(take_in)](const state::Reply& reply) {
    for (const wire::AnyRecord& record : reply.records)
      base::Log(base::LogLevel::Debug, ObjectDump::Dump(record));
    if (next) next(reply);
  };
}

void DebugTools::OnFrame(float) {
  const state::Scene scene = TheGame::CurrentScene();
  // exchange stores the new scene and returns the old one, so the rest runs once for each change.
  if (scene == std::exchange(scene_, scene)) return;
  // After the puzzle comes an empty scene, and then perhaps the puzzle again.
  if (scene != state::Scene::Puzzle && scene != state::Scene::Blank) state::Debug::is_test_game = false;
  if (scene == state::Scene::Title || scene == state::Scene::Cafe)
    Instantiate("debug/DebugButtons", TheWorld().Find("Hud"));
}

namespace {

Routine LoadAndPlay(std::string script) {
  TheCueSounds().Init();
  // The order matters: the player's data is requested with the progress that the login fetched,
  // and the story opens when both are done.
  auto& login = Object::Make("Login").Add<GameLogin>();
  co_await login.FetchGame();
  co_await RequestAllPlayerData(login.progress);
  Open(PlayScript{script});
}

}  // namespace

void PlayLocalStory(std::string script) {
  // Set before Exists, so that the check looks in the folder and not in the tables.
  state::AdventureReader::script_source = state::AdventureReader::ScriptSource::Files;
  if (!state::AdventureReader::Exists(script)) {
    throw std::runtime_error(fmt::format("there is no story {} in {}", script,
                                         (DataFolder() / "adventure_scenalio/Text/Adventure").string()));
  }
  // The blank scene has to be there first, as the routine runs on the current scene.
  Curtain::StartScene(state::Scene::Blank);
  SceneBase::Current()->Start(LoadAndPlay(std::move(script)));
}

}  // namespace game
