#pragma once
// The names of an enumeration's members, as written in the code.

#include <array>
#include <string_view>
#include <type_traits>
#include <utility>

namespace engine {

// True for "LoadType" and "loadType".
inline bool IsSameButForCapital(std::string_view a, std::string_view b) {
  return !a.empty() && a.size() == b.size() && (a[0] | 32) == (b[0] | 32) && a.substr(1) == b.substr(1);
}

namespace details {

template <auto member>
constexpr std::string_view NameOfMember() {
  // "… [member = engine::Layer::TopLayer]"; a value without a name reads "(engine::Layer)7".
  constexpr std::string_view text = __PRETTY_FUNCTION__;
  constexpr size_t begin = text.find_last_of(" :)") + 1;
  constexpr std::string_view name = text.substr(begin, text.size() - 1 - begin);
  return name[0] == '-' || (name[0] >= '0' && name[0] <= '9') ? std::string_view() : name;
}

template <typename Enum, int first, int... offsets>
constexpr auto NamesOfMembers(std::integer_sequence<int, offsets...>) {
  return std::array{NameOfMember<static_cast<Enum>(first + offsets)>()...};
}

}  // namespace details

// Finds a member by its name, whose first letter may be lower case. Returns false if there is none. Only for
// `enum class`, and members with values from -1 to 62.
template <typename Enum>
bool FindMember(std::string_view name, Enum& value) {
  static_assert(!std::is_convertible_v<Enum, int>, "make it an enum class");
  static constexpr auto names = details::NamesOfMembers<Enum, -1>(std::make_integer_sequence<int, 64>());
  for (size_t i = 0; i < names.size(); ++i) {
    if (!IsSameButForCapital(names[i], name)) continue;
    value = static_cast<Enum>(static_cast<int>(i) - 1);
    return true;
  }
  return false;
}

}  // namespace engine
