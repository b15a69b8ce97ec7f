#pragma once
// What the service that sends messages to players knows of this one.

#include <cstdint>
#include <string_view>

namespace state::PushRegistration {

// Makes the machine known; once in a run.
void Create();
// By these the service chooses whom it writes to, and when. It keeps them, so only changes are sent.
void SetTag(std::string_view name, std::string_view value);
void SetTag(std::string_view name, bool value);
void SendEvent(std::string_view name, int64_t value = 0);

}  // namespace state::PushRegistration
