/*
 * Passes tags and events to the engine's recorder under one service name, and remembers for the
 * length of the run which tag values it has already passed on.
 */
#include "state/player/push_registration.h"

#include <map>
#include <string>
#include <utility>

#include "engine/phone/recorder.h"

namespace state::PushRegistration {
namespace {

constexpr std::string_view kService = "push";

}  // namespace

void Create() {
  static bool done = false;
  // exchange returns the old value, so only the first call sends the event.
  if (!std::exchange(done, true)) SendEvent("Launch");
}

void SetTag(std::string_view name, std::string_view value) {
  static std::map<std::string, std::string, std::less<>> told;
  // A new name starts with an empty value, so an empty first value isn't sent.
  std::string& known = told[std::string(name)];
  if (known != value) engine::RecordEvent(kService, name, known = value);
}

void SetTag(std::string_view name, bool value) {
  // The string_view is needed: a bare literal would rather convert to bool, and this overload
  // would call itself without end.
  SetTag(name, value ? std::string_view("True") : "False");
}

void SendEvent(std::string_view name, int64_t value) {
  engine::RecordEvent(kService, name, "", value);
}

}  // namespace state::PushRegistration
