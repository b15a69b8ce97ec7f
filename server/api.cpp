/*
 * Turns a request, given as a path and a form, into a JSON reply. Answer reads the form, then
 * takes the lock and a transaction and passes logins to LogIn and everything else to AnswerPlayer.
 * That checks the session, repeats the stored reply for a repeated request, and otherwise calls
 * Run, which lets the registered handler work on a Player. Refusals travel as exceptions: Run
 * undoes the request but lets the transaction go on, while one that reaches Answer ends it without
 * a commit.
 */
#include "server/api.h"

#include <exception>

#include "base/digest.h"
#include "base/log.h"
#include "base/text.h"
#include "server/rules/clock.h"
#include "server/rules/festivals.h"
#include "server/rules/guests.h"
#include "server/rules/missions.h"
#include "server/rules/neighbours.h"
#include "server/rules/trays.h"
#include "wire/api/account.h"
#include "wire/api/base.h"
#include "wire/api/cafe.h"
#include "wire/api/cooking.h"
#include "wire/api/download.h"
#include "wire/api/mission.h"
#include "wire/api/reward.h"
#include "wire/api/user.h"
#include "wire/form.h"
#include "wire/json.h"
#include "wire/rules/game_day.h"

namespace server {
namespace {

// Without a limit, one huge number would be saved as the session's last, and every normal number
// after it would be refused.
constexpr int64_t kLastNumber = 1'000'000'000'000;  // of a session's requests

// Requests that only read the café. They may send the player back to the title at any time, because nothing
// is lost.
bool OnlyLooks(const wire::Type& type) {
  // Types are compared by address, which works because each one is described by a single object.
  return &type == &wire::TypeOf<wire::RequestCafeSync>() || &type == &wire::TypeOf<wire::RequestUserSync>();
}

// Requests of the title. At that point the game has no tables and can't show news.
bool ComesFromTitle(const wire::Type& type) {
  return &type == &wire::TypeOf<wire::RequestDownloadGetList>() ||
         &type == &wire::TypeOf<wire::RequestDownloadGetList2>() ||
         &type == &wire::TypeOf<wire::RequestUserPolicyRead>();
}

// The puzzle's best scores of a week begin anew with the next one.
void BeginWeek(Player& player) {
  // Compares with the last login stored in mission_day, so CatchUp has to call this before
  // anything moves that time on.
  if (!wire::rules::IsNewWeek(player.mission_day->_login_last_datetime, player.now)) return;
  for (const wire::UserStage* stage : player.stages.Everything())
    player.stages.Change(*stage)._week_high_score = 0;
}

// Applies everything that has become due since the player's last request.
void CatchUp(Player& player) {
  BeginWeek(player);
  BeginFestivals(player);
  HelpBeforeGuestsLeave(player);
  PassGuestsTime(player);
  ServeGuests(player);
  FinishMissions(player);
  BeginMissionDay(player);
}

// Adds what the game must be told in addition to the reply.
void AddNews(const Player& player, std::vector<wire::AnyRecord>& records) {
  // Takes the record by value and moves it into a shared one of the same type, so that records of
  // different types fit into one list.
  const auto add = [&](auto record) {
    records.push_back(std::make_shared<decltype(record)>(std::move(record)));
  };
  // One record carries all the kinds of things that can be granted, even if only some of them
  // changed.
  if (player.granted) {
    add(wire::ResponseRewardRewardList{
        player.cards.Changed(), player.furniture.Changed(), player.foods.Changed(), player.dishes.Changed(),
        player.costumes.Changed(), player.items.Changed(), player.event_points.Changed()});
  }
  if (player.tells_cookings) add(wire::ResponseCookingGet{player.cookings.All()});
  if (auto presents = player.presents.Changed(); !presents.empty())
    add(wire::ResponseRewardAddPresentboxList{std::move(presents)});
  if (player.finished_missions) records.push_back(player.finished_missions);
  if (auto titles = player.titles.Changed(); !titles.empty())
    add(wire::ResponseMissionClearFameMissionList{std::move(titles), player.title_counts.Changed()});
}

}  // namespace

// Every reply begins with the result and the session's tokens.
std::string Api::Write(const Outcome& outcome, base::DateTime now) {
  const auto result = std::make_shared<wire::ResponseBaseBase>(
      wire::ResponseBaseBase{._response_code = static_cast<int32_t>(outcome.code), ._server_datetime = now});
  // A number of zero becomes an empty token.
  const auto session = std::make_shared<wire::ResponseBaseSession>(
      wire::ResponseBaseSession{outcome.session_token, outcome.number ? std::to_string(outcome.number) : ""});
  std::string reply = wire::WriteReply({result, session});
  // Stored text is used as it is, so a repeated request gets the same records as before.
  const std::string text = outcome.text.empty() ? wire::WriteReply(outcome.records) : outcome.text;
  // Both parts are JSON arrays and are joined into one: "[a,b]" and "[c]" become "[a,b,c]". The
  // closing bracket turns into a comma, and the second text is appended without its opening one.
  // An empty second array has to stop here, or a comma would be left at the end.
  if (text == "[]") return reply;
  reply.back() = ',';
  return reply.append(text, 1);
}

// Members are initialized in the order of their declaration, so database_ has to be declared
// before store_, accounts_ and copy_, which use it.
Api::Api(const Settings& settings, const Tables& tables)
    : now_(settings.now),
      kept_free_(settings.kept_free),
      tables_(tables),
      database_(settings.database),
      store_(database_, now_()),
      accounts_(database_),
      copy_(settings.database, database_, one_at_a_time_) {
  // These two need more than the list of requests, so they can't join the loop below.
  AddBackup(requests_, accounts_, one_at_a_time_);
  AddPurchase(requests_, accounts_);
  for (auto add : {AddAdventure, AddAvatar,    AddCafe,   AddClerk,   AddCooking,     AddEventPoint,
                   AddFriends,   AddFurniture, AddGacha,  AddItem,    AddLoginBonus,  AddMissions,
                   AddOrders,    AddPuzzle,    AddReward, AddTakeout, AddTrayService, AddTutorial,
                   AddUptension, AddUser,      AddVisits, AddShare,   AddOrderHelps}) {
    add(requests_);
  }
}

std::string Api::Answer(std::string_view path, std::string_view form) {
  // The game receives whole seconds, so the server also calculates with them.
  const base::DateTime now = base::DateTime::FromUnix(now_().ToUnix());
  Outcome outcome;
  try {
    const wire::Type* type = wire::RequestType(path);
    RefuseIf(!type, ResponseCode::BaseInvalidRequestParam);
    Question question{.type = *type, .request = type->Make(), .now = now};
    RefuseIf(!wire::ReadForm(form, *type, question.request.get(), question.common),
             ResponseCode::BaseInputError);
    question.prepared = requests_.Prepare(*type, question.request.get());
    // Covers the path and the whole form, including the session and number it carries, so only an
    // identical request has the same digest.
    question.digest = base::Digest(std::string(path) + "?" + std::string(form));

    // Everything above runs without the lock and doesn't hold up other requests. The transaction
    // is declared after the lock and so ends before the lock is released.
    const std::lock_guard lock(one_at_a_time_);
    Transaction transaction(database_);
    // A login can't go through AnswerPlayer, which requires an existing session.
    const bool login = type == &wire::TypeOf<wire::RequestAccountLogin>();
    outcome = login ? LogIn(question) : AnswerPlayer(question);
    // Before the commit, so that the ids are kept together with the records that use them.
    store_.KeepIds();
    transaction.Commit();
  } catch (const Refusal& refusal) {
    outcome.code = refusal.code;
  } catch (const DiskFull& error) {
    base::LogError("{}: {}", path, error.what());
    // Replaces the whole outcome, because it may already hold the records of a request whose
    // commit then failed.
    outcome = {ResponseCode::BaseDiskFull};
  } catch (const std::exception& error) {
    base::LogError("{}: {}", path, error.what());
    outcome = {ResponseCode::BaseSystemFatal};
  }
  if (outcome.code != ResponseCode::BaseSuccess) {
    base::LogWarning("{}: {}", path, wire::FindResponseCode(static_cast<int32_t>(outcome.code))->name);
  }
  return Write(outcome, now);
}

// Nothing is returned for an unknown session, but 0 for a known player who has no points of this
// kind yet. The lock is the one Answer takes, so no half-finished request is seen.
std::optional<int32_t> Api::EventPoints(std::string_view session_token, wire::Id<wire::EventPoint> points) {
  const std::lock_guard lock(one_at_a_time_);
  const auto session = accounts_.FindSession(session_token);
  if (!session) return std::nullopt;
  const Player player(store_, tables_, chance_, session->player, session->account, now_());
  const auto* own = player.event_points.Find(&wire::UserEventPoint::_event_point_id, points);
  return own ? own->_point : 0;
}

Api::Outcome Api::AnswerPlayer(const Question& question) {
  auto session = accounts_.FindSession(question.common._session_token);
  RefuseIf(!session, ResponseCode::BaseInvalidSessionToken);
  const int64_t number = base::ReadNumber<int64_t>(question.common._api_token).value_or(0);

  Outcome outcome;
  // Has to be tested before the number. If the reply to number 7 was lost and the game sends the
  // same request again, 7 is no longer above the last number, yet it must get the stored reply and
  // not a refusal.
  if (question.digest == session->last_request) {
    outcome = {.code = ResponseCode{session->last_code}, .text = session->last_records};
  } else {
    // Numbers have to rise but may leave gaps. A token that can't be read counts as 0.
    RefuseIf(number <= session->last_number || number > kLastNumber, ResponseCode::BaseInvalidSessionToken);
    const int64_t written = database_.Written();
    outcome = Run(question, *session);
    // Requests that changed nothing can simply be answered again.
    if (database_.Written() != written) {
      // Written once here, so that the text saved for a repeat and the text sent now are the same.
      outcome.text = wire::WriteReply(outcome.records);
      session->last_number = number;
      session->last_request = question.digest;
      session->last_code = static_cast<int32_t>(outcome.code);
      session->last_records = outcome.text;
      accounts_.SaveSession(*session);
    }
  }
  outcome.session_token = question.common._session_token;
  // A repeated request also leads to the same next number, so the game continues as if nothing was
  // lost.
  outcome.number = number + 1;
  return outcome;
}

Api::Outcome Api::Run(const Question& question, const Session& session) {
  if (OnlyLooks(question.type)) {
    if (wire::rules::IsNewDay(session.login, question.now)) return {ResponseCode::BaseDayChange};
    // A revision of 0 skips the comparison.
    const int64_t revision = question.common._resource_revision;
    if (revision != 0 && revision < revision_) return {ResponseCode::BaseUpdatedMasterdata};
  }
  if (!requests_.Knows(question.type)) {
    base::LogError("Nobody answers {}: see server/answers/requests.h", question.type.Url());
    return {ResponseCode::BaseInvalidRequestParam};
  }

  Player player(store_, tables_, chance_, session.player, session.account, question.now,
                question.common._resource_revision);
  // Lies inside the transaction opened by Answer. A refused request can thus be undone alone,
  // while the session and whatever after_rollback does are still committed.
  database_.Do("SAVEPOINT request");
  try {
    FollowClock(player);
    // FollowClock runs for every request, but the title's requests skip the catching up.
    if (!ComesFromTitle(question.type)) CatchUp(player);
    Outcome outcome{.records = {requests_.Answer(player, question.type, question.request.get(),
                                                 question.prepared.get())}};
    // Also called in CatchUp, but needed again for what the handler itself has just done, so that
    // the news in this reply includes it.
    FinishMissions(player);
    player.Save();
    AddNews(player, outcome.records);
    if (watch_) watch_(player);
    return outcome;
  } catch (const Refusal& refusal) {
    database_.Do("ROLLBACK TO request");
    // Runs after the rollback, since its changes would otherwise be undone too. Other exceptions
    // aren't caught here and end the whole transaction in Answer.
    if (refusal.after_rollback) refusal.after_rollback();
    return {refusal.code};
  }
}

}  // namespace server
