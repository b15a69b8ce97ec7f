/*
 * Looks at a text letter by letter and refuses it if one is a control character or U+FFFD, even if
 * the player typed that character.
 */
#include "server/rules/names.h"

#include <algorithm>

#include "base/text.h"
#include "server/store/refusal.h"

namespace server {

void RefuseUnreadable(std::string_view text) {
  constexpr char32_t kBroken = 0xFFFD;
  const bool readable = std::ranges::none_of(base::Letters(text), [](char32_t letter) {
    return letter < 0x20 || (letter >= 0x7F && letter < 0xA0) || letter == kBroken;
  });
  RefuseIf(!readable, ResponseCode::BaseNgWordWordError);
}

}  // namespace server
