/*
 * Turns three tabs through the slots left, centre and right. Init must come first, since the later
 * calls look a tab up in slots_ and move what they find there. A turn rotates slots_ and either
 * places the tabs at once or runs a routine that moves them, with the touch areas off until it
 * ends.
 */
#include "game/uikit/lists/ui_tab_switcher.h"

#include "engine/draw/sprite.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/motions/caction.h"

namespace game {

constexpr float kMoveTime = 0.5f;

COMPONENT(UITabSwitcher)

void UITabSwitcher::Describe(Description& d) {
  d.Fields<&UITabSwitcher::ObjectButton_, &UITabSwitcher::ButtonCollider_, &UITabSwitcher::ObjectArrow_,
           &UITabSwitcher::ScrollPanel_, &UITabSwitcher::DButtonMinScale_>();
}

void UITabSwitcher::Init() {
  std::copy_n(ObjectButton_.begin(), std::min(ObjectButton_.size(), slots_.size()), slots_.begin());
  SetButtonEnable(true);
}

void UITabSwitcher::SetButtonEnable(bool is_enable) {
  for (const Ref<TouchArea>& area : ButtonCollider_) area->SetEnabled(is_enable);
}

// Makes C A B of the tabs A B C for Left, and B C A for Right, so the tab from that side lands in
// the centre; Center changes nothing.
void UITabSwitcher::Turn(ButtonPos pos) {
  const auto begin = slots_.begin();
  if (pos == Left) std::rotate(begin, begin + 2, slots_.end());
  if (pos == Right) std::rotate(begin, begin + 1, slots_.end());
}

void UITabSwitcher::SetInitButtonPos(size_t tab) {
  const auto pos = static_cast<ButtonPos>(std::ranges::find(slots_, ObjectButton_[tab]) - slots_.begin());
  // Read before the turn, since the places belong to the slots, which hold other tabs afterwards.
  const std::array places = {slots_[Left]->position(), slots_[Center]->position(), slots_[Right]->position()};
  Turn(pos);
  for (size_t i = 0; i < slots_.size(); ++i) {
    slots_[i]->SetPosition(places[i]);
    slots_[i]->SetScale(i == Center ? Vec3{1, 1, 1} : DButtonMinScale_);
  }
}

void UITabSwitcher::SetAnimationButton(size_t tab) {
  const auto pos = static_cast<ButtonPos>(std::ranges::find(slots_, ObjectButton_[tab]) - slots_.begin());
  // The tab in the centre needs no turn, and a tab that is in no slot gives 3, the index of the
  // end.
  if (pos != Left && pos != Right) return;
  SetButtonEnable(false);
  Start(Animate(pos));
}

Routine UITabSwitcher::Animate(ButtonPos from) {
  using namespace Actions;
  Object& chosen = *slots_[from];
  Object& center = *slots_[Center];
  // This one crosses from the far side to the place that the chosen tab leaves, behind it and
  // faded to 0.2 halfway.
  Object& third = *slots_[from == Left ? Right : Left];
  for (const Ref<Object>& button : ObjectButton_) {
    if (auto* sprite = button->Get<Sprite>()) sprite->SetDepth(button == &chosen ? 2 : 1);
  }
  ScrollPanel_->object().SetActive(false);
  ObjectArrow_->SetActive(false);
  const Vec3 whole{1, 1, 1};
  const auto blink = Sequence::Create({WidgetAlpha::Create(&third, kMoveTime / 2, 1, 0.2f),
                                       WidgetAlpha::Create(&third, kMoveTime / 2, 0.2f, 1)});
  const auto turn = Spawn::Create({Scale::Create(&chosen, kMoveTime, DButtonMinScale_, whole),
                                   MoveLocalTo::Create(&chosen, kMoveTime, center.position()),
                                   Scale::Create(&center, kMoveTime, whole, DButtonMinScale_),
                                   MoveLocalTo::Create(&center, kMoveTime, third.position()),
                                   MoveLocalTo::Create(&third, kMoveTime, chosen.position()), blink});
  // The references above name the tabs themselves, so slots_ can take its new order before the
  // motion has run.
  Turn(from);
  while (turn->Apply(TheClock().Delta()) < 0) co_await NextFrame();
  ScrollPanel_->object().SetActive(true);
  ObjectArrow_->SetActive(true);
  SetButtonEnable(true);
}

}  // namespace game
