/*
 * Sets up what outlives the scenes, takes the game back to the title, clears downloaded data, and
 * answers questions about the scene and the screen's shape. Create does its work once: the shared
 * object, the server's address, the hooks of the network layer, then the singletons and the
 * volumes. Reboot is itself one of those hooks, so the network layer can send the player back to
 * the title. The previous scene is whatever SetPrevScene was last given.
 */
#include "game/frame/app_mng.h"

#include <cmath>

#include "engine/draw/camera.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/frame/transmission_windows.h"
#include "game/net/net_manager.h"
#include "game/net/param_manager.h"
#include "game/sound/audio_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "state/player/game_data_info.h"
#include "state/player/notice_queue.h"
#include "state/player/option_local_data_manager.h"
#include "state/player/player_profile.h"
#include "state/player/push_registration.h"
#include "state/player/user_info.h"
#include "state/reply/reply_dispatch.h"
#include "state/reply/server.h"

namespace game::AppMng {
namespace {

Scene prev_scene = Scene::None;

void ConnectTransport() {
  NetManager::Surroundings& around = NetManager::Inst().surroundings;
  // Looks the user up when it is called, not when it is connected, so a request signed after a
  // login carries the values of that moment.
  around.sign = [](wire::RequestBase& common) {
    common._user_id = GameDataInfo::Inst().User->UserID;
    common._resource_revision = GameDataInfo::Inst().User->LastRevision;
  };
  around.SetAutoEvent = SetAutoEvent;
  around.reboot = Reboot;
  ShowTransmissions(around);
}

void SetVolumes() {
  AudioManager& audio = AudioManager::Inst();
  audio.SetBgmVolume(OptionLocalDataManager::GetBGMVolume());
  audio.SetSeVolume(OptionLocalDataManager::GetSeVolume());
  audio.SetVoiceVolume(OptionLocalDataManager::GetVoiceVolume());
}

}  // namespace

void Create() {
  // Also the mark that the work is done: it is set before anything is instantiated, so a nested
  // call returns at once.
  static Ref<Object> common;
  if (common) return;
  common = Object::Make("_CommonAsset");  // a scene that this brings up finds it there
  Instantiate("_CommonAsset", common.get());
  common->KeepAcrossScenes();

  // Must come before SetUrl, which reads the index loaded here.
  PlayerProfile::LoadServerIndex();
  Server::SetUrl(PlayerProfile::ServerIndex);
  ConnectTransport();
  PushRegistration::Create();
  AndroidInputManager::Inst();
  LifeCycleManager::Inst();
  SetVolumes();
  PushRegistration::SetTag("IsOfficialNotification", OptionLocalDataManager::GetOptionNotice(
                                                         OptionDefine::OptionsNotice::ManagementNotice));
}

// Sound, network, queued café events and notices are dealt with before the title is requested, so
// that nothing of the old session is carried into it.
void Reboot() {
  AudioManager::Inst().StopBGM();
  AudioManager::Inst().StopSE();
  NetManager::Inst().Reset();
  CafeEventController::Inst().Clear();
  ForgetNotices();
  WillReboot();
  SceneFadeManager::LoadScene(Scene::Title, SceneArguments{true});
}

void CacheClear() {
  ParamManager::RemoveMasterData();
  AssetBundleManager::CacheClear();
  CueSoundManager::CacheClear();
}

Scene CurrentScene() {
  return current_scene;
}

Scene PrevScene() {
  return prev_scene;
}

void SetPrevScene(Scene scene) {
  prev_scene = scene;
}

std::string_view NameOf(Scene scene) {
  // None is handled apart, so it is never used as an index into SceneName.
  return scene == Scene::None ? "None" : CommonDefine::SceneName[static_cast<size_t>(scene)];
}

float ScreenRatioRate() {
  const Screen& screen = TheScreen();
  // Cuts the ratio of width to height down to three decimals: 1080 x 1920 is 0.5625 and becomes
  // 0.562.
  return std::floor(static_cast<float>(screen.width()) / static_cast<float>(screen.height()) * 1000) / 1000;
}

bool IsNeedSideBand() {
  // Because of that cut, exactly 9:16 gives 0.562 and needs no bands; the first value that does is
  // 0.563. A screen of 1536 x 2048 gives 0.75 and gets them.
  return ScreenRatioRate() > 0.5625f;
}

}  // namespace game::AppMng
