/*
 * Loads further players into a running request and copies what others may see of them into reply
 * rows. FindOther keeps the players it opens in the asker's others_, so that lookups starting from
 * any of them share one object per id. OpenOther builds on it and turns a missing player into a
 * refusal.
 */
#include "server/rules/others.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include "server/rules/clock.h"
#include "server/rules/neighbours.h"

namespace server {

Player* FindOther(Player& player, wire::Id<wire::User> id) {
  // An opened player leads back to the asker through asker_. Without this, a lookup that starts
  // from a friend would load second copies, and changes to one copy wouldn't show in the other.
  Player& asker = player.asker_ ? *player.asker_ : player;
  if (id == asker.id) return &asker;
  const auto open =
      std::ranges::find(asker.others_, uint64_t{id}, [](const auto& other) { return other->id; });
  if (open != asker.others_.end()) return open->get();
  std::unique_ptr<Player> other(new Player(asker, uint64_t{id}));
  FollowClock(*other);
  LiveOn(*other);
  // A player who doesn't exist isn't kept: the object is destroyed on return.
  if (!other->user.Exists()) return nullptr;
  // The list holds unique_ptrs, so pointers returned earlier stay valid when it grows.
  return asker.others_.emplace_back(std::move(other)).get();
}

Player& OpenOther(Player& player, wire::Id<wire::User> id) {
  Player* other = FindOther(player, id);
  RefuseIf(!other, ResponseCode::FriendInvalidUserToken);
  return *other;
}

std::shared_ptr<wire::Other> AsOther(const Player& player) {
  const wire::User& user = *player.user;
  return std::make_shared<wire::Other>(wire::Other{
      ._id = player.id,
      ._user_name = user._user_name,
      ._user_token = user._user_token,
      ._one_word_message = user._one_word_message,
      ._lv = user._lv,
      ._exp = user._exp,
      ._cafe_name = user._cafe_name,
      ._add_cafe_space_count = user._add_cafe_space_count,
      ._add_dish_stock_num = user._add_dish_stock_num,
      ._max_high_score = user._max_high_score,
      ._max_high_score_stage_id = user._max_high_score_stage_id,
      ._main_user_cafe_deck_id = user._main_user_cafe_deck_id,
      ._puzzle_user_card_id = user._puzzle_user_card_id,
      ._last_login_datetime = user._last_login_datetime,
  });
}

void AddCostumes(const Player& player, wire::List<wire::OtherEquipAvatarCostume>& costumes) {
  for (const wire::UserEquipAvatarCostume* worn : player.worn.Everything()) {
    costumes.push_back(std::make_shared<wire::OtherEquipAvatarCostume>(
        wire::OtherEquipAvatarCostume{._id = worn->_id,
                                      ._user_id = player.id,
                                      ._user_avatar_id = worn->_user_avatar_id,
                                      ._equipable_type = worn->_equipable_type,
                                      ._avatar_costume_id = worn->_avatar_costume_id}));
  }
}

}  // namespace server
