#pragma once
// The player's staff cards.

#include <cstdint>
#include <memory>
#include <vector>

#include "wire/id.h"
#include "wire/list.h"

namespace wire {
struct Card;
struct UserCard;
}  // namespace wire

namespace game {

class CharacterData;

class GameDataCafeCharacterInfo {
 public:
  // One for each master card, in the order in which they came.
  const std::vector<std::shared_ptr<CharacterData>>& PossessionCharaData() const { return cards_; }
  // By the player's card id, and by the master card's; null for a card that the player hasn't.
  std::shared_ptr<CharacterData> GetCharacterDataByServerId(wire::Id<wire::UserCard> serverUniqueId) const;
  std::shared_ptr<CharacterData> GetMasterData(wire::Id<wire::Card> characterId) const;

  // News of some cards. Each becomes a new record in the place of the old one.
  void UpdateData(const wire::List<wire::UserCard>& cards);
  void UpdateData(const wire::UserCard& card);

 private:
  std::vector<std::shared_ptr<CharacterData>> cards_;
};

}  // namespace game
