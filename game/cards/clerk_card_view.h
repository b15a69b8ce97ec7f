#pragma once
// A staff card.

#include <functional>
#include <memory>

#include "engine/object/description.h"
#include "engine/ui/slider.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/cards/clerk_card_base.h"
#include "game/uikit/ui_button_ex.h"

namespace state {
class CardData;
}
namespace game {

// Picture, name, level, stars and foods of a clerk, on the background of the card's rarity.
class ClerkCardView : public ClerkCardBase {
 public:
  // Where it is used: below a deck, with the small figure; below the partner for the puzzle; in the list of
  // all cards; and there for a card that the player doesn't have yet, as a shadow without a name.
  enum class Use { Deck, Partner, Book, Shadow };

  // Creates it below `parent`.
  static ClerkCardView& Create(Use use, std::shared_ptr<state::CardData> card, Object& parent);

  const state::CardData& Card() const { return *card_; }
  // For taps and long presses.
  UIButtonEx& Button() const { return *Button_; }

  // Marks it as selected.
  void SetSelected(bool is_selected);
  // Covers it and disables taps, because another card of the same clerk is selected.
  void SetPersonTaken(bool is_taken);

 private:
  void Show(Use use, std::shared_ptr<state::CardData> card);
  void ShowRarity();
  void ShowDecks();
  Sprite& Mark(std::string_view name) const;

  FIELDS(Ref<UIButtonEx>, Button_);
  FIELDS(Ref<UISpriteAssetBundle>, CharacterIcon_);
  FIELDS(Ref<UITextureAssetBundle>, CharacterSdIcon_);
  FIELDS(Ref<Progress>, ProgressExp_);
  FIELDS(Ref<Object>, Veil_);
  std::shared_ptr<state::CardData> card_;
};

}  // namespace game
