#include "game/show/fetch.h"

#include "engine/object/object.h"
#include "engine/routine/called.h"
#include "game/startup/login_manager.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {

Routine FetchGame(Component& host) {
  if (!master::Table<wire::Card>().empty()) co_return;
  auto& login = host.GetOrAdd<LoginManager>();
  co_await Called([&](auto end) { login.StartLogin([end](const BRMResponse&) { end(); }); });
  co_await Called([&](auto end) { login.StartDownloadList([end](float) { end(); }); });
  co_await Called([&](auto end) { login.StartDataDownload(end); });
}

}  // namespace game
