#include "game/startup/game_login.h"

#include <fmt/format.h>

#include <cstdint>
#include <random>
#include <string>
#include <utility>

#include "base/digest.h"
#include "base/text.h"
#include "engine/files/settings.h"
#include "engine/net/http.h"
#include "engine/phone/awake.h"
#include "engine/routine/worker.h"
#include "game/api/account_api.h"
#include "game/api/download_api.h"
#include "game/assets/asset_bundles.h"
#include "game/net/master_data_loader.h"
#include "game/sound/cue_sounds.h"
#include "game/startup/screens.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "state/story/tutorial_progress.h"
#include "state/tables/master.h"
#include "wire/api/account.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

using wire::ResponseCode;

// The server's id, which is the same at every address. If the query asks for it, also the proof that the
// server knows an account; older ones give none.
struct ServerId {
  std::string id, proof;
};
RoutineOf<ServerId> AskServerId(std::string query = "") {
  for (;;) {
    const std::string url = state::Server::Url() + "id" + query;
    const HttpReply reply = co_await OnWorker([url] { return HttpConnection().Get(url); });
    constexpr size_t kSize = 32;
    // Other replies come from somebody in between, such as the login page of a Wi-Fi, or from the player's
    // own server, to which a strange one has redirected the question.
    const bool is_id = reply.bytes.size() >= kSize &&
                       reply.bytes.find_first_not_of("0123456789abcdef") == std::string::npos &&
                       engine::HostName(reply.url) == engine::HostName(url);
    if (reply.status == 200 && is_id) co_return {reply.bytes.substr(0, kSize), reply.bytes.substr(kSize)};
    co_await TheServerLine().Retry();
  }
}

// Whether the server knows the loaded account. Only then may it get the account's token: every server tells
// its id to everybody, so another one can repeat it.
RoutineOf<bool> IsAccountKnown() {
  std::random_device chance;
  const std::string question =
      fmt::format("{:08x}{:08x}{:08x}{:08x}", chance(), chance(), chance(), chance());
  const std::string proof =
      (co_await AskServerId(fmt::format("?account={}&question={}", state::SavedLogin::account_id, question)))
          .proof;
  if (proof.empty()) co_return state::SavedLogin::WasUsedHere();
  const std::string key = base::Digest(state::SavedLogin::account_token);
  co_return base::IsSameSecret(proof, base::Signature(key, question));
}

// From now on, requests tell the server which master data this machine has.
void TellSavedRevision() {
  state::ThePlayer().user->last_revision =
      base::ReadNumber<int64_t>(state::SavedLogin::last_revision).value_or(0);
}

}  // namespace

RoutineOf<ResponseCode> GameLogin::LogIn() {
  const std::string server_id = (co_await AskServerId()).id;
  int number = 0;
  do {
    state::SavedLogin::Load(server_id, number++);
  } while (!state::SavedLogin::account_id.empty() && !co_await IsAccountKnown());
  TellSavedRevision();
  const uint64_t id = base::ReadNumber<uint64_t>(state::SavedLogin::account_id).value_or(0);
  const std::string token = id ? state::SavedLogin::account_token : "";
  const bool is_unknown = number > 1;  // the account that this machine last had for this id
  const bool is_away = is_unknown || state::SavedLogin::IsAtHomeElsewhere();
  const bool is_lost = is_unknown && state::Server::IsOnThisMachine();  // rather than on another server
  const bool is_reviewed = state::Server::IsInReview();

  auto login = co_await AccountApi::Login(token, id);
  const bool has_moved = login.code == ResponseCode::BaseMovedAccount;
  if (has_moved || login.code == ResponseCode::BaseUserNotFound) login = co_await AccountApi::Login("", 0);
  if (state::Server::IsInReview() != is_reviewed) {  // redirected to the review server
    state::Server::Choose(state::Server::kReviewIndex);
    co_return co_await LogIn();
  }
  const std::string given = login && login->_account_data ? login->_account_data->_account_token : "";
  // Another running game has created an account on this machine meanwhile.
  if (!given.empty() && given != state::SavedLogin::account_token) co_return co_await LogIn();

  TellSavedRevision();  // that of the account which the login has led to
  why_anew_.clear();
  can_come_back_ = has_moved || !is_away || is_lost;
  if (given.empty()) co_return ResponseCode{login.code};
  if (has_moved) {
    why_anew_ = GetErrorMessage(static_cast<int32_t>(ResponseCode::BaseMovedAccount));
  } else if (token.empty() ? is_away : given != token) {
    why_anew_ = "このサーバーには、あなたのお店が\nありませんでした。";
  } else if (token.empty() && !engine::TheSettings().Damaged().empty()) {
    why_anew_ = "設定ファイルを読めませんでした。";
  }
  co_return ResponseCode{login.code};
}

Extent GameLogin::NeededNext() {
  return state::ThePlayer().tutorial->AreFirstStepsLeft() ? Extent::FirstSteps : Extent::WholeGame;
}

RoutineOf<float> GameLogin::ListDownloads(Extent extent) {
  ServerLine& net = TheServerLine();
  progress->Reset();
  net.ShowRequestCup(true);

  while (!co_await DownloadApi::GetList()) co_await net.Retry();
  auto bundles = co_await TheAssetBundles().FindChanges(extent);
  if (!bundles) co_await EndHere();
  bundles_ = std::move(*bundles);
  sounds_.clear();
  if (TheCueSounds().IsInitialized()) {
    auto sounds = co_await SoundDownloads::FindChanges(extent);
    if (!sounds) co_await EndHere();
    sounds_ = std::move(*sounds);
  }

  const size_t files = static_cast<size_t>(TheMasterDataLoader().Count()) + bundles_.size() + sounds_.size();
  progress->AddNeeded(static_cast<int>(files));
  net.ShowRequestCup(false);
  int64_t bytes = 0;
  for (const auto& file : bundles_) bytes += file.file_size;
  for (const auto& file : sounds_) bytes += file.size;
  co_return static_cast<float>(bytes) / 1'000'000;
}

Routine GameLogin::Download() {
  const Awake awake;  // it may take minutes
  step_ = 1;
  const auto count_table = [progress = this->progress] { progress->AddDone(1); };
  if (!co_await TheMasterDataLoader().BootLoad(count_table)) co_await EndHere();
  if (!co_await TheAssetBundles().Download(bundles_, Count())) co_await EndHere();
  if (!co_await SoundDownloads::Download(sounds_, Count())) co_await EndHere();
  state::SavedLogin::SaveRevision();
  step_ = 2;
}

Routine GameLogin::FetchGame() {
  if (!state::master::Table<wire::Card>().empty()) co_return;
  co_await LogIn();
  co_await ListDownloads(Extent::WholeGame);
  Open(ShowDownloadProgress{progress});
  co_await Download();
}

Downloads::Progress GameLogin::Count() {
  return [progress = this->progress, counted = size_t{0}](size_t done, float part) mutable {
    if (done > counted) progress->AddDone(static_cast<int>(done - std::exchange(counted, done)));
    if (part < 1) progress->SetPart(part);  // a whole file counts above
  };
}

std::string GameLogin::StepText() const {
  return step_ == 0 ? "(1/1)" : fmt::format("({}/2)", step_);
}

}  // namespace game
