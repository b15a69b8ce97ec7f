#pragma once
// A place in a deck.

#include <functional>
#include <memory>

#include "game/cards/clerk_ui_base.h"
#include "game/figures/part_animation_manager.h"
#include "game/uikit/lists/touch_event.h"

namespace game {

class CardData;
class UIButtonEx;

// Empty, or with the figure, stars and favourite foods of a clerk.
class CafeClerkSelectClerkItem : public ClerkUIBase {
 public:
  static void Describe(Description& d);
  static CafeClerkSelectClerkItem& Create(Object& parent);

  // Null empties it. Who stays keeps the same figure. With `is_action` a clerk who comes into the empty place
  // cheers.
  void Set(std::shared_ptr<CardData> card, bool is_action);

  // The clerk was tapped, or held.
  std::function<void(const CardData& card)> did_tap, did_long_tap;
  game::TouchEvent& Drags() const { return *TouchEvent_; }

  void OnCharacterSelectClick() { did_tap(*card_); }
  void OnCharacterSelectLongPress() { did_long_tap(*card_); }

 private:
  Ref<UIButtonEx> Button_;
  Ref<game::TouchEvent> TouchEvent_;
  Ref<Object> CharacterObject_;
  std::shared_ptr<CardData> card_;
};

}  // namespace game
