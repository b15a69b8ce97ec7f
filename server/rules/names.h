#pragma once
// Checks names and other texts that players type.

#include <string_view>

namespace server {

// Refuses a text with invalid UTF-8 or control characters, because the games that receive it couldn't parse
// the reply.
void RefuseUnreadable(std::string_view text);

}  // namespace server
