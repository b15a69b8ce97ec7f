/*
 * Handles all of a player's rows together, through the list in `shelf_` that each field of rows
 * joins when it is constructed.
 */
#include "server/store/player.h"

#include <algorithm>

namespace server {

Player::Player(Store& store, const Tables& tables, Chance& chance, uint64_t id, uint64_t account,
               base::DateTime now, int64_t revision)
    : shelf_{store, id},
      id(id),
      account(account),
      now(now),
      revision(revision),
      tables(tables),
      chance(chance) {}

Player::Player(Player& asker, uint64_t id)
    : Player(asker.shelf_.store, asker.tables, asker.chance, id, 0, asker.now, asker.revision) {
  asker_ = &asker;
}

Player::~Player() = default;

void Player::ChangeTimes(const AnyRows::ChangeTime& change) {
  for (AnyRows* rows : shelf_.kinds) rows->ChangeTimes(change);
}

void Player::Save() {
  // This comes before the loop, because Change makes last_change one of the rows to save. A
  // request that changed nothing leaves the time alone.
  if (std::ranges::any_of(shelf_.kinds, &AnyRows::HasChanges)) last_change.Change()._time = now;
  for (AnyRows* rows : shelf_.kinds) rows->Save();
  for (const auto& other : others_) other->Save();
}

}  // namespace server
