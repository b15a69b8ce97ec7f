#pragma once
// The dice of the gachas.

#include <span>

#include "server/store/chance.h"
#include "wire/rules/draws.h"

namespace server {

// One of the prizes in `groups`, each as likely as wire::rules::ChancesOf says. There must be one.
const wire::GachaSecondLottery& DrawPrize(Chance& chance, std::span<const wire::rules::PrizeGroup> groups);

}  // namespace server
