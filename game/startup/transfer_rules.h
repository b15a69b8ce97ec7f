#pragma once
// What a transfer code and its password may look like.

#include <string>
#include <string_view>

#include "game/names.h"

namespace game {

// Empty if they are well; else what the player reads about the first mistake.
std::string CheckTransferCode(std::string_view code);
std::string CheckTransferPassword(std::string_view password);

}  // namespace game
