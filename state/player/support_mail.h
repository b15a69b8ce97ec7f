#pragma once
// A letter to those who help players.

#include <string>

namespace state {

// Its "mailto:" address: begun for the player, and with what helps to find his café.
std::string SupportMail();

}  // namespace state
