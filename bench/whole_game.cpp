/*
 * Starts a server and the game in one process and plays the opening tour within the constructor,
 * so that a benchmark begins with a player who is already in the café. The members are initialized
 * in the order of their declaration: Home sets the cache folder before the server and the app
 * exist, and the app is destroyed before its server.
 */
#include "bench/whole_game.h"

#include <cstdlib>
#include <stdexcept>
#include <utility>

#include "base/content.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/object/clock.h"
#include "game/startup/screens.h"
#include "game/tours.h"
#include "server/early.h"
#include "state/player/saved_login.h"
#include "state/reply/server.h"

namespace bench {
namespace {

std::filesystem::path Home() {
  const std::filesystem::path home = base::ContentFolder() / "../bench";
  setenv("XDG_CACHE_HOME", home.c_str(), 1);
  return home;
}

// StartEarly comes first, so the caller's function sees the requests as StartEarly has left them.
WholeGame::Adjust Early(WholeGame::Adjust adjust) {
  return [adjust = std::move(adjust)](server::Api& api) {
    server::StartEarly(api);
    adjust(api);
  };
}

}  // namespace

WholeGame::WholeGame(Adjust adjust, engine::Vec2 window)
    : home_(Home()),
      server_({.adjust = Early(std::move(adjust)), .now = [] { return engine::TheClock().WallClock(); }}),
      app_({.width = static_cast<int>(window.x), .height = static_cast<int>(window.y), .offscreen = true}) {
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  state::Server::SetLocalUrl(server_.Url());
  state::SavedLogin::ClearAll();
  const auto fault = engine::Rehearsal::Begin(app_, std::string(game::tours::kStart), home_ / "shots");
  game::OpenFirst(game::ShowTitle{});
  while (!fault.IsThere()) app_.Step();
  // An empty text means that the tour reached its end.
  if (!fault.Value().empty()) throw std::runtime_error(fault.Value());
}

}  // namespace bench
