#pragma once
// Gachas.

#include "game/api/api_base.h"
#include "state/gacha/gacha_info.h"

namespace game::GachaApi {

using namespace api;

// Pays for a draw. Its prizes come in the order in which they were drawn; none if the server refused.
Outcome Draw(wire::Id<wire::GachaDetail> draw, std::function<void(std::vector<GachaPrize>)> did_end = {});

}  // namespace game::GachaApi
