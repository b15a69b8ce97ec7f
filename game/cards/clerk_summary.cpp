/*
 * Fills the labels, bars and pictures of a clerk's panel from a card record, and keeps a mark for
 * unread episodes up to date. Show sets the figure and the stars and hands the card to UpdateCard,
 * which stores it and rewrites the rest. The mark is worked out from the stored card on each such
 * call, and again when the player's adventures report an update.
 */
#include "game/cards/clerk_summary.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "game/figures/placed_figure.h"
#include "game/sound/character_voices.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/story/adventures.h"
#include "state/tables/master.h"
#include "wire/structures/master_stories.h"

namespace game {
namespace {

// Whether the friendship has unlocked an episode that the player hasn't read.
bool HasNewEpisode(const state::Card& card) {
  // An episode for level 5 counts from friendship 5 on, not at 4. A card without episodes gives
  // false.
  return std::ranges::any_of(state::master::Where(&wire::CardAdventure::_card_id, card.card_id),
                             [&](const auto* episode) {
                               return episode->_card_level <= static_cast<uint64_t>(card.friendship) &&
                                      !state::ThePlayer().adventures->IsRead(episode->_adventure_id);
                             });
}

}  // namespace

// The adventures may report before Show has stored a card, which is why UpdateAdventureReadMark
// checks for null.
ClerkSummary::ClerkSummary()
    : hears_read_(state::ThePlayer().adventures->did_update.Hear(
          Bind(this, &ClerkSummary::UpdateAdventureReadMark))) {}

COMPONENT(ClerkSummary)

void ClerkSummary::Show(std::shared_ptr<state::Card> card) {
  // The fields are read before the last line moves the pointer away.
  CharacterSd_->Init(CharacterLook::Clerk(card->character_asset_id));
  SetRarity(card->rarity);
  UpdateCard(std::move(card));
}

void ClerkSummary::UpdateCard(std::shared_ptr<state::Card> card) {
  card_ = std::move(card);
  const auto write = [this](std::string_view label, const std::string& text) {
    PartOf<Label>(object(), label).SetText(text);
  };
  write("Label_CharacterName", card_->name);

  write("Label_Level", fmt::to_string(card_->level));
  write("Label_LevelMax", fmt::format("/{}", card_->CurrentMaxLevel()));
  write("Label_LevelExp", card_->LevelExpText());
  ProgressLevel_->SetValue(card_->GetLevelProgress());

  write("Label_Friendship", fmt::to_string(card_->friendship));
  write("Label_FriendshipMax", fmt::format("/{}", card_->friendship_max_current));
  write("Label_FriendshipExp", card_->FriendshipExpText());
  ProgressLevelFriendship_->SetValue(card_->GetFriendshipProgress());

  PartOf<Sprite>(object(), "Button_Favorite")
      .SetPicture(card_->is_favorite ? "Button_Favorite" : "Button_FavoriteOff");
  // Friendship decides which episodes are unlocked, so a newer record can change the mark, too.
  UpdateAdventureReadMark();
}

void ClerkSummary::UpdateAdventureReadMark() {
  if (card_) PartOf<Sprite>(object(), "Sprite_AdventureReadMark").object().SetActive(HasNewEpisode(*card_));
}

// Needs a stored card, so Show must have run before the first tap.
void ClerkSummary::OnCharacter() {
  CharacterVoices::PlayProfileVoice(card_->card_id);
  Cheer(*CharacterSd_);
}

}  // namespace game
