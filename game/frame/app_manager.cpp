/*
 * Sets up what outlasts single scenes and takes the game back to its title. Create builds the
 * common objects, then prepares the server address, the transport, the back key and the volumes.
 * The transport gets Reboot as a callback, so the network side can restart the game without
 * knowing this code. The previous scene is only stored here: callers must set it themselves.
 */
#include "game/frame/app_manager.h"

#include "engine/ui/layouts.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/frame/transmission_windows.h"
#include "game/net/master_data_manager.h"
#include "game/net/net_manager.h"
#include "game/sound/audio_manager.h"
#include "game/sound/sound_downloads.h"
#include "game/startup/screens.h"
#include "state/player/game_data_info.h"
#include "state/player/notice_queue.h"
#include "state/player/option_local_data_manager.h"
#include "state/player/player_profile.h"
#include "state/player/push_registration.h"
#include "state/player/user_info.h"
#include "state/reply/reply_dispatch.h"
#include "state/reply/server.h"

namespace game::AppManager {
namespace {

state::Scene prev_scene = state::Scene::None;

void ConnectTransport() {
  NetManager::Surroundings& around = NetManager::Inst().surroundings;
  // Reads the user at each call, so a request carries the id and revision of that moment, not
  // those at startup.
  around.sign = [](wire::RequestBase& common) {
    common._user_id = state::GameDataInfo::Inst().user->user_id;
    common._resource_revision = state::GameDataInfo::Inst().user->last_revision;
  };
  around.apply_reply = state::ApplyReply;
  around.reboot = Reboot;
  ShowTransmissions(around);
}

void SetVolumes() {
  AudioManager& audio = AudioManager::Inst();
  audio.SetBgmVolume(state::OptionLocalDataManager::GetBgmVolume());
  audio.SetSeVolume(state::OptionLocalDataManager::GetSeVolume());
  audio.SetVoiceVolume(state::OptionLocalDataManager::GetVoiceVolume());
}

}  // namespace

void Create() {
  static Ref<Object> common;
  // Further calls do nothing as long as the common object exists.
  if (common) return;
  common = Object::Make("_CommonAsset");  // set it first: a scene that is created below needs it
  Instantiate("_CommonAsset", common.get());
  common->KeepAcrossScenes();

  // Must come before SetUrl, which reads the index loaded here.
  state::PlayerProfile::LoadServerIndex();
  state::Server::SetUrl(state::PlayerProfile::server_index);
  ConnectTransport();
  state::PushRegistration::Create();
  // Called only so that the instance exists from now on.
  AndroidInputManager::Inst();
  LifeCycleManager::Inst();
  SetVolumes();
  state::PushRegistration::SetTag(
      "IsOfficialNotification",
      state::OptionLocalDataManager::IsNoticeOn(state::OptionDefine::OptionsNotice::ManagementNotice));
}

void Reboot() {
  AudioManager::Inst().StopBgm();
  AudioManager::Inst().StopSe();
  NetManager::Inst().Reset();
  CafeEventController::Inst().Clear();
  state::ForgetNotices();
  will_reboot();
  // Comes last, when sound, network, café events and notices of the old session have been cleared.
  Open(ShowTitle{});
}

void CacheClear() {
  MasterDataManager::RemoveMasterData();
  AssetBundleManager::CacheClear();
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
  // None is handled apart from the table; the other scenes use their number as the index, so
  // kSceneName must follow the order of the enum.
  return scene == state::Scene::None ? "None" : state::CommonDefine::kSceneName[static_cast<size_t>(scene)];
}

}  // namespace game::AppManager
