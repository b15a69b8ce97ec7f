/*
 * Keeps one record for each master card and finds records by either of their ids with a linear
 * search. An update builds a new record and swaps the shared pointer in the list, so whoever still
 * holds the old pointer goes on seeing the old values and must look the card up again.
 */
#include "state/cards/game_data_cafe_character_info.h"

#include <algorithm>

#include "state/cards/character_data.h"
#include "wire/structures/user_cards.h"

namespace game {
namespace {

template <typename Id>
std::shared_ptr<CharacterData> Find(const std::vector<std::shared_ptr<CharacterData>>& cards,
                                    Id CharacterData::*id, Id value) {
  // The member pointer chooses the id to compare, so both lookups share this search.
  const auto found = std::ranges::find_if(cards, [&](const auto& card) { return (*card).*id == value; });
  return found == cards.end() ? nullptr : *found;
}

}  // namespace

std::shared_ptr<CharacterData> GameDataCafeCharacterInfo::GetCharacterDataByServerId(
    wire::Id<wire::UserCard> serverUniqueId) const {
  return Find(cards_, &CharacterData::ServerUniqueId, serverUniqueId);
}

std::shared_ptr<CharacterData> GameDataCafeCharacterInfo::GetMasterData(
    wire::Id<wire::Card> characterId) const {
  return Find(cards_, &CharacterData::CharacterId, characterId);
}

void GameDataCafeCharacterInfo::UpdateData(const wire::List<wire::UserCard>& cards) {
  for (const auto& card : cards) UpdateData(*card);
}

void GameDataCafeCharacterInfo::UpdateData(const wire::UserCard& card) {
  auto news = CharacterData::CreateCharacter(card);
  // If no record can be created, the list stays as it is.
  if (!news) return;
  // Matched by master card, not by the player's card id, so a record with another ServerUniqueId
  // also replaces the old one and keeps its position.
  const auto held = std::ranges::find_if(
      cards_, [&](const auto& owned) { return owned->CharacterId == news->CharacterId; });
  if (held == cards_.end()) {
    cards_.push_back(std::move(news));
  } else {
    *held = std::move(news);
  }
}

}  // namespace game
