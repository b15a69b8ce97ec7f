#pragma once
// What players call themselves and their things.

#include <string_view>

namespace server {

// Refuses a text with broken letters or control characters: the players who are sent it couldn't read the
// reply.
void RefuseUnreadable(std::string_view text);

}  // namespace server
