#pragma once
// The player's items.

#include "game/api/api_base.h"

namespace game::ItemApi {

using namespace api;

Outcome GetList();

}  // namespace game::ItemApi
