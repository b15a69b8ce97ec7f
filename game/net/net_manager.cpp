/*
 * Sends requests to the game server one after the other and gives each reply to its callback. Send
 * puts a request into the queue, Run carries it through, and the end of Run starts the next.
 * Exchange does the transfer on a worker and adds the tokens that earlier replies brought. A
 * failed transfer leads to the question whether to retry, an error code to AfterErrorProcess; both
 * can end in GoTitle, which resets everything and drops requests until the next login.
 */
#include "game/net/net_manager.h"

#include <fmt/format.h>

#include "base/log.h"
#include "base/text.h"
#include "engine/net/http.h"
#include "engine/object/global_data.h"
#include "engine/routine/called.h"
#include "engine/routine/worker.h"
#include "state/reply/server.h"
#include "state/tables/master.h"
#include "wire/api/account.h"
#include "wire/form.h"
#include "wire/result_codes.h"
#include "wire/structures/master_texts.h"

namespace game {

using wire::SymbolDefine::KelvraErrorProcess;

NetManager& NetManager::Inst() {
  return GlobalData<NetManager>();
}

void NetManager::OnCreate() {
  Reset();
}

void NetManager::Reset() {
  // Lets a Run that is just inside its callback notice the reset.
  ++resets_;
  StopRoutines();
  queue_.RemoveAll();
  sessionToken_.clear();
  apiToken_.clear();
  // A worker may still hold the old connection, so it is only released here; the next Exchange
  // creates a new one.
  line_ = nullptr;  // it may still be talking
  DisplayTransmitWheel(false);
  DisplayLoadingWheel(false);
}

void NetManager::GoTitle() {
  Reset();
  // Set before the reboot, so that requests made during it are dropped unless they are the login.
  is_leaving_ = true;
  if (surroundings.reboot) surroundings.reboot();
}

void NetManager::Send(Transmission transmission, Callback callback) {
  // A dropped request gets no answer: its callback isn't called.
  if (is_leaving_ && !transmission.request.Is<wire::RequestAccountLogin>()) return;
  is_leaving_ = false;
  transmission.common._platform = Platform;
  transmission.common._api_id = transmission.request.type().ApiId();
  // Runs after the platform and API id are set. The tokens are added only in Exchange, because
  // replies to requests ahead in the queue can change them.
  if (surroundings.sign) surroundings.sign(transmission.common);
  queue_.AddQueue(std::make_shared<Transmission>(std::move(transmission)), std::move(callback));
  if (!queue_.isQueueRunning()) queue_.NextQueue();
}

Routine NetManager::Run(Job job) {
  const int resets = resets_;
  const Callback callback = queue_.GetResultCall();
  if (job->showLoading) DisplayTransmitWheel(true);

  Reply reply = co_await Exchange(job);
  while (!reply) {
    // On a refusal ConfirmRetry itself goes to the title, so there is nothing left to do here.
    if (!co_await Called<bool>([this](auto answer) { ConfirmRetry(answer); })) co_return;
    reply = co_await Exchange(job);
  }
  const int32_t code = reply->ResultCode();
  // Some error codes let the game go on. The callback then gets a reply with a code other than 0
  // and has to check it.
  if (code != 0 && !co_await AfterErrorProcess(code)) co_return GoTitle();
  if (job->showLoading) DisplayTransmitWheel(false);
  if (code == 0 && surroundings.SetAutoEvent) surroundings.SetAutoEvent(*reply);
  if (callback) callback(*reply);
  // If the callback caused a reset, the queue was emptied and may already be running anew, so this
  // routine must not advance it.
  if (resets == resets_) queue_.NextQueue();
}

RoutineOf<NetManager::Reply> NetManager::Exchange(Job job) {
  const std::string path(job->request.type().Url());
  // A copy, so that a repeated attempt takes the current tokens and leaves the job unchanged.
  wire::RequestBase common = job->common;
  common._session_token = sessionToken_;
  common._api_token = apiToken_;
  base::Log(base::LogLevel::Debug, wire::Dump(job->request, common));
  if (!line_) line_ = std::make_shared<HttpConnection>(HttpTimes{.silence = surroundings.patience});
  // The worker gets copies of the address, the form and the connection pointer, so it uses no
  // member of this object.
  const auto [reply, error] = co_await OnWorker(
      [line = line_, url = Server::Url() + path, form = wire::WriteForm(job->request, common)] {
        HttpReply http = line->Post(url, form);
        if (!http.IsOk()) return std::pair(Reply(), http.error);
        return std::pair(Reply(BRMResponse::FromJson(std::move(http.bytes))), std::string());
      });
  if (!reply) base::LogWarning("{}: {}", path, error);
  if (reply && reply->IsReadOk()) TakeTokens(*reply);
  co_return reply && reply->ResultCode() == -1 ? nullptr : reply;  // what can't be read is as good as none
}

void NetManager::TakeTokens(const BRMResponse& reply) {
  // The session token is kept from the first reply after a reset, while the API token is replaced
  // by each readable one: after S1/A1 and S2/A2 the next request carries S1 and A2.
  if (sessionToken_.empty()) sessionToken_ = reply.SessionToken();
  apiToken_ = reply.ApiToken();
}

RoutineOf<bool> NetManager::AfterErrorProcess(int32_t code) {
  const wire::ResponseCodeDefine::Entry* entry = wire::ResponseCodeDefine::Find(code);
  // An unknown code shows a message without its number and then leads to the title.
  const KelvraErrorProcess process = entry ? entry->process : KelvraErrorProcess::DlgBootNoCode;
  const bool goes_on =
      process == KelvraErrorProcess::DlgContinue || process == KelvraErrorProcess::NoDlgContinue;
  if (process == KelvraErrorProcess::NoDlgContinue || process == KelvraErrorProcess::NoDlgBoot)
    co_return goes_on;

  std::string message = GetErrorMessage(code);
  if (process == KelvraErrorProcess::DlgBoot) {
    // Padded to five digits, so 42 appears as 00042. The cast shows a negative code as a large
    // number: -2 becomes 4294967294.
    message += fmt::format("\n[エラーコード：{:05}]", static_cast<uint32_t>(code));
  }
  if (surroundings.tell) {
    co_await Called([&](auto closed) { surroundings.tell(message, closed); });
  } else {
    base::LogError("{}", message);
  }
  co_return goes_on;
}

void NetManager::ConfirmRetry(std::function<void(bool retry)> onRetry) {
  // The answer is given before GoTitle, whose reset stops the routine that waits for it.
  const std::function<void()> give_up = Guard(this, [this, onRetry] {
    onRetry(false);
    GoTitle();
  });
  if (!surroundings.ask) return give_up();
  surroundings.ask(
      "通信に失敗しました。\n再度通信を行いますか？\n（電波の良い環境で、\n再度通信を行ってください）",
      Guard(this, [this, onRetry, give_up](bool retry) {
        // A first no leads to a second question, and a no to that one returns to the first. Only a
        // yes to either ends the loop.
        if (retry) return onRetry(true);
        surroundings.ask(
            "タイトル画面に戻ります。\nよろしいですか？",
            Guard(this, [this, onRetry, give_up](bool sure) { sure ? give_up() : ConfirmRetry(onRetry); }));
      }));
}

std::string NetManager::PageUrl(const wire::AnyRecord& page) const {
  wire::RequestBase common;
  // Signing an empty request serves only to get the user id.
  if (surroundings.sign) surroundings.sign(common);
  return Server::Url() + wire::PageAddress(page, {common._user_id, sessionToken_, Platform});
}

void NetManager::DisplayTransmitWheel(bool on) {
  // The connecting sign isn't switched on while the loading sign is shown, but switching it off
  // works at any time.
  if (connecting_ == on || (on && loading_)) return;
  connecting_ = on;
  if (surroundings.show_connecting) surroundings.show_connecting(on);
}

void NetManager::DisplayLoadingWheel(bool on) {
  if (loading_ == on) return;
  loading_ = on;
  if (surroundings.show_loading) surroundings.show_loading(on);
}

std::string GetErrorMessage(int32_t code) {
  const wire::ResponseCodeDefine::Entry* entry = wire::ResponseCodeDefine::Find(code);
  const std::string name = entry ? std::string(entry->name) : fmt::to_string(code);
  const auto* row = master::First(&wire::LocalizeDialogResponseMessage::_response_code_fullname, name);
  // Comes after the name was built, so the table is still searched for the unknown code's own
  // number. The entry of code 1 only supplies the text if no row is found, and it must exist for
  // that.
  if (!entry) entry = wire::ResponseCodeDefine::Find(1);
  return base::Replace(row ? row->_message : std::string(entry->message), "#n", "\n");
}

}  // namespace game
