// Logins.

#include <algorithm>
#include <cstdint>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>

#include "base/digest.h"
#include "server/api.h"
#include "server/rules/clock.h"
#include "server/rules/new_player.h"
#include "server/store/secrets.h"
#include "wire/rules/game_day.h"
#include "wire/symbols.h"

namespace server {
namespace {

constexpr uint32_t kOldestGame = 121;

// The day must be compared before the date is replaced, or no login would count as a new day. The
// comparison adds 1 or 0. If the clock is behind the last login, the later date stays.
void CountDay(Player& player) {
  wire::User& user = player.user.Change();
  user._login_total_count += wire::rules::IsNewDay(user._last_login_datetime, player.now);
  user._last_login_datetime = std::max(user._last_login_datetime, player.now);
}

// A player who leaves the puzzle tutorial starts it again later, so its cost is refunded.
void GiveBackExplainedGame(Player& player) {
  // Applies only while a puzzle is marked as running and the tutorial hasn't been achieved. The
  // mark is cleared together with the refund, so the next login doesn't refund the same game
  // again.
  const int32_t explained = static_cast<int32_t>(wire::AchievedTutorial::FoodAndPuzzle);
  if (!player.user->_puzzle_flag ||
      player.tutorials.Find(&wire::UserAchievedTutorial::_achieved_tutorial_type, explained))
    return;
  wire::User& user = player.user.Change();
  user._puzzle_flag = false;
  user._puzzle_stamina += player.tables.stages.Get(player.puzzle->_stage_id)._cost;
}

}  // namespace

// An unknown account, or one with a wrong token, gets a new player. Otherwise a phone that remembers a café
// from a lost database could never log in.
AccountKey Api::GetOrMakeAccount(const wire::RequestAccountLogin& request, std::string& token,
                                 base::DateTime now) {
  const auto account = accounts_.FindAccount(uint64_t{request._account_id});
  // Only the digest of a token is stored, so the request's token is digested for the comparison,
  // and the reply can only repeat the token that the phone sent.
  if (account && account->token_digest == base::Digest(request._account_token)) {
    // An account whose player was transferred to another phone is refused here. It must not fall
    // through, or the old phone would get a new café.
    RefuseIf(account->moved, ResponseCode::BaseMovedAccount);
    token = request._account_token;
    return *account;
  }
  // Checked only for new cafés, so that a nearly full disk doesn't keep existing players out at
  // this point.
  if (FreeSpace(database_.File()) < kept_free_) throw DiskFull("too little space for another café");
  token = NewToken();
  const AccountKey fresh{.id = store_.NewId(), .player = store_.NewId(), .token_digest = base::Digest(token)};
  accounts_.SaveAccount(fresh);
  Player player(store_, tables_, chance_, fresh.player, fresh.id, now);
  OpenCafe(player);
  // Runs after the café is set up and before the player is saved, so that changes made here are
  // saved with it.
  for (const auto& welcome : welcomes_) welcome(player);
  player.Save();
  return fresh;
}

// Refuses a closed server or an old game first, before an account could be made for the request.
Api::Outcome Api::LogIn(const Question& question) {
  const auto& request = *static_cast<const wire::RequestAccountLogin*>(question.request.get());
  RefuseIf(closed_, ResponseCode::AccountLoginDeniedByMaintenance);
  RefuseIf(request._version < kOldestGame, ResponseCode::AccountUpdatedApp);

  std::string token;
  const AccountKey account = GetOrMakeAccount(request, token, question.now);
  // Loads the player again even for a new account, whose first Player object was saved and is gone
  // by now.
  Player player(store_, tables_, chance_, account.player, account.id, question.now);
  FollowClock(player);
  CountDay(player);
  GiveBackExplainedGame(player);
  GiveToken(player);
  player.Save();

  // The session token leaves the server only in this outcome, as the session keeps just its
  // digest.
  Outcome outcome{.session_token = NewToken(), .number = 1};
  accounts_.BeginSession({.token_digest = base::Digest(outcome.session_token),
                          .account = account.id,
                          .player = account.player,
                          .login = question.now});
  const auto reply = std::make_shared<wire::ResponseAccountLogin>(wire::ResponseAccountLogin{
      ._account_data = std::make_shared<wire::Account>(wire::Account{account.id, token, account.player}),
      ._user_data = player.user.Share(),
      ._user_policy_data = player.policy.Share(),
      ._user_policy_version = wire::values::UserPolicy::Version,
  });
  outcome.records = {reply};
  return outcome;
}

// Signs the question with the stored digest, which whoever has the token can compute too and so
// check the proof.
std::string Api::Prove(uint64_t account, std::string_view question) {
  const std::lock_guard lock(one_at_a_time_);
  const auto known = accounts_.FindAccount(account);
  // For an unknown account, the proof fits no token.
  return base::Signature(known ? known->token_digest : NewToken(), question);
}

void Api::CloseForMaintenance(bool closed) {
  closed_ = closed;
}

}  // namespace server
