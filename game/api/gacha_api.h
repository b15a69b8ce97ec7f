#pragma once
// Gachas.

#include <vector>

#include "game/api/api_base.h"
#include "state/gacha/gacha.h"

namespace game::GachaApi {

using namespace api;

// Pays for a draw. Returns the prizes in the order in which they were drawn; none if the server refused.
OutcomeOf<std::vector<state::GachaPrize>> Draw(wire::Id<wire::GachaDetail> draw);

}  // namespace game::GachaApi
