#include "game/menu/ui_main_menu_header_next_level.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/uikit/motions/caction.h"

namespace game {

void UIMainMenuHeaderNextLevel::Describe(Description& d) {
  d.Fields<&UIMainMenuHeaderNextLevel::SldLevelBar_, &UIMainMenuHeaderNextLevel::LblNext_>();
}
COMPONENT(UIMainMenuHeaderNextLevel)

void UIMainMenuHeaderNextLevel::Open(int nowExp, int maxExp) {
  object().SetActive(true);
  StopRoutines();
  LblNext_->SetText(fmt::format("次のレベルまであと {}", maxExp - nowExp));
  // At the highest level there is nothing to fill.
  const float share = maxExp > 0 ? static_cast<float>(nowExp) / static_cast<float>(maxExp) : 1;
  Play(maxExp > 0 ? 0.3f : 0, [this, share](float passed) { SldLevelBar_->SetValue(share * passed); });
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
  CAction::Util::RunAsCoroutine(this, CAction::CustomInterpolate::Create(seconds, std::move(show)));
}

}  // namespace game
