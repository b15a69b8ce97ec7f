/*
 * Logs in, lists every download and fetches them, in that order; a card table that already has
 * entries ends it at once.
 */
#include "game/show/fetch.h"

#include "engine/object/object.h"
#include "engine/routine/called.h"
#include "game/startup/login_manager.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {

Routine FetchGame(Component& host) {
  if (!state::master::Table<wire::Card>().empty()) co_return;
  auto& login = host.GetOrAdd<LoginManager>();
  co_await login.LogIn();
  co_await login.ListDownloads(LoginManager::Extent::WholeGame);
  co_await login.Download();
}

}  // namespace game
