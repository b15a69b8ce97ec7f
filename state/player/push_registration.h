#pragma once
// The registration with the service that sends push messages.

#include <cstdint>
#include <string_view>

namespace state::PushRegistration {

// Registers this device; once in each run.
void Create();
// The service chooses recipients and times by tags and events. Only changed tags are sent.
void SetTag(std::string_view name, std::string_view value);
void SetTag(std::string_view name, bool value);
void SendEvent(std::string_view name, int64_t value = 0);

}  // namespace state::PushRegistration
