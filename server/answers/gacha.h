#pragma once
// Draws the prizes of gachas.

#include <span>

#include "server/store/chance.h"
#include "wire/rules/draws.h"

namespace server {

// Draws one of the prizes in `groups`, with the probabilities of wire::rules::ChancesOf. There must be at
// least one.
const wire::GachaSecondLottery& DrawPrize(Chance& chance, std::span<const wire::rules::PrizeGroup> groups);

}  // namespace server
