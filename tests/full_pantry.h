#pragma once
// A server for tests that cook more than new players can.

#include "server/api.h"
#include "server/early.h"
#include "server/rules/wealth.h"

namespace server {

// Players start as with --early, but with plenty of every food.
inline void StartWithFullPantry(Api& api) {
  StartEarly(api);
  api.OnNewPlayer([](Player& player) {
    for (const auto& food : player.tables.foods) Give(player, wire::Wealth::Foods, food->_id, 500);
  });
}

}  // namespace server
