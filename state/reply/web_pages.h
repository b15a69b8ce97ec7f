#pragma once
// Pages that open outside the game.

#include <string>

#include "state/reply/server.h"

namespace state::WebPages {

inline std::string Terms() {
  return Server::Url() + "webview/terms/index";
}
// The page with newer versions of the game.
inline std::string Store() {
  return Server::Url() + "webview/store/index";
}
inline std::string Official() {
  return Server::Url() + "webview/official/index";
}
// The official account, with daily news.
inline std::string Account() {
  return Server::Url() + "webview/account/index";
}
// The publisher.
inline std::string Publisher() {
  return Server::Url() + "webview/publisher/index";
}
// The players' community.
inline std::string Community() {
  return Server::Url() + "webview/community/index";
}
// The information that a shop must give by law: the seller, and the means of payment.
inline std::string Transactions() {
  return Server::Url() + "webview/transactions/index";
}
inline std::string Payment() {
  return Server::Url() + "webview/payment/index";
}

}  // namespace state::WebPages
