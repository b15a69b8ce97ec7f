#include "game/startup/login_manager.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/files/settings.h"
#include "engine/phone/awake.h"
#include "engine/routine/called.h"
#include "game/api/account_api.h"
#include "game/api/download_api.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/net/param_manager.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/server.h"
#include "state/story/tutorial_info.h"
#include "wire/api/account.h"

namespace game {

void LoginManager::StartLogin(NetManager::Callback didEnd) {
  PlayerProfile::Load();
  GameDataInfo::Inst().User->LastRevision =
      base::ReadNumber<int64_t>(PlayerProfile::LastRevision).value_or(0);
  const uint64_t id = base::ReadNumber<uint64_t>(PlayerProfile::AccountID).value_or(0);
  didEnd = Guard(this, [this, id, didEnd](const BRMResponse& reply) { DidLogin(id, didEnd, reply); });
  if (id) return void(AccountApi::Login(PlayerProfile::AccountToken, id, std::move(didEnd)));
  AccountApi::Login("", 0, [didEnd](const BRMResponse& reply) {
    if (!Server::IsUseServerURL()) return didEnd(reply);
    // That server has sent us on to the one where the game is reviewed.
    AccountApi::Login("", 0, [didEnd](const BRMResponse& review) {
      Server::SetUrl(Server::JudgeServerIndex);
      didEnd(review);
    });
  });
}

void LoginManager::DidLogin(uint64_t asked, const NetManager::Callback& didEnd, const BRMResponse& reply) {
  const auto login = reply.GetNetStructType<wire::ResponseAccountLogin>();
  const uint64_t account = login && login->_account_data ? uint64_t{login->_account_data->_id} : asked;
  // Another game, which began at the same moment, has an account here already.
  if (account && std::to_string(account) != PlayerProfile::AccountID) return StartLogin(didEnd);
  const std::filesystem::path& damaged = engine::TheSettings().Damaged();
  if (asked && account != asked) {
    why_anew_ = "このサーバーには、あなたのお店が\nありませんでした。";
  } else if (!asked && !damaged.empty()) {
    why_anew_ = fmt::format("設定ファイルがこわれていました。\n({})", damaged.filename().string());
  } else {
    why_anew_.clear();
  }
  didEnd(reply);
}

void LoginManager::StartDownloadList(std::function<void(float)> didEnd) {
  Start(MakeList(std::move(didEnd)));
}

Routine LoginManager::MakeList(std::function<void(float)> didEnd) {
  const bool tutorial = GameDataInfo::Inst().Tutorial->IsStepFirstExist();
  AssetBundleManager& bundles = *AssetBundleManager::Inst();
  CueSoundManager& sound = CueSoundManager::Instance();
  Progress->Reset();
  NetManager::Inst().DisplayTransmitWheel(true);

  while (!co_await DownloadApi::GetList2()) {
    const auto again = [](auto answer) { NetManager::Inst().ConfirmRetry(answer); };
    if (!co_await Called<bool>(again)) co_return;
  }
  bundles.GetLocalVersionList(tutorial ? "tutorial_" : "");
  if (!co_await Called<bool>([&](auto end) { bundles.GetServerVersionList(end); })) co_return;
  using Bundles = std::vector<AssetListFile>;
  bundles_ = co_await Called<Bundles>([&](auto end) { bundles.NewVersionCheck(end); });
  sounds_.clear();
  if (sound.IsInitialized()) {
    using Sounds = std::optional<std::vector<CueSoundManager::SoundFile>>;
    Sounds sounds = co_await Called<Sounds>([&](auto end) { sound.HashFileDownload(tutorial, end); });
    if (!sounds) co_return;
    sounds_ = std::move(*sounds);
  }

  const size_t files = static_cast<size_t>(ParamManager::Inst().Count()) + bundles_.size() + sounds_.size();
  Progress->AddNeedDownloadNum(static_cast<int>(files));
  NetManager::Inst().DisplayTransmitWheel(false);
  didEnd(GetDownloadFileSize());
}

float LoginManager::GetDownloadFileSize() const {
  int64_t bytes = 0;
  for (const auto& file : bundles_) bytes += file.fileSize;
  for (const auto& file : sounds_) bytes += file.size;
  return static_cast<float>(bytes) / 1'000'000;
}

void LoginManager::StartDataDownload(std::function<void()> didEnd) {
  Start(Download(std::move(didEnd)));
}

Routine LoginManager::Download(std::function<void()> didEnd) {
  const Awake awake;  // it may take minutes
  downLoadCount_ = 1;
  const auto load_master_data = [this](auto end) {
    ParamManager::Inst().BootLoad([progress = Progress] { progress->AddDownloadEndNum(1); }, end);
  };
  if (!co_await Called<bool>(load_master_data)) co_return;
  const auto load_bundles = [this](auto end) {
    AssetBundleManager::Inst()->NewVersionUpdate(bundles_, CountUp(), end);
  };
  if (!co_await Called<bool>(load_bundles)) co_return;
  const auto load_sounds = [this](auto end) {
    const auto show = [progress = Progress, count = CountUp()](size_t done, float part) {
      count(done);
      if (part < 1) progress->AddDownloadEndNum(part);  // a whole file counts above
    };
    CueSoundManager::Instance().CueFileDownload(sounds_, show, end);
  };
  if (!co_await Called<bool>(load_sounds)) co_return;

  PlayerProfile::SaveRivision();
  downLoadCount_ = 2;
  didEnd();
}

std::function<void(size_t)> LoginManager::CountUp() {
  return [progress = Progress, counted = std::make_shared<size_t>(0)](size_t done) {
    if (done > *counted)
      progress->AddDownloadEndNum(static_cast<float>(done - std::exchange(*counted, done)));
  };
}

std::string LoginManager::LoadingRestText() const {
  return downLoadCount_ == 0 ? "(1/1)" : fmt::format("({}/2)", downLoadCount_);
}

}  // namespace game
