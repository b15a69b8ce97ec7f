/*
 * Fills a staff card's cell for one of four uses. Create picks the layout and hands over to Show,
 * which hides the marks, draws the rarity and picture, and then either stops at a shadow or adds
 * progress, foods and marks. SetSelected and SetPersonTaken change a finished cell afterwards.
 */
#include "game/cards/clerk_card.h"

#include <fmt/format.h>

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "game/uikit/game_button.h"
#include "state/cards/card.h"
#include "state/cards/decks.h"
#include "state/player/player.h"

namespace game {

COMPONENT(ClerkCard)

ClerkCard& ClerkCard::Create(Use use, std::shared_ptr<state::Card> card, Object& parent) {
  // The layout and the branch in Show belong together: the small one is used with
  // CharacterSdIcon_, the other with CharacterIcon_.
  auto& cell =
      *InstantiateAs<ClerkCard>(use == Use::Deck ? "cards/SmallClerkCard" : "cards/ClerkCard", &parent);
  cell.Show(use, std::move(card));
  return cell;
}

Sprite& ClerkCard::Mark(std::string_view name) const {
  return PartOf<Sprite>(object(), name);
}

void ClerkCard::Show(Use use, std::shared_ptr<state::Card> card) {
  card_ = std::move(card);
  // All marks start hidden; the code below and SetSelected turn on those that apply.
  for (const std::string_view mark :
       {"Sprite_Selected", "Sprite_Favorite", "Sprite_DeckIcon0", "Sprite_DeckIcon1"}) {
    Mark(mark).SetEnabled(false);
  }
  ShowRarity();
  const bool is_found = use != Use::Shadow;
  if (use == Use::Deck) {
    CharacterSdIcon_->LoadMiniCharacter(card_->character_asset_id);
  } else {
    CharacterIcon_->SetColour(is_found ? Colour() : Colour{0, 0, 0, 0.42f});
    CharacterIcon_->SetSpriteCharacterHalfStand(card_->character_asset_id);
  }
  PartOf<Label>(object(), "Label_Name").SetText(is_found ? card_->name : "");
  PartOf<Label>(object(), "Label_Level").SetText(is_found ? fmt::format("Lv{}", card_->level) : "???");
  ProgressExp_->object().SetActive(is_found);
  // A shadow ends here, without foods, favourite mark or deck icons, and can't be tapped.
  if (!is_found) {
    Button_->SetDisabledColour({});  // a shadow stands on the card's full colours
    return Button_->SetEnabled(false);
  }

  ProgressExp_->SetValue(card_->GetLevelProgress());
  // This adds icons and doesn't remove earlier ones, so Show is meant to run once for a cell.
  SetSpecialtyFood(card_->rarity, card_->specialty_foods_id);
  Mark("Sprite_Favorite").SetEnabled(card_->is_favorite);
  // Changes only the picture; the mark stays hidden until SetSelected shows it.
  if (use == Use::Partner) Mark("Sprite_Selected").SetPicture("CharaChoice");
  if (use == Use::Book) ShowDecks();
}

void ClerkCard::ShowRarity() {
  SetRarity(card_->rarity);
  const bool is_high = card_->rarity > 3;
  // The names build on each other: rarity 4 gives CardSRBG with the band CardSRBG0, rarity 3
  // CardRBG with CardRBG0, and rarity 2 CardBG with CardBG0.
  const std::string ground = is_high ? "CardSRBG" : card_->rarity == 3 ? "CardRBG" : "CardBG";
  PartOf<Sprite>(object()).SetPicture(ground);
  Sprite& band = Mark("Sprite_Decoration");
  band.SetPicture(ground + "0");
  band.UseNaturalSize();
  if (is_high) band.object().SetPosition({band.object().position().x, 166, 0});
}

void ClerkCard::ShowDecks() {
  const state::Decks& decks = *state::ThePlayer().decks;
  const auto deck = decks.GetCafeDeckUserCardIds();
  std::vector<std::string_view> icons;
  if (std::ranges::find(deck, card_->user_card_id) != deck.end()) icons.push_back("Icon_Cafe");
  if (decks.puzzle_card == card_->user_card_id) icons.push_back("Icon_Puzzle");
  // Icons fill the places from 0 without gaps: a card used only for the puzzle has its icon in
  // Sprite_DeckIcon0. At most two are collected, as many as there are marks.
  for (size_t i = 0; i < icons.size(); ++i) {
    Sprite& mark = Mark(fmt::format("Sprite_DeckIcon{}", i));
    mark.SetPicture(icons[i]);
    mark.UseNaturalSize();
    mark.SetEnabled(true);
  }
}

void ClerkCard::SetSelected(bool is_selected) {
  Mark("Sprite_Selected").SetEnabled(is_selected);
}

// The veil and the button change together, so passing false also makes the card tappable again.
void ClerkCard::SetPersonTaken(bool is_taken) {
  Veil_->SetActive(is_taken);
  Button_->SetEnabled(!is_taken);
}

}  // namespace game
