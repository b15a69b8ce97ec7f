#pragma once

#include <string>

namespace state {

// What other players read as a café's name. Its owner may leave it without one for a long time.
inline std::string NameForOthers(const std::string& cafe_name, const std::string& owner) {
  return cafe_name.empty() ? owner + "のお店" : cafe_name;
}

}  // namespace state
