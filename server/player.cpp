/*
 * Builds a player by binding its shelf to the store and id and keeping the other arguments.
 */
#include "server/player.h"

namespace server {

Player::Player(Store& store, const Tables& tables, uint64_t id, uint64_t account, base::DateTime now,
               int64_t revision)
    : shelf_{store, id}, id(id), account(account), now(now), revision(revision), tables(tables) {}
Player::~Player() = default;

}  // namespace server
