#pragma once
// The rules for transfer codes and their passwords.

#include <string>
#include <string_view>

#include "game/names.h"

namespace game {

// Empty if it is valid, otherwise the message to the player about the first mistake.
std::string CheckTransferCode(std::string_view code);
std::string CheckTransferPassword(std::string_view password);

}  // namespace game
