/*
 * Takes the player from the saved account to the finished downloads in three calls. StartLogin
 * logs in and lets DidLogin judge the reply; StartDownloadList fills bundles_ and sounds_ with
 * what has changed; StartDataDownload then fetches those lists, so it has to come last. The last
 * two run as routines that wait for callback functions through Called, and a failed stage ends
 * them without a call of did_end.
 */
#include "game/startup/login_manager.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/files/settings.h"
#include "engine/phone/awake.h"
#include "engine/routine/called.h"
#include "game/api/account_api.h"
#include "game/api/download_api.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/net/master_data_manager.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/server.h"
#include "state/story/tutorial_info.h"
#include "wire/api/account.h"

namespace game {

void LoginManager::StartLogin(NetManager::Callback did_end) {
  PlayerProfile::Load();
  GameDataInfo::Inst().user->last_revision =
      base::ReadNumber<int64_t>(PlayerProfile::last_revision).value_or(0);
  const uint64_t id = base::ReadNumber<uint64_t>(PlayerProfile::account_id).value_or(0);
  // The lambda copies the caller's did_end before the assignment replaces it, so DidLogin receives
  // the bare callback. If DidLogin starts over, StartLogin wraps it once again and not twice.
  did_end = Guard(this, [this, id, did_end](const BRMResponse& reply) { DidLogin(id, did_end, reply); });
  if (id) return void(AccountApi::Login(PlayerProfile::account_token, id, std::move(did_end)));
  AccountApi::Login("", 0, [did_end](const BRMResponse& reply) {
    if (!Server::IsUseServerUrl()) return did_end(reply);
    // That server has sent us on to the one where the game is reviewed.
    AccountApi::Login("", 0, [did_end](const BRMResponse& review) {
      Server::SetUrl(Server::kJudgeServerIndex);
      did_end(review);
    });
  });
}

void LoginManager::DidLogin(uint64_t asked, const NetManager::Callback& did_end, const BRMResponse& reply) {
  const auto login = reply.Get<wire::ResponseAccountLogin>();
  // A reply without account data counts as the account that was asked for, so a failed login isn't
  // taken for a changed account. If 12 was asked for, 15 came back and the profile holds 15, the
  // message below is set.
  const uint64_t account = login && login->_account_data ? uint64_t{login->_account_data->_id} : asked;
  // Another game, which began at the same moment, has an account here already.
  if (account && std::to_string(account) != PlayerProfile::account_id) return StartLogin(did_end);
  const std::filesystem::path& damaged = engine::TheSettings().Damaged();
  if (asked && account != asked) {
    why_anew_ = "このサーバーには、あなたのお店が\nありませんでした。";
  } else if (!asked && !damaged.empty()) {
    why_anew_ = fmt::format("設定ファイルがこわれていました。\n({})", damaged.filename().string());
  } else {
    why_anew_.clear();
  }
  did_end(reply);
}

void LoginManager::StartDownloadList(std::function<void(float)> did_end) {
  Start(MakeList(std::move(did_end)));
}

Routine LoginManager::MakeList(std::function<void(float)> did_end) {
  const bool tutorial = GameDataInfo::Inst().tutorial->AreFirstStepsLeft();
  AssetBundleManager& bundles = *AssetBundleManager::Inst();
  CueSoundManager& sound = CueSoundManager::Inst();
  progress->Reset();
  NetManager::Inst().DisplayTransmitWheel(true);

  while (!co_await DownloadApi::GetList2()) {
    const auto again = [](auto answer) { NetManager::Inst().ConfirmRetry(answer); };
    if (!co_await Called<bool>(again)) co_return;
  }
  bundles.ReadLocalVersionList(tutorial ? "tutorial_" : "");
  if (!co_await Called<bool>([&](auto end) { bundles.FetchServerVersionList(end); })) co_return;
  using Bundles = std::vector<AssetListFile>;
  bundles_ = co_await Called<Bundles>([&](auto end) { bundles.NewVersionCheck(end); });
  // Emptied even when sound isn't initialized, or files from an earlier list would be counted and
  // downloaded again.
  sounds_.clear();
  if (sound.IsInitialized()) {
    using Sounds = std::optional<std::vector<CueSoundManager::SoundFile>>;
    Sounds sounds = co_await Called<Sounds>([&](auto end) { sound.HashFileDownload(tutorial, end); });
    // Null ends the routine, while an empty list is a valid result with nothing to fetch.
    if (!sounds) co_return;
    sounds_ = std::move(*sounds);
  }

  // Download reports its progress against this sum, so it includes the master data, although the
  // size given to did_end doesn't.
  const size_t files =
      static_cast<size_t>(MasterDataManager::Inst().Count()) + bundles_.size() + sounds_.size();
  progress->AddNeedDownloadNum(static_cast<int>(files));
  NetManager::Inst().DisplayTransmitWheel(false);
  did_end(GetDownloadFileSize());
}

float LoginManager::GetDownloadFileSize() const {
  // Summed as integers and divided once: files of 1,500,000 and 1,000,000 bytes give 2.5.
  int64_t bytes = 0;
  for (const auto& file : bundles_) bytes += file.file_size;
  for (const auto& file : sounds_) bytes += file.size;
  return static_cast<float>(bytes) / 1'000'000;
}

void LoginManager::StartDataDownload(std::function<void()> did_end) {
  Start(Download(std::move(did_end)));
}

Routine LoginManager::Download(std::function<void()> did_end) {
  const Awake awake;  // it may take minutes
  download_count_ = 1;
  const auto load_master_data = [this](auto end) {
    // The callback holds its own share of progress, so it doesn't depend on this manager staying
    // alive.
    MasterDataManager::Inst().BootLoad([progress = this->progress] { progress->AddDownloadEndNum(1); }, end);
  };
  if (!co_await Called<bool>(load_master_data)) co_return;
  const auto load_bundles = [this](auto end) {
    AssetBundleManager::Inst()->NewVersionUpdate(bundles_, CountUp(), end);
  };
  if (!co_await Called<bool>(load_bundles)) co_return;
  const auto load_sounds = [this](auto end) {
    const auto show = [progress = this->progress, count = CountUp()](size_t done, float part) {
      count(done);
      if (part < 1) progress->AddDownloadEndNum(part);  // a whole file counts above
    };
    CueSoundManager::Inst().CueFileDownload(sounds_, show, end);
  };
  if (!co_await Called<bool>(load_sounds)) co_return;

  // Only after all three stages: StartLogin reads the saved revision at the next login, so saving
  // it earlier would claim data that a broken download never brought.
  PlayerProfile::SaveRevision();
  download_count_ = 2;
  did_end();
}

std::function<void(size_t)> LoginManager::CountUp() {
  // done is the stage's running total, so only the growth is added: 3 and then 5 add 3 and 2, and
  // a repeated 5 adds nothing. The counter is behind a shared_ptr because copies of a
  // std::function must go on from the same count. Each call of CountUp starts a new one at 0.
  return [progress = this->progress, counted = std::make_shared<size_t>(0)](size_t done) {
    if (done > *counted)
      progress->AddDownloadEndNum(static_cast<float>(done - std::exchange(*counted, done)));
  };
}

std::string LoginManager::LoadingRestText() const {
  // Before Download there is a single step; Download then shows "(1/2)", and "(2/2)" once its
  // files are there.
  return download_count_ == 0 ? "(1/1)" : fmt::format("({}/2)", download_count_);
}

}  // namespace game
