#pragma once
// Pages that open outside the game.

#include <string>

#include "state/reply/server.h"

namespace state::WebUrlDefine {

inline std::string TermsServiceUrl() {
  return Server::Url() + "webview/terms/index";
}
// Where a newer version of the game is to be had.
inline std::string StoreUrl() {
  return Server::Url() + "webview/store/index";
}
inline std::string OfficialPageUrl() {
  return Server::Url() + "webview/official/index";
}
// What the café has to say every day.
inline std::string TwitterOfficialUrl() {
  return Server::Url() + "webview/account/index";
}
// Who makes the game.
inline std::string OriginPageUrl() {
  return Server::Url() + "webview/publisher/index";
}
// Where players meet.
inline std::string CommunityUrl() {
  return Server::Url() + "webview/community/index";
}
// What the law wants a shop to say: who sells, and how it is paid.
inline std::string SpecifiedCommercialTransactionsUrl() {
  return Server::Url() + "webview/transactions/index";
}
inline std::string PaymentUrl() {
  return Server::Url() + "webview/payment/index";
}

}  // namespace state::WebUrlDefine
