#pragma once
// A place in a team.

#include <functional>
#include <memory>

#include "game/cards/clerk_ui_base.h"
#include "game/figures/part_anim_anim_mng.h"
#include "game/uikit/lists/touch_event.h"

namespace game {

class CharacterData;
class UIButtonEx;

// Empty, or with the figure, stars and favourite foods of a clerk.
class CafeClerkSelectClerkItem : public ClerkUIBase {
 public:
  static void Describe(Description& d);
  static CafeClerkSelectClerkItem& Create(Object& parent);

  // Null empties it. Who stays keeps the same figure. With `isAction` a clerk who comes into the empty place
  // cheers.
  void Set(std::shared_ptr<CharacterData> card, bool isAction);

  // The clerk was tapped, or held.
  std::function<void(const CharacterData& card)> DidTap, DidLongTap;
  game::TouchEvent& Drags() const { return *TouchEvent_; }

  void OnCharaSelectClick() { DidTap(*card_); }
  void OnCharaSelectLongPress() { DidLongTap(*card_); }

 private:
  Ref<UIButtonEx> Button_;
  Ref<game::TouchEvent> TouchEvent_;
  Ref<Object> CharacterObject_;
  std::shared_ptr<CharacterData> card_;
};

}  // namespace game
