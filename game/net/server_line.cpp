/*
 * Carries the game's requests to the server and their replies back, over one connection that is
 * made when first needed. Send puts a request into `queue_`, and a single Run takes the head
 * through Exchange, HandleError and Apply before it removes it. The session's tokens are added at
 * the moment of sending, since earlier replies change them. Reset stops all this and raises
 * `resets_`, by which a Run that is in the middle of a callback learns that its queue is no longer
 * its own.
 */
#include "game/net/server_line.h"

#include <fmt/format.h>

#include <exception>

#include "base/content.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/object/global_data.h"
#include "engine/routine/worker.h"
#include "state/reply/server.h"
#include "state/tables/master.h"
#include "wire/api/account.h"
#include "wire/form.h"
#include "wire/result_codes.h"
#include "wire/structures/master_texts.h"

namespace game {

using wire::ErrorProcess;
using wire::ResponseCode;

namespace {

// These codes usually return the game to the title. A login is already there, and handles them itself.
bool IsForLogin(const wire::AnyRecord& request, int32_t code) {
  return request.Is<wire::RequestAccountLogin>() &&
         (code == ResponseCode::BaseUserNotFound || code == ResponseCode::BaseMovedAccount);
}

std::string QuestionFor(ServerLine::Trouble trouble) {
  using enum ServerLine::Trouble;
  const std::string key = engine::ShortPath(base::MasterDataKeyFile());
  switch (trouble) {
    case UselessAnswer:
      return fmt::format(
          "届いたデータをしまえません。\nディスクにあきがあるか、このフォルダーに\n"
          "書きこめるか、たしかめてください。\n{}\n"
          "サーバーの鍵がちがうときも、こうなります。\n{}\n\nもう一度ためしますか？",
          engine::ShortPath(engine::CacheFolder()), key);
    case NoKey:
      return fmt::format(
          "サーバーの鍵を読めません。\n\n{}\n\nこのファイルを、あなたが読めるように\nしてください。"
          "\n\nもう一度ためしますか？",
          key);
    case NoAnswer:
      break;
  }
  return "通信に失敗しました。\n再度通信を行いますか？\n（電波の良い環境で、再度通信を行ってください）";
}

}  // namespace

ServerLine& TheServerLine() {
  return GlobalData<ServerLine>();
}

void ServerLine::OnCreate() {
  Reset();
}

void ServerLine::Reset() {
  ++resets_;
  StopRoutines();
  queue_.clear();
  ForgetSession();
  // A worker that is still posting holds its own reference, so the connection lives until that
  // call ends.
  line_ = nullptr;  // it may still be in use
  ShowRequestCup(false);
  ShowSceneCup(false);
}

void ServerLine::GoTitle() {
  Reset();
  // Set after Reset and before `reboot`, so that requests made while the old scene is taken down
  // are dropped in Send.
  is_leaving_ = true;
  if (surroundings.reboot) surroundings.reboot();
}

void ServerLine::Send(Transmission transmission) {
  // The callback of a dropped request is never called. A login passes and opens the way for the
  // requests after it.
  if (is_leaving_ && !transmission.request.Is<wire::RequestAccountLogin>()) return;
  is_leaving_ = false;
  transmission.common._platform = kPlatform;
  transmission.common._api_id = transmission.request.type().ApiId();
  if (surroundings.sign) surroundings.sign(transmission.common);
  queue_.push_back(std::make_shared<Transmission>(std::move(transmission)));
  // The head stays in the queue until its callback has returned. A request made by that callback
  // therefore makes the size 2, and the Run at work picks it up instead of a second one starting.
  if (queue_.size() == 1) Start(Run());
}

Routine ServerLine::Run() {
  const int resets = resets_;
  while (!queue_.empty()) {
    const Job job = queue_.front();
    if (job->cup == Cup::Shown) ShowRequestCup(true);
    Reply reply = co_await Exchange(job);
    while (!reply) {
      // Comes back only if the player wants to try again; otherwise the routine ends here, and
      // GoTitle has already emptied the queue.
      co_await Retry();
      reply = co_await Exchange(job);
    }
    const int32_t code = reply->ResultCode();
    // The message comes before Apply, so the player has read it when the callback runs. The two
    // login codes skip it and go straight to the callback.
    if (code != 0 && !IsForLogin(job->request, code) && !co_await HandleError(code)) co_return GoTitle();
    if (job->cup == Cup::Shown) ShowRequestCup(false);
    const bool is_applied = Apply(*job, *reply);
    // Looking for an empty queue wouldn't be enough: the callback may have reset everything and
    // then sent a login, which now has a Run of its own. Going on would remove that login from the
    // queue.
    if (resets != resets_) co_return;  // the callback has returned to the title
    if (!is_applied) {
      ShowRequestCup(true);  // until the title appears
      // The answer is ignored, because the title must follow whatever the table says about this
      // code.
      co_await HandleError(static_cast<int32_t>(ResponseCode::BaseSystemFatal));
      co_return GoTitle();  // which loads the player's data again
    }
    queue_.pop_front();
  }
}

bool ServerLine::Apply(const Transmission& job, const state::Reply& reply) {
  try {
    // A refusal leaves the player's state alone, but its callback still runs. For a good reply the
    // state comes first, so that the callback sees the new values.
    if (reply.ResultCode() == 0 && surroundings.apply_reply) surroundings.apply_reply(reply);
    if (job.callback) job.callback(reply);
    return true;
  } catch (const std::exception& error) {
    base::LogError("the reply to {} can't be applied: {}", job.request.type().Url(), error.what());
    return false;
  }
}

RoutineOf<ServerLine::Reply> ServerLine::Exchange(Job job) {
  const std::string path(job->request.type().Url());
  // TakeTokens keeps a session token it already has, so the old one must go before a login can
  // bring a new one.
  if (job->request.Is<wire::RequestAccountLogin>()) ForgetSession();
  wire::RequestBase common = job->common;
  common._session_token = session_token_;
  common._api_token = api_token_;
  base::Log(base::LogLevel::Debug, wire::Dump(job->request, common));
  // `patience` is read when the connection is made; a later change counts only after a Reset.
  if (!line_) line_ = std::make_shared<HttpConnection>(HttpTimes{.silence = surroundings.patience});
  // The worker gets copies of all it needs and doesn't touch the members, which belong to the main
  // thread.
  const auto [reply, error] = co_await OnWorker(
      [line = line_, url = state::Server::Url() + path, form = wire::WriteForm(job->request, common)] {
        HttpReply http = line->Post(url, form);
        if (!http.IsOk()) return std::pair(Reply(), http.error);
        return std::pair(Reply(state::Reply::FromJson(std::move(http.bytes))), std::string());
      });
  if (surroundings.travel) co_await surroundings.travel();
  if (!reply) base::LogWarning("{}: {}", path, error);
  if (reply && reply->IsReadOk()) TakeTokens(*reply);
  co_return reply && reply->ResultCode() == -1 ? nullptr : reply;  // an unreadable reply counts as none
}

void ServerLine::ForgetSession() {
  session_token_.clear();
  api_token_.clear();
}

void ServerLine::TakeTokens(const state::Reply& reply) {
  // The session token stays the same until ForgetSession, while the other token is replaced by
  // each reply that could be read, refusals included.
  if (session_token_.empty()) session_token_ = reply.SessionToken();
  api_token_ = reply.ApiToken();
}

RoutineOf<bool> ServerLine::HandleError(int32_t code) {
  const wire::ResponseCodeEntry* entry = wire::FindResponseCode(code);
  // A code that isn't in the table is treated as serious: the player gets a message, then the
  // title.
  const ErrorProcess process = entry ? entry->process : ErrorProcess::DlgBootNoCode;
  const bool goes_on = process == ErrorProcess::DlgContinue || process == ErrorProcess::NoDlgContinue;
  if (process == ErrorProcess::NoDlgContinue || process == ErrorProcess::NoDlgBoot) co_return goes_on;

  std::string message = GetErrorMessage(code);
  if (process == ErrorProcess::DlgBoot) {
    // Padded to five digits, so 42 reads 00042. The cast turns a negative code into a large
    // number: -2 becomes 4294967294.
    message += fmt::format("\n[エラーコード：{:05}]", static_cast<uint32_t>(code));
  }
  if (surroundings.tell) {
    co_await surroundings.tell(message);
  } else {
    base::LogError("{}", message);
  }
  co_return goes_on;
}

Outcome ServerLine::AskToRetry(Trouble trouble) {
  const std::string question = QuestionFor(trouble);
  while (surroundings.ask) {
    if (co_await surroundings.ask(question)) co_return true;
    // A no here leads back to the first question; only a no followed by a yes leaves the loop.
    // Without `ask` the game goes to the title at once.
    if (co_await surroundings.ask("タイトル画面に戻ります。\nよろしいですか？")) break;
  }
  GoTitle();
  co_return false;
}

Routine ServerLine::Retry() {
  if (!co_await AskToRetry()) co_await EndHere();
}

std::string ServerLine::PageUrl(const wire::AnyRecord& page) const {
  wire::RequestBase common;
  // Signed just to learn the player's id; nothing else of `common` goes into the address.
  if (surroundings.sign) surroundings.sign(common);
  return state::Server::Url() + wire::PageAddress(page, {common._user_id, session_token_, kPlatform});
}

void ServerLine::ShowRequestCup(bool on) {
  // While the scene's cup is shown, the small one can be turned off but not on. It doesn't appear
  // by itself afterwards, but with the next call that turns it on.
  if (shows_request_cup_ == on || (on && shows_scene_cup_)) return;
  shows_request_cup_ = on;
  if (surroundings.show_request_cup) surroundings.show_request_cup(on);
}

void ServerLine::ShowSceneCup(bool on) {
  if (shows_scene_cup_ == on) return;
  shows_scene_cup_ = on;
  if (surroundings.show_scene_cup) surroundings.show_scene_cup(on);
}

std::string GetErrorMessage(int32_t code) {
  const wire::ResponseCodeEntry* entry = wire::FindResponseCode(code);
  const std::string name = entry ? std::string(entry->name) : fmt::to_string(code);
  const auto* row = state::master::Find(&wire::LocalizeDialogResponseMessage::_response_code_fullname, name);
  // Must follow the search for the row, or an unknown code would find the text of code 1. The
  // table has to contain code 1, as its entry is used without a check.
  if (!entry) entry = wire::FindResponseCode(1);
  return base::Replace(row ? row->_message : std::string(entry->message), "#n", "\n");
}

}  // namespace game
