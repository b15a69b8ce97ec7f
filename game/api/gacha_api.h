#pragma once
// Gachas.

#include "game/api/api_base.h"
#include "state/gacha/gacha_info.h"

namespace game::GachaApi {

using namespace api;

// Pays for a draw. Its prizes come in the order in which they were drawn; none if the server refuses.
OutcomeOf<std::vector<state::GachaPrize>> Draw(wire::Id<wire::GachaDetail> draw);

}  // namespace game::GachaApi
