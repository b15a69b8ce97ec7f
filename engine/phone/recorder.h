#pragma once
// What the game tells the services that count how it is played. Here it stays on the player's machine.

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Appends "service name label value" to events.log in the data folder. No player is named in it, and nothing
// leaves the machine. Main thread only.
void RecordEvent(std::string_view service, std::string_view name, std::string_view label = {},
                 int64_t value = 0);
// What this run has recorded, a line each; for tests.
std::vector<std::string>& RecordedEvents();

}  // namespace engine
