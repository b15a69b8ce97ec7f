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

}  // namespace game::WebURLDefine
