#pragma once
// Short notices for the player. They wait here until the café shows them, one after the other.

#include <optional>
#include <string>

namespace state {

void AddNotice(std::string text);
// The oldest one; nothing if none waits.
std::optional<std::string> TakeNotice();
// The player goes; the next one has no use for them.
void ForgetNotices();

}  // namespace state
