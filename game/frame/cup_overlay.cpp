#include "game/frame/cup_overlay.h"

#include <algorithm>
#include <utility>

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/frame/scene_change.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/panel_priority.h"

namespace game {

// --- the cup and the text ---

COMPONENT(TurningCup)

void TurningCup::Init(std::string text) {
  SetLoadingText(std::move(text));
  StartAnimation();
}

void TurningCup::SetLoadingText(std::string text) {
  text_ = std::move(text);
  LoadingText_->SetText(text_);
}

void TurningCup::StartAnimation() {
  constexpr int kMostDots = 3;
  Start([this]() -> Routine {
    for (;; period_count_ = (period_count_ + 1) % (kMostDots + 1)) {
      LoadingText_->SetText(text_ + std::string(static_cast<size_t>(period_count_), '.'));
      co_await Seconds(0.3f);
    }
  });
}

// --- the overlay ---

COMPONENT(CupOverlay)

CupOverlay& CupOverlay::Create(CupWords type) {
  auto& overlay = *InstantiateAs<CupOverlay>("frame/CupOverlay");
  // In front of the curtain. A window that loads needs no such place: others may open meanwhile.
  if (type == CupWords::Load && Curtain::IsChanging()) overlay.Panel_->SetLayer(Layer::TopLayer);
  PanelPriority::SetHighPriority(*overlay.Panel_);
  overlay.Start(overlay.Show(type));
  return overlay;
}

Routine CupOverlay::Show(CupWords type) {
  View_->object().SetActive(false);
  co_await Seconds(0.3f);
  // Only one cup may be visible: a loading screen has its own, and both kinds of overlay can exist at once.
  co_await Until([] {
    return std::ranges::none_of(TheWorld().FindComponents<TurningCup>(),
                                [](const auto* other) { return other->object().IsActive(); });
  });
  View_->object().SetActive(true);
  const bool connect = type == CupWords::Connect;
  View_->Init(connect ? "Now Connecting" : "Now Loading");
  View_->SetIconPos({connect ? 190.f : 130.f, 0});
}

void CupOverlay::Dispose() {
  object().Destroy();
}

}  // namespace game
