#pragma once
// A staff card.

#include <memory>
#include <string_view>

#include "engine/object/description.h"
#include "engine/ui/slider.h"
#include "game/assets/bundle_sprite.h"
#include "game/assets/bundle_texture.h"
#include "game/cards/clerk_card_base.h"
#include "game/uikit/game_button.h"

namespace state {
class Card;
}
namespace game {

// Picture, name, level, stars and foods of a clerk, on the background of the card's rarity.
class ClerkCard : public ClerkCardBase {
 public:
  // Where it is used: below a deck, with the small figure; below the partner for the puzzle; in the list of
  // all cards; and there for a card that the player doesn't have yet, as a shadow without a name.
  enum class Use { Deck, Partner, Book, Shadow };

  // Creates it below `parent`.
  static ClerkCard& Create(Use use, std::shared_ptr<state::Card> card, Object& parent);

  const state::Card& Card() const { return *card_; }
  // For taps and long presses.
  GameButton& Button() const { return *Button_; }

  // Marks it as selected.
  void SetSelected(bool is_selected);
  // Covers it and disables taps, because another card of the same clerk is selected.
  void SetPersonTaken(bool is_taken);

 private:
  void Show(Use use, std::shared_ptr<state::Card> card);
  void ShowRarity();
  void ShowDecks();
  Sprite& Mark(std::string_view name) const;

  FIELDS(Ref<GameButton>, Button_);
  FIELDS(Ref<BundleSprite>, CharacterIcon_);
  FIELDS(Ref<BundleTexture>, CharacterSdIcon_);
  FIELDS(Ref<Progress>, ProgressExp_);
  FIELDS(Ref<Object>, Veil_);
  std::shared_ptr<state::Card> card_;
};

}  // namespace game
