#pragma once
// The rules for transfer codes and their passwords.

#include <string>
#include <string_view>

#include "game/names.h"

namespace game {

// The code that the player means: in capitals, without blanks and full-width letters.
std::string ToTransferCode(std::string_view typed);

// Empty if it is valid, otherwise the message to the player about the first mistake.
std::string CheckTransferCode(std::string_view code);
std::string CheckTransferPassword(std::string_view password);

}  // namespace game
