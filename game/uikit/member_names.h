#pragma once
// The names of enumerators.

#include <string_view>

#include "engine/object/enum_names.h"
#include "game/names.h"

namespace game {

// For values from 0 to 62; empty for one without a name.
template <typename Enum>
std::string_view NameOfMember(Enum value) {
  static constexpr auto names =
      engine::details::NamesOfMembers<Enum, 0>(std::make_integer_sequence<int, 63>());
  return names.at(static_cast<size_t>(value));
}

}  // namespace game
