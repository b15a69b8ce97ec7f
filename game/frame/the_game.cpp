/*
 * Sets up what outlives the scenes, and takes the game back to its title. Create hands Reboot to
 * the server line, which can thus restart the game itself. The previous scene is kept here as
 * plain state, which the change of scenes writes.
 */
#include "game/frame/the_game.h"

#include "engine/ui/layouts.h"
#include "game/assets/asset_bundles.h"
#include "game/frame/back_key.h"
#include "game/frame/cafe_events.h"
#include "game/frame/life_cycle.h"
#include "game/frame/scene_change.h"
#include "game/frame/transmission_windows.h"
#include "game/net/master_data_loader.h"
#include "game/net/server_line.h"
#include "game/sound/short_sounds.h"
#include "game/sound/sound_downloads.h"
#include "game/startup/screens.h"
#include "state/player/notice_queue.h"
#include "state/player/options.h"
#include "state/player/player.h"
#include "state/player/push_registration.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/reply_dispatch.h"
#include "state/reply/server.h"

namespace game::TheGame {
namespace {

state::Scene prev_scene = state::Scene::None;

// Fills in the functions through which the server line reaches the rest of the game. The signature
// looks up the player's user whenever it is called, so it follows a change of user without a new
// connection; a user must exist by then.
void ConnectTransport() {
  ServerLine::Surroundings& around = TheServerLine().surroundings;
  around.sign = [](wire::RequestBase& common) {
    common._user_id = state::ThePlayer().user->user_id;
    common._resource_revision = state::ThePlayer().user->last_revision;
  };
  around.apply_reply = state::ApplyReply;
  around.reboot = Reboot;
  ShowTransmissions(around);
}

void SetVolumes() {
  ShortSounds& audio = TheShortSounds();
  audio.SetBgmVolume(state::Options::GetBgmVolume());
  audio.SetSeVolume(state::Options::GetSeVolume());
  audio.SetVoiceVolume(state::Options::GetVoiceVolume());
}

}  // namespace

void Create() {
  static Ref<Object> common;
  // The reference is static, so later calls end here while the object exists.
  if (common) return;
  common = Object::Make("_CommonAsset");  // set it first: a scene that is created below needs it
  Instantiate("_CommonAsset", common.get());
  common->KeepAcrossScenes();

  state::SavedLogin::LoadServerIndex();
  // Needs the index that the line before loads.
  state::Server::Choose(state::SavedLogin::server_index);
  ConnectTransport();
  state::PushRegistration::Create();
  TheBackKey();
  TheLifeCycle();
  SetVolumes();
  state::PushRegistration::SetTag("IsOfficialNotification",
                                  state::Options::IsNoticeOn(state::NoticeKind::ManagementNotice));
}

// Clears the state that belongs to the player before it asks for the title. Listeners of
// will_reboot therefore find the server line already reset. The call returns without waiting for
// the change of scenes.
void Reboot() {
  TheLifeCycle().PrepareNotices();  // before the title forgets the café
  TheShortSounds().StopBgm();
  TheShortSounds().StopSe();
  TheServerLine().Reset();
  TheCafeEvents().Clear();
  state::ForgetNotices();
  will_reboot();
  Open(ShowTitle{});
}

void CacheClear() {
  MasterDataLoader::RemoveMasterData();
  AssetBundles::CacheClear();
  SoundDownloads::Clear();
}

state::Scene CurrentScene() {
  return state::current_scene;
}

state::Scene PrevScene() {
  return prev_scene;
}

void SetPrevScene(state::Scene scene) {
  prev_scene = scene;
}

std::string_view NameOf(state::Scene scene) {
  // None is caught first, so that it never serves as an index into the table of names.
  return scene == state::Scene::None ? "None" : state::kSceneName[static_cast<size_t>(scene)];
}

}  // namespace game::TheGame
