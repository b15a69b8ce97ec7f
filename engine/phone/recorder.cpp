/*
 * Writes each event as one line, both to a list in memory and to the end of a log file, unless
 * Analytics is set to fail.
 */
#include "engine/phone/recorder.h"

#include <fmt/format.h>

#include <filesystem>
#include <fstream>

#include "engine/files/places.h"
#include "engine/phone/manner.h"

namespace engine {

std::vector<std::string>& RecordedEvents() {
  static std::vector<std::string> events;
  return events;
}

void RecordEvent(std::string_view service, std::string_view name, std::string_view label, int64_t value) {
  if (MannerOf(Service::Analytics) != Manner::Works) return;
  const std::string line = fmt::format("{} {} {} {}", service, name, label, value);
  RecordedEvents().push_back(line);
  std::error_code ignored;
  // The folder may not exist yet. If it can't be created, the event is still in the list.
  std::filesystem::create_directories(DataFolder(), ignored);
  std::ofstream(DataFolder() / "events.log", std::ios::app) << line << '\n';
}

}  // namespace engine
