/*
 * Turns script words into enum values by their place in a word list; a word that isn't listed
 * gives Error.
 */
#include "state/story/symbol.h"

#include <algorithm>
#include <iterator>

#include "base/text.h"

namespace state::Symbol {
namespace {

// The list must follow the enum's order, counted from 0 after Error: "center" has index 2 and so
// becomes Center.
template <typename Value, size_t count>
Value Read(std::string_view word, const std::string_view (&words)[count]) {
  const auto* found = std::ranges::find(words, word);
  return found == std::end(words) ? Value::Error : static_cast<Value>(found - words);
}

}  // namespace

Pos3 ReadPos3(std::string_view word) {
  return Read<Pos3>(base::LowerCase(word),
                    {"left", "right", "center", "downleft", "downright", "downcenter"});
}

PosCharacter ReadPosCharacter(std::string_view word) {
  return Read<PosCharacter>(base::LowerCase(word), {"left", "right", "center", "centerr", "centerl"});
}

Face ReadFace(std::string_view word) {
  return Read<Face>(word, {"普通", "笑", "困", "哀", "照", "驚"});
}

}  // namespace state::Symbol
