#pragma once
// A staff card.

#include <functional>
#include <memory>

#include "engine/ui/slider.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/cards/clerk_ui_base.h"
#include "game/uikit/ui_button_ex.h"

namespace game {

class CharacterData;

// Picture, name, level, stars and favourite foods of a clerk, on a ground that tells how rare the card is.
class ClerkSelectCardItem : public ClerkUIBase {
 public:
  // Choice of the team, with the small figure; choice of the partner for the puzzle; staff book; and there
  // somebody who is still to be found: a shadow without a name.
  enum class Mode { CafeClerkSelect, PazzleClerkSelect, ClerkList, ClerkListBlack };

  static void Describe(Description& d);
  static ClerkSelectCardItem& Create(Mode mode, std::shared_ptr<CharacterData> card, Object& parent);

  const CharacterData& Card() const { return *card_; }
  // Listeners hear of a tap, and of a long one.
  UIButtonEx& Button() const { return *Button_; }

  void SetActiveSelectMark(bool isSelected);
  // Somebody chosen is the same person: the card is veiled and can't be tapped.
  void SetSameCharaMask(bool isSame);

 private:
  void Init(Mode mode, std::shared_ptr<CharacterData> card);
  void ShowRarity();
  void ShowDecks();
  Sprite& Mark(std::string_view name) const;

  Ref<UIButtonEx> Button_;
  Ref<UISpriteAssetBundle> CharaIcon_;
  Ref<UITextureAssetBundle> CharaSDIcon_;
  Ref<Progress> ProgressExp_;
  Ref<Object> SameCharackterMask_;
  std::shared_ptr<CharacterData> card_;
};

}  // namespace game
