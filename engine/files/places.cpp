#include "engine/files/places.h"

#include <cstdlib>

namespace engine {
namespace {

// The desktop's rule: the variable, if it holds a whole path, otherwise the usual folder at home.
std::filesystem::path Place(const char* variable, const char* usual) {
  const auto value = [](const char* name) {
    const char* text = std::getenv(name);
    return std::filesystem::path(text ? text : "");
  };
  const std::filesystem::path set = value(variable);
  return (set.is_absolute() ? set : value("HOME") / usual) / "brammelden";
}

}  // namespace

std::filesystem::path CacheFolder() {
  return Place("XDG_CACHE_HOME", ".cache");
}
std::filesystem::path DataFolder() {
  return Place("XDG_DATA_HOME", ".local/share");
}
std::filesystem::path ConfigFolder() {
  return Place("XDG_CONFIG_HOME", ".config");
}

}  // namespace engine
