#pragma once
// Usage statistics. They stay on the player's machine.

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Appends "service name label value" to events.log in the data folder. It identifies no player, and nothing
// is sent. Main thread only.
void RecordEvent(std::string_view service, std::string_view name, std::string_view label = {},
                 int64_t value = 0);
// The lines recorded in this run; for tests.
std::vector<std::string>& RecordedEvents();

}  // namespace engine
