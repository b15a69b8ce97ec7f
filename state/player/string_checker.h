#pragma once
// The rules for names and greetings that players enter.

#include <string_view>

namespace state {

// Lengths are in UTF-16 units, as the server counts them; the forbidden words stand in the master table
// NgWord.
struct StringChecker {
  static bool HasLength(std::string_view text, int max, int min);
  static bool ContainsNgWord(std::string_view text);

  // Of the right length and without forbidden words.
  static bool IsValidName(std::string_view text);
  static bool IsValidNameCafe(std::string_view text);
  static bool IsValidGreeting(std::string_view text);
  // A deck's name, which only the player sees, may hold any word.
  static bool IsValidNameCardDeck(std::string_view text);
};

}  // namespace state
