/*
 * Evaluates conditions and values in story scripts, with text as the common form of every result.
 * Fill puts values into messages; IsTrue cuts a condition at its signs and gives each part to
 * Compare, which asks Value for both sides. A part holds if its result is the word "true". Values
 * come from the current player, the player's cards and the story's variables.
 */
#include "state/story/expression.h"

#include <memory>

#include "base/text.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/bb_text.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace state {
namespace {

// Without a ★ the whole greeting is the name. The view points into the row's text, so it must not
// outlive the row.
std::string_view NameIn(const wire::Card& card) {
  const std::string_view greeting = card._cafe_come_serif;
  return greeting.substr(0, greeting.find("★"));
}

// If several cards share a name, the first in table order stands for the character.
const wire::Card* RowOf(std::string_view name) {
  for (const wire::Card& card : master::Table<wire::Card>()) {
    if (NameIn(card) == name) return &card;
  }
  return nullptr;
}

// The player's card of this character, or null.
std::shared_ptr<Card> CardOf(std::string_view name) {
  const wire::Card* row = RowOf(name);
  return row ? ThePlayer().cafe->cards->FindCardByMasterId(row->_id) : nullptr;
}

// Text that isn't a number counts as 0 when sizes are compared.
double Number(std::string_view text) {
  return base::ReadNumber<double>(base::Trim(text)).value_or(0);
}

}  // namespace

// --- characters ---

wire::Id<wire::CharacterAsset> Expression::CharacterNameToId(std::string_view name) {
  const wire::Card* row = RowOf(name);
  return row ? row->_character_asset_id : wire::Id<wire::CharacterAsset>();
}

std::string Expression::CharacterNameOf(wire::Id<wire::CharacterAsset> id) {
  const auto* card = master::Find(&wire::Card::_character_asset_id, id);
  return card ? std::string(NameIn(*card)) : "";
}

// --- values ---

std::string Expression::Fill(std::string_view text) const {
  std::string filled;
  for (;;) {
    // Values that were put in are not scanned again, so braces in them stay. A brace that isn't
    // closed ends the loop, and the rest is copied as it is.
    const size_t open = text.find('{'), close = text.find('}', open);
    if (open == std::string_view::npos || close == std::string_view::npos) break;
    const std::string_view asked = text.substr(open + 1, close - open - 1);
    const bool is_typed = asked == "game.player.name" || asked == "game.player.cafe";
    filled += text.substr(0, open);
    filled += is_typed ? BBText::Literal(Value(asked)) : Value(asked);
    text.remove_prefix(close + 1);
  }
  return filled.append(text);
}

std::string Expression::Value(std::string_view text) const {
  // game.chara.lv(カイ) splits into the name game.chara.lv and the argument カイ. If the closing
  // bracket is missing, the argument runs to the end of the text.
  const size_t open = text.find('('), close = text.find(')', open);
  const std::string_view name = text.substr(0, open);
  const std::string_view argument =
      open == std::string_view::npos ? "" : text.substr(open + 1, close - open - 1);
  const User::Status& player = ThePlayer().user->status;
  if (name == "game.player.level") return std::to_string(player.cafe_level);
  if (name == "game.player.name") return player.user_name;
  if (name == "game.player.cafe") return player.cafe_name;
  if (name == "game.chara.have") return CardOf(argument) ? "true" : "false";
  if (name == "game.chara.lv") {
    const auto card = CardOf(argument);
    // A missing card gives -1, so that even a test for >= 0 fails.
    return std::to_string(card ? card->level : -1);
  }
  if (name == "game.chara.intimacy") {
    const auto card = CardOf(argument);
    return std::to_string(card ? card->friendship : -1);
  }
  if (name == "g.get") {
    // A variable that isn't set falls through to the end and gives the call's own text.
    if (const auto variable = variables.find(argument); variable != variables.end()) return variable->second;
  }
  return std::string(text);
}

// --- conditions ---

bool Expression::IsTrue(std::string_view condition) const {
  std::string text = base::Replace(base::Replace(std::string(condition), " and ", "&"), " or ", "|");
  std::string_view rest = text;
  for (;;) {
    const size_t sign = rest.find_first_of("&|");
    const bool left = base::Trim(Compare(base::Trim(rest.substr(0, sign)))) == "true";
    // True before | and false before & settle the result; otherwise the rest alone decides. If a
    // is false, `a and b or c` is false at once, whatever c is; if a is true, it becomes `b or c`.
    if (sign == std::string_view::npos || left == (rest[sign] == '|')) return left;
    rest.remove_prefix(sign + 1);
  }
}

std::string Expression::Compare(std::string_view text) const {
  // The signs of two characters must come first: otherwise level <= 5 would split at < and leave
  // "= 5" on the right.
  constexpr std::string_view kSigns[] = {"==", "!=", "<=", ">=", "<", ">"};
  for (size_t i = 0; i + 1 < text.size(); ++i) {
    for (const std::string_view sign : kSigns) {
      if (!text.substr(i).starts_with(sign)) continue;
      const std::string left = Value(base::Trim(text.substr(0, i)));
      const std::string right = Value(base::Trim(text.substr(i + sign.size())));
      const double a = Number(left), b = Number(right);
      // Equality compares texts, so 5 and 5.0 differ; the other signs compare numbers.
      const bool is_true = sign == "=="   ? left == right
                           : sign == "!=" ? left != right
                           : sign == "<=" ? a <= b
                           : sign == ">=" ? a >= b
                           : sign == "<"  ? a < b
                                          : a > b;
      return is_true ? "true" : "false";
    }
  }
  return Value(text);
}

}  // namespace state
