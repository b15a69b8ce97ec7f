/*
 * Shows, hides, fades in or burns one heart. ComeBack and Burn begin with Show, which stops a
 * running motion and resets the heart, so each may interrupt the other.
 */
#include "game/menu/ui_main_menu_stamina_heart_item.h"

#include "engine/object/description.h"
#include "game/uikit/motion.h"

namespace game {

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
  Start([this, delay]() -> Routine {
    co_await Seconds(delay);
    co_await Motion(0.5f, FadeTo(object(), 1));
  });
}

void UIMainMenuStaminaHeartItem::Burn() {
  Show(true);
  HeartSprite_->object().SetActive(false);
  UseEffectParentObject_->SetActive(true);
  Start([this, &flame = *EffectObject_]() -> Routine {
    // Show doesn't reset the flame, which an earlier Burn has left invisible and at three times
    // its size.
    flame.SetAlpha(1);
    flame.SetScale({1, 1, 1});
    co_await Motion(0.6f, ScaleTo(flame, {2, 2, 1}, ease::SineInOut));
    co_await Seconds(0.2f);
    co_await Motion(1, ScaleTo(flame, {3, 3, 1}, ease::CubicOut), FadeTo(flame, 0));
    // Reached after 1.8 seconds: 0.6 to grow, 0.2 to wait and 1 to fade. Show stops routines, so
    // this stays the last step.
    Show(false);
  });
}

}  // namespace game
