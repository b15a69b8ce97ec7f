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

// Picture, name, level, stars and favourite foods of a clerk, on a ground that tells how rare the card is.
class ClerkCardView : public ClerkCardBase {
 public:
  // Where it stands: below a deck, with the small figure; below the partner for the puzzle; in the staff
  // book, and there for somebody who is still to be found, as a shadow without a name.
  enum class Use { Deck, Partner, Book, Shadow };

  // Makes it below a parent.
  static ClerkCardView& Create(Use use, std::shared_ptr<state::CardData> card, Object& parent);

  const state::CardData& Card() const { return *card_; }
  // To hear of taps and of long presses.
  UIButtonEx& Button() const { return *Button_; }

  // Marks it as chosen.
  void SetSelected(bool is_selected);
  // Veils it, and it can't be tapped: another card of the same person has been chosen.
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
