#pragma once
// A staff card.

#include <functional>
#include <memory>

#include "engine/object/description.h"
#include "engine/ui/slider.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/cards/clerk_ui_base.h"
#include "game/uikit/ui_button_ex.h"

namespace state {
class CardData;
}
namespace game {

// Picture, name, level, stars and favourite foods of a clerk, on a ground that tells how rare the card is.
class ClerkSelectCardItem : public ClerkUIBase {
 public:
  // Choice of the deck, with the small figure; choice of the partner for the puzzle; staff book; and there
  // somebody who is still to be found: a shadow without a name.
  enum class Mode { CafeClerkSelect, PuzzleClerkSelect, ClerkList, ClerkListBlack };

  static ClerkSelectCardItem& Create(Mode mode, std::shared_ptr<state::CardData> card, Object& parent);

  const state::CardData& Card() const { return *card_; }
  // Listeners hear of a tap, and of a long one.
  UIButtonEx& Button() const { return *Button_; }

  void SetActiveSelectMark(bool is_selected);
  // Somebody chosen is the same person: the card is veiled and can't be tapped.
  void SetSameCharacterMask(bool is_same);

 private:
  void Show(Mode mode, std::shared_ptr<state::CardData> card);
  void ShowRarity();
  void ShowDecks();
  Sprite& Mark(std::string_view name) const;

  FIELDS(Ref<UIButtonEx>, Button_);
  FIELDS(Ref<UISpriteAssetBundle>, CharacterIcon_);
  FIELDS(Ref<UITextureAssetBundle>, CharacterSdIcon_);
  FIELDS(Ref<Progress>, ProgressExp_);
  FIELDS(Ref<Object>, SameCharacterMask_);
  std::shared_ptr<state::CardData> card_;
};

}  // namespace game
