#pragma once
// Short notices for the player. They wait here until the café shows them, one after the other.

#include <optional>
#include <string>

namespace state {

void AddNotice(std::string text);
// Removes and returns the oldest one; nullopt if there is none.
std::optional<std::string> TakeNotice();
// Drops all of them, before another player logs in.
void ForgetNotices();

}  // namespace state
