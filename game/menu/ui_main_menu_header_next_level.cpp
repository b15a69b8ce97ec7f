/*
 * Fades a balloon in and out that tells how much experience the next level still needs. Open and
 * Close both stop running motions first, so a quick press and release don't work against each
 * other.
 */
#include "game/menu/ui_main_menu_header_next_level.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/uikit/motion.h"

namespace game {

void UIMainMenuHeaderNextLevel::Describe(Description& d) {
  d.Fields<&UIMainMenuHeaderNextLevel::SliderLevelBar_, &UIMainMenuHeaderNextLevel::LabelNext_>();
}
COMPONENT(UIMainMenuHeaderNextLevel)

void UIMainMenuHeaderNextLevel::Open(int now_exp, int max_exp) {
  object().SetActive(true);
  StopRoutines();
  // With 30 of 120, the label says 90 and the bar fills to 0.25.
  LabelNext_->SetText(fmt::format("次のレベルまであと {}", max_exp - now_exp));
  // At the highest level there is nothing to fill.
  const float share = max_exp > 0 ? static_cast<float>(now_exp) / static_cast<float>(max_exp) : 1;
  object().SetAlpha(0);
  Start(Motion(max_exp > 0 ? 0.3f : 0,
               [this, share](float passed) { SliderLevelBar_->SetValue(share * passed); }));
  Start(Motion(0.2f, FadeTo(object(), 1)));
}

void UIMainMenuHeaderNextLevel::Close() {
  if (!object().IsActive()) return;
  StopRoutines();
  Start([this]() -> Routine {
    co_await Motion(0.2f, FadeTo(object(), 0));
    object().SetActive(false);
  });
}

}  // namespace game
