#include "server/store/player.h"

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

void Player::Save() {
  for (AnyRows* rows : shelf_.kinds) rows->Save();
  for (const auto& other : others_) other->Save();
}

}  // namespace server
