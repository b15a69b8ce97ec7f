#pragma once
// Texts that can change without a new version of the game.

#include <fmt/format.h>

#include <string>
#include <string_view>
#include <vector>

namespace state::LocalizeText {

// The master data's text of this name, with {0}, {1} … filled in; the name itself if there is none.
std::string Fill(std::string_view key, const std::vector<std::string>& values);

template <typename... Values>
std::string Create(std::string_view key, const Values&... values) {
  return Fill(key, {fmt::to_string(values)...});
}

}  // namespace state::LocalizeText
