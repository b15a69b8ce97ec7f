#pragma once
// Short notices for the player. They wait here until the café shows them, one after the other.

#include <optional>
#include <string>
#include <string_view>

namespace state {

void AddNotice(std::string text);
// Removes and returns the oldest one; nullopt if there is none.
std::optional<std::string> TakeNotice();
// Drops those with this text.
void DropNotice(std::string_view text);
// Drops all of them, before another player logs in.
void ForgetNotices();

}  // namespace state
