#pragma once
// Pages that open outside the game.

#include <string>

#include "state/reply/server.h"

namespace game::WebURLDefine {

inline std::string TERMS_SERVICE_URL() {
  return Server::Url() + "webview/terms/index";
}
// Where a newer version of the game is to be had.
inline std::string STORE_URL() {
  return Server::Url() + "webview/store/index";
}
inline std::string OFFICIAL_PAGE_URL() {
  return Server::Url() + "webview/official/index";
}
// What the café has to say every day.
inline std::string TWITTER_OFFICIAL_URL() {
  return Server::Url() + "webview/account/index";
}
// Who makes the game.
inline std::string ORIGIN_PAGE_URL() {
  return Server::Url() + "webview/publisher/index";
}
// Where players meet.
inline std::string COMMUNITY_URL() {
  return Server::Url() + "webview/community/index";
}
// What the law wants a shop to say: who sells, and how it is paid.
inline std::string SPECIFIED_COMMERCIAL_TRANSACTIONS_URL() {
  return Server::Url() + "webview/transactions/index";
}
inline std::string PAYMENT_URL() {
  return Server::Url() + "webview/payment/index";
}

}  // namespace game::WebURLDefine
