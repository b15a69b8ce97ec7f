/*
 * Builds a link that opens the player's mail program with a prepared message. The template is
 * filled in first and then escaped as a whole, because the values may contain characters that a
 * link can't.
 */
#include "state/player/support_mail.h"

#include <fmt/format.h>

#include <string_view>

#include "base/text.h"
#include "base/url.h"
#include "engine/phone/machine.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace state {
namespace {

constexpr std::string_view kAddress = "support@brammelden.example";  // a placeholder
constexpr std::string_view kSubject = "ブラメルデン。問い合わせ";
// A format string: its three {} take the user's token, the system and the model, in this order.
// Any other brace in the text would have to be doubled.
constexpr std::string_view kBody = R"(以下にお問い合わせ内容を記入していただき、
送信をお願いいたします。
【発生日時】
○月○日○：○時頃
【発生内容詳細】

※「どの画面」で「何を」して「どのようになった」かを
ご記入いただきますようお願いいたします。
※スクリーンショットがある場合は、添付いただけますと幸いです。

以下の情報は調査に必要なため、削除・編集をしないようにお願いいたします。
ユーザーID：{}
OSバージョン： {}
機種名：{})";

}  // namespace

std::string SupportMail() {
  const std::string body =
      fmt::format(kBody, ThePlayer().user->status.user_token, engine::SystemName(), engine::ModelName());
  // Line breaks in the body of such a link have to be CR LF, and they must be replaced before they
  // are escaped.
  return fmt::format("mailto:{}?subject={}&body={}", kAddress, base::EscapeUrl(kSubject),
                     base::EscapeUrl(base::Replace(body, "\n", "\r\n")));
}

}  // namespace state
