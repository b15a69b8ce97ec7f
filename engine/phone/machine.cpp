/*
 * Reads both names from files that Linux provides, with a fixed answer if nothing is found.
 */
#include "engine/phone/machine.h"

#include <string_view>

#include "base/files.h"
#include "base/text.h"

namespace engine {

std::string SystemName() {
  constexpr std::string_view kKey = "PRETTY_NAME=";
  const std::string release = base::ReadFile("/etc/os-release").value_or("");
  for (const std::string_view line : base::Split(release, '\n')) {
    if (!line.starts_with(kKey)) continue;
    // The value may be in quotes, which are dropped: "Debian GNU/Linux 12 (bookworm)" loses its
    // first and last character.
    return base::Replace(std::string(line.substr(kKey.size())), "\"", "");
  }
  return "Linux";
}

std::string ModelName() {
  const std::string name = base::ReadFile("/sys/class/dmi/id/product_name").value_or("");
  const std::string_view model = base::Trim(name);
  return model.empty() ? "PC" : std::string(model);
}

}  // namespace engine
