#include "game/menu/ui_main_menu_header_next_level.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/uikit/motions/caction.h"

namespace game {

void UIMainMenuHeaderNextLevel::Describe(Description& d) {
  d.Fields<&UIMainMenuHeaderNextLevel::SliderLevelBar_, &UIMainMenuHeaderNextLevel::LabelNext_>();
}
COMPONENT(UIMainMenuHeaderNextLevel)

void UIMainMenuHeaderNextLevel::Open(int now_exp, int max_exp) {
  object().SetActive(true);
  StopRoutines();
  LabelNext_->SetText(fmt::format("次のレベルまであと {}", max_exp - now_exp));
  // At the highest level there is nothing to fill.
  const float share = max_exp > 0 ? static_cast<float>(now_exp) / static_cast<float>(max_exp) : 1;
  Play(max_exp > 0 ? 0.3f : 0, [this, share](float passed) { SliderLevelBar_->SetValue(share * passed); });
  Play(0.2f, [this](float passed) { object().SetAlpha(passed); });
}

void UIMainMenuHeaderNextLevel::Close() {
  if (!object().IsActive()) return;
  StopRoutines();
  Play(0.2f, [this](float passed) {
    object().SetAlpha(1 - passed);
    if (passed == 1) object().SetActive(false);
  });
}

void UIMainMenuHeaderNextLevel::Play(float seconds, std::function<void(float)> show) {
  Actions::Util::RunAsCoroutine(this, Actions::CustomInterpolate::Create(seconds, std::move(show)));
}

}  // namespace game
