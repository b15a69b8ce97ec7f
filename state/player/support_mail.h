#pragma once
// A mail to player support.

#include <string>

namespace state {

// A "mailto:" address with a prepared text, and with the data by which support finds the player.
std::string SupportMail();

}  // namespace state
