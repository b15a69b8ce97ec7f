#pragma once
// Pages that open outside the game.

#include <string>

#include "state/reply/server.h"

namespace state::WebUrlDefine {

inline std::string TermsServiceUrl() {
  return Server::Url() + "webview/terms/index";
}
// The page with newer versions of the game.
inline std::string StoreUrl() {
  return Server::Url() + "webview/store/index";
}
inline std::string OfficialPageUrl() {
  return Server::Url() + "webview/official/index";
}
// The official account, with daily news.
inline std::string TwitterOfficialUrl() {
  return Server::Url() + "webview/account/index";
}
// The publisher.
inline std::string OriginPageUrl() {
  return Server::Url() + "webview/publisher/index";
}
// The players' community.
inline std::string CommunityUrl() {
  return Server::Url() + "webview/community/index";
}
// The information that a shop must give by law: the seller, and the means of payment.
inline std::string SpecifiedCommercialTransactionsUrl() {
  return Server::Url() + "webview/transactions/index";
}
inline std::string PaymentUrl() {
  return Server::Url() + "webview/payment/index";
}

}  // namespace state::WebUrlDefine
