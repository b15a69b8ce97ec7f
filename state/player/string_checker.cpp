/*
 * Decides whether a text that the player enters may be used. Each rule checks the length and,
 * except for deck names, then searches for forbidden words; the minimum of 1 rejects empty texts.
 */
#include "state/player/string_checker.h"

#include "base/text.h"
#include "state/tables/master.h"
#include "wire/structures/master_texts.h"
#include "wire/values.h"

namespace state {

using wire::values::UserProfile;

bool StringChecker::HasLength(std::string_view text, int max, int min) {
  // The text is in UTF-8, so its size() would be wrong: a kana has three bytes but counts as 1,
  // and most emoji have four and count as 2.
  const auto length = static_cast<int>(base::Utf16Length(text));
  return min <= length && length <= max;
}

bool StringChecker::ContainsNgWord(std::string_view text) {
  for (const wire::NgWord& word : master::Table<wire::NgWord>()) {
    // Matches anywhere, even inside a longer word, and only with exactly the same bytes, so upper
    // and lower case differ.
    if (text.find(word._ng_word) != text.npos) return true;
  }
  return false;
}

bool StringChecker::IsValidName(std::string_view text) {
  return HasLength(text, UserProfile::UserNameMaxSize, 1) && !ContainsNgWord(text);
}
bool StringChecker::IsValidNameCafe(std::string_view text) {
  return HasLength(text, UserProfile::CafeNameMaxSize, 1) && !ContainsNgWord(text);
}
bool StringChecker::IsValidGreeting(std::string_view text) {
  return HasLength(text, UserProfile::OneWordMessageMaxSize, 1) && !ContainsNgWord(text);
}
bool StringChecker::IsValidNameCardDeck(std::string_view text) {
  return HasLength(text, 15, 1);
}

}  // namespace state
