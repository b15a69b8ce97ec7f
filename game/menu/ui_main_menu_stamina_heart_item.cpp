#include "game/menu/ui_main_menu_stamina_heart_item.h"

#include "engine/object/description.h"
#include "game/uikit/motions/caction.h"

namespace game {

using namespace Actions;

void UIMainMenuStaminaHeartItem::Describe(Description& d) {
  d.Fields<&UIMainMenuStaminaHeartItem::HeartSprite_, &UIMainMenuStaminaHeartItem::UseEffectParentObject_,
           &UIMainMenuStaminaHeartItem::EffectObject_>();
}
COMPONENT(UIMainMenuStaminaHeartItem)

void UIMainMenuStaminaHeartItem::Show(bool on) {
  StopRoutines();
  HeartSprite_->object().SetActive(true);
  UseEffectParentObject_->SetActive(false);
  object().SetAlpha(1);
  object().SetActive(on);
}

void UIMainMenuStaminaHeartItem::ComeBack(float delay) {
  Show(true);
  object().SetAlpha(0);
  const auto show = [this](float share) { object().SetAlpha(share); };
  Util::RunAsCoroutine(this, Sequence::Create({Wait::Create(delay), CustomInterpolate::Create(0.5f, show)}));
}

void UIMainMenuStaminaHeartItem::Burn() {
  Show(true);
  HeartSprite_->object().SetActive(false);
  UseEffectParentObject_->SetActive(true);
  Object* flame = EffectObject_.get();
  flame->SetAlpha(1);
  const auto fade = [this](float share) { EffectObject_->SetAlpha(1 - share); };
  Util::RunAsCoroutine(
      this, Sequence::Create(
                {Scale::Create(flame, 0.6f, {1, 1, 1}, {2, 2, 1}, Easing::SineInOut), Wait::Create(0.2f),
                 Spawn::Create({Scale::Create(flame, 0.8f, {2, 2, 1}, {3, 3, 1}, Easing::CubicOut),
                                Sequence::Create({Wait::Create(0.1f), CustomInterpolate::Create(1, fade)})}),
                 Func::Create([this] { Show(false); })}));
}

}  // namespace game
