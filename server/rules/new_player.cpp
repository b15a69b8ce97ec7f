/*
 * Sets up everything a player owns at the start. OpenCafe writes the user row first, with the
 * decks made on the way, and then adds the token, furniture, clothes, food and items. Most helpers
 * add rows without looking for existing ones, so it is meant for a player who has none yet.
 * GiveToken can also be called alone and keeps a token that already has the right form.
 */
#include "server/rules/new_player.h"

#include <algorithm>
#include <cstdint>
#include <string>

#include "server/rules/floor_plan.h"
#include "server/store/secrets.h"
#include "wire/symbols.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::Wealth;

// Pieces that occur several times share one row of owned furniture: four equal chairs give a
// single row with both sums at 4, but four placed rows.
void Furnish(Player& player) {
  const wire::CafeDefault& first = **player.tables.first_cafe.begin();
  player.cafe.Change()._floor_furniture_id = first._floor_furniture_id;
  player.cafe.Change()._wall_furniture_id = first._wall_furniture_id;
  for (const auto cover : {first._floor_furniture_id, first._wall_furniture_id}) {
    player.furniture.Add({._furniture_id = cover, ._get_sum = 1, ._set_sum = 1});
  }
  for (const auto& piece : player.tables.first_furniture) {
    const auto* owned = player.furniture.Find(&wire::UserFurniture::_furniture_id, piece->_furniture_id);
    auto& row = owned ? player.furniture.Change(*owned)
                      : player.furniture.Add({._furniture_id = piece->_furniture_id});
    ++row._get_sum;
    ++row._set_sum;
    player.placed.Add({._furniture_id = piece->_furniture_id,
                       ._position_x = piece->_position_x,
                       ._position_y = piece->_position_y,
                       ._direction = piece->_direction});
  }
  PairChairs(player);
}

// All first costumes are owned, but only those flagged as equipped are worn.
void Dress(Player& player) {
  for (const auto& costume : player.tables.first_costumes) {
    player.costumes.Add({._avatar_costume_id = costume->_avatar_costume_id});
    if (!costume->_first_equipped_flag) continue;
    player.worn.Add({._user_avatar_id = player.id,
                     ._equipable_type = costume->_equipable_type,
                     ._avatar_costume_id = costume->_avatar_costume_id});
  }
}

// Each item that shortens cooking is given in the same number; other café items are skipped.
void FillPurses(Player& player) {
  const Tables& tables = player.tables;
  for (const auto& food : tables.first_foods) {
    player.foods.Add({._food_id = food->_food_id, ._num = food->_food_count, ._last_get_time = player.now});
  }
  for (const auto& item : tables.cafe_items) {
    if (item->_cafe_effectable_type != wire::CafeEffectable::CookingShortTime) continue;
    player.items.Add({._useable_type = static_cast<int32_t>(Wealth::ItemCafes),
                      ._useable_id = uint64_t{item->_id},
                      ._num = tables.start_finish_cooking});
  }
}

// Numbers the decks from 1 and returns the id of the first, which becomes the main deck.
wire::Id<wire::UserCafeDeck> MakeDecks(Player& player) {
  wire::Id<wire::UserCafeDeck> first;
  for (int number = 1; number <= wire::values::Card::CafeDeckMax; ++number) {
    const auto deck = player.decks.Add({._name = "チーム" + std::to_string(number)})._id;
    if (!first) first = deck;
  }
  return first;
}

}  // namespace

void GiveToken(Player& player) {
  constexpr size_t kLength = 12;
  const std::string& old = player.user->_user_token;
  // Exactly 12 digits are kept, so repeated calls don't change a player's token.
  if (old.size() == kLength && std::ranges::all_of(old, [](char c) { return c >= '0' && c <= '9'; })) return;
  std::string token;
  // Draws again until no player has the token, because players are looked up by it.
  do token = NewDigits(kLength);
  while (player.store().PlayerWithToken(token));
  player.user.Change()._user_token = token;
}

void OpenCafe(Player& player) {
  wire::User& user = player.user.Change();
  // Assigns the whole row, so fields not named here go back to their defaults. The token is among
  // them, which is why GiveToken comes afterwards.
  user = {
      ._id = player.id,
      ._lv = 1,
      ._exp = wire::values::User::DefaultExp,
      ._friend_point = player.tables.start_friend_points,
      ._coin = wire::values::User::DefaultCoin,
      ._free_gem = player.tables.start_gems,
      ._puzzle_stamina = wire::values::Puzzle::StaminaMax,
      ._puzzle_stamina_last_recover_datetime = player.now,
      ._main_user_cafe_deck_id = MakeDecks(player),
  };
  GiveToken(player);
  player.policy.Change()._user_id = std::to_string(player.id);
  Furnish(player);
  Dress(player);
  FillPurses(player);
}

}  // namespace server
