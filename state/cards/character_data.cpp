/*
 * Makes CharacterData records out of master rows and the player's card, and answers questions
 * about level and friendship from the rarity's tables. Creation runs in two layers: the version
 * with an id and a level fills all that follows from master data, and the version with a UserCard
 * adds what belongs to the player. The later calls use the stored Rarity, Lv and Intimacy as keys
 * into the tables.
 */
#include "state/cards/character_data.h"

#include <algorithm>

#include "state/tables/master.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/user_cards.h"

namespace game {
namespace {

// What it takes to leave a level, at [level - 1].
template <typename Row>
int NextExp(std::vector<const Row*> curve, int level) {
  // The curve is a copy, so sorting it doesn't touch the caller's rows. The index is right only if
  // levels run from 1 without a gap.
  std::ranges::stable_sort(curve, {}, &Row::_lv);
  return level >= 1 && level <= std::ssize(curve) ? curve[level - 1]->_next_exp : 0;
}

}  // namespace

CharacterProfileData CharacterProfileData::Create(uint64_t clerkId, std::string profileText) {
  const auto* clerk = master::Get<wire::Clerk>(clerkId);
  // An unknown clerk still yields a profile, with the text alone.
  if (!clerk) return {.Profile = std::move(profileText)};
  return {clerk->_name, std::move(profileText), std::to_string(clerk->_stature), clerk->_birthday,
          clerk->_favorite_dish};
}

std::shared_ptr<CharacterData> CharacterData::CreateCharacter(uint64_t charaId, int lv) {
  const auto* card = master::Get<wire::Card>(charaId);
  // Both rows are checked before anything is built, so callers get either a filled record or null.
  if (!card || !master::Get<wire::Clerk>(card->_clerk_id)) return nullptr;

  auto data = std::make_shared<CharacterData>();
  data->CharacterId = card->_id;
  data->GroupId = card->_clerk_id;
  data->CharacterAssetId = card->_character_asset_id;
  data->CharacterName = card->_card_name;
  data->FlavorText = card->_flavor_text;
  data->StoreMessage = card->_cafe_come_serif;
  data->BackgroundAssetId = card->_background_asset_id;
  data->Rarity = card->_rarity;
  data->IsVisible = !card->_secret_flag;
  data->Lv = lv;
  data->puzzle_min_score_ = card->_basic_score_value_min;
  data->puzzle_max_score_ = card->_basic_score_value_max;
  // If the rarity has no row, IntimacyMaxCurrent stays 0, and GetNextLevelExpIntimacy returns 0
  // for any Intimacy from 0 up.
  if (const auto* rarity = master::First(&wire::CardRarity::_rarity, card->_rarity)) {
    data->IntimacyMaxCurrent = rarity->_max_friendship_lv;
  }

  // The row with the highest _count gives the end point of growth, whatever the player's own limit
  // breaks are. Without rows the end point is 1.
  const auto breaks = master::All(&wire::CardBreakLimit::_rarity, card->_rarity);
  const auto last = std::ranges::max_element(breaks, {}, &wire::CardBreakLimit::_count);
  data->growth_ = {card->_grow_type, lv, last == breaks.end() ? 1 : (*last)->_after_lv};

  for (const auto* specialty : master::All(&wire::CardSpecialtyFood::_card_id, card->_id)) {
    // The level itself counts as unlocked: at lv 30 a specialty with _unlock_lv 30 is in, one with
    // 31 is out.
    if (specialty->_unlock_lv > lv) continue;
    data->ForteFoodsId.push_back(specialty->_food_id);
    // The effect takes growth_ as it is now, so growth_ has to be set before this loop.
    data->Efficacy.emplace_back(*specialty, data->growth_);
  }
  data->Puzzle = CharacterPuzzleInfo(card->_puzzle_skill_id, lv);
  return data;
}

std::shared_ptr<CharacterData> CharacterData::CreateCharacter(const wire::UserCard& card) {
  // The player's level goes in here, since growth, specialties and the puzzle skill all depend on
  // it; setting Lv afterwards wouldn't update them.
  auto data = CreateCharacter(card._card_id, card._lv);
  if (!data) return nullptr;
  data->ServerUniqueId = card._id;
  data->LvExp = card._exp;
  data->LvLimitOpenCount = card._break_limit_count;
  data->Intimacy = card._friendship_lv;
  data->IntimacyExp = card._friendship_exp;
  data->IsFavorite = card._favorite_flag;
  data->ValidDate = card._get_data_time;
  return data;
}

int CharacterData::GetLvLimitCurrent(int lvLimitOpenCount) const {
  const auto* row =
      master::First(&wire::CardBreakLimit::_rarity, Rarity, &wire::CardBreakLimit::_count, lvLimitOpenCount);
  // LvMaxNext asks for one limit break more than was done, and IsLvMaxIsMax takes the -1 as the
  // sign that none is left.
  return row ? row->_after_lv : -1;
}

int CharacterData::GetNextLevelExp(int lv) const {
  return NextExp(master::All(&wire::CardLevel::_rarity, Rarity), lv);
}

float CharacterData::GetLvProgress() const {
  const int needed = GetNextLevelExp();
  // Either condition means there is no next level to fill: Lv is at its present cap, or the curve
  // gives 0, which mustn't reach the division. With 300 of 1200 exp the result is 0.25.
  if (Lv >= LvMaxCurrent() || needed == 0) return 1;
  return static_cast<float>(LvExp) / static_cast<float>(needed);
}

int CharacterData::GetNextLevelExpIntimacy() const {
  // The friendship cap comes from the rarity row, so it holds even where the curve has further
  // rows.
  if (Intimacy >= IntimacyMaxCurrent) return 0;
  return NextExp(master::All(&wire::CardFriendship::_rarity, Rarity), Intimacy);
}

float CharacterData::GetIntimacyProgress() const {
  const int needed = GetNextLevelExpIntimacy();
  return needed == 0 ? 0 : static_cast<float>(IntimacyExp) / static_cast<float>(needed);
}

}  // namespace game
