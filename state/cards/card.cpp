/*
 * Builds card records by joining the master tables with the player's data, and derives level caps
 * and progress from them. The Create for a player's card first runs the one for a master card and
 * then adds the player's own fields. Caps and exp curves aren't stored in the record: they are
 * looked up by rarity on each call.
 */
#include "state/cards/card.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "state/tables/master.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/user_cards.h"

namespace state {
namespace {

// The exp needed to leave a level; 0 for a level outside the table.
template <typename Row>
int NextExp(std::vector<const Row*> curve, int level) {
  // Sorting the by-value copy puts level 1 at index 0, so level 3 reads curve[2]. This relies on a
  // table that starts at level 1 and has no gaps.
  std::ranges::stable_sort(curve, {}, &Row::_lv);
  return level >= 1 && level <= std::ssize(curve) ? curve[level - 1]->_next_exp : 0;
}

}  // namespace

CardProfile CardProfile::Create(wire::Id<wire::Clerk> clerk_id, std::string profile_text) {
  const auto* clerk = master::Find<wire::Clerk>(clerk_id);
  // Without the clerk only the text is known; the other fields stay empty.
  if (!clerk) return {.profile = std::move(profile_text)};
  // The values are matched to CardProfile's fields by position, so its field order matters here.
  return {clerk->_name, std::move(profile_text), std::to_string(clerk->_stature), clerk->_birthday,
          clerk->_favorite_dish};
}

std::shared_ptr<Card> Card::Create(wire::Id<wire::Card> card_id, int level) {
  const auto* card = master::Find<wire::Card>(card_id);
  // A card whose clerk is missing is refused too, so clerk_id had a master row when the record was
  // made.
  if (!card || !master::Find<wire::Clerk>(card->_clerk_id)) return nullptr;

  auto data = std::make_shared<Card>();
  data->card_id = card->_id;
  data->clerk_id = card->_clerk_id;
  data->character_asset_id = card->_character_asset_id;
  data->name = card->_card_name;
  data->flavor_text = card->_flavor_text;
  data->store_message = card->_cafe_come_serif;
  data->background_asset_id = card->_background_asset_id;
  data->rarity = card->_rarity;
  data->is_visible = !card->_secret_flag;
  data->level = level;
  data->puzzle_min_score_ = card->_basic_score_value_min;
  data->puzzle_max_score_ = card->_basic_score_value_max;
  if (const auto* rarity = master::Find(&wire::CardRarity::_rarity, card->_rarity)) {
    data->friendship_max_current = rarity->_max_friendship_lv;
  }

  // Growth is measured against the level after the last limit break, not the card's current cap.
  // If the rows lead to levels 40, 50 and 60, it gets 60 even for a card without a limit break.
  const auto breaks = master::Where(&wire::CardBreakLimit::_rarity, card->_rarity);
  const auto last = std::ranges::max_element(breaks, {}, &wire::CardBreakLimit::_count);
  data->growth_ = {card->_grow_type, level, last == breaks.end() ? 1 : (*last)->_after_lv};

  // This must follow the setting of growth_, which each effect receives. Both lists are filled
  // together, so the same index means the same specialty. One with _unlock_lv 20 is included from
  // level 20 on.
  for (const auto* specialty : master::Where(&wire::CardSpecialtyFood::_card_id, card->_id)) {
    if (specialty->_unlock_lv > level) continue;
    data->specialty_foods_id.push_back(specialty->_food_id);
    data->efficacy.emplace_back(*specialty, data->growth_);
  }
  data->skill = CardSkill(card->_puzzle_skill_id, level);
  return data;
}

std::shared_ptr<Card> Card::Create(const wire::UserCard& card) {
  auto data = Create(card._card_id, card._lv);
  if (!data) return nullptr;
  data->user_card_id = card._id;
  data->level_exp = card._exp;
  data->break_limit_count = card._break_limit_count;
  data->friendship = card._friendship_lv;
  data->friendship_exp = card._friendship_exp;
  data->is_favorite = card._favorite_flag;
  data->valid_date = card._get_data_time;
  return data;
}

int Card::GetMaxLevel(int break_limit_count) const {
  const auto* row =
      master::Find(&wire::CardBreakLimit::_rarity, rarity, &wire::CardBreakLimit::_count, break_limit_count);
  return row ? row->_after_lv : -1;
}

int Card::GetNextLevelExp(int level) const {
  return NextExp(master::Where(&wire::CardLevel::_rarity, rarity), level);
}

float Card::GetLevelProgress() const {
  const int needed = GetNextLevelExp();
  // The cap is tested as well as the curve, because the curve may go on past the current cap. The
  // test for 0 also protects the division below; 500 of 2000 exp gives 0.25.
  if (level >= CurrentMaxLevel() || needed == 0) return 1;
  return static_cast<float>(level_exp) / static_cast<float>(needed);
}

std::string Card::LevelExpText() const {
  const int needed = GetNextLevelExp();
  return level >= CurrentMaxLevel() || needed == 0 ? "MAX" : fmt::format("{}/{}", level_exp, needed);
}

int Card::GetNextLevelExpFriendship() const {
  // At the last level 0 is returned without a look at the curve; the text and the progress both
  // read 0 as finished.
  if (friendship >= friendship_max_current) return 0;
  return NextExp(master::Where(&wire::CardFriendship::_rarity, rarity), friendship);
}

std::string Card::FriendshipExpText() const {
  const int needed = GetNextLevelExpFriendship();
  return needed == 0 ? "MAX" : fmt::format("{}/{}", friendship_exp, needed);
}

float Card::GetFriendshipProgress() const {
  const int needed = GetNextLevelExpFriendship();
  return needed == 0 ? 1 : static_cast<float>(friendship_exp) / static_cast<float>(needed);
}

}  // namespace state
