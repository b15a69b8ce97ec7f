/*
 * Shows a cup and a text with moving dots while the game waits. Create starts Show, which holds
 * the view back for a moment and until no other one is active, and then lets the view start its
 * animation. The overlay doesn't end by itself; its owner calls Dispose.
 */
#include "game/frame/ui_semi_loading.h"

#include <algorithm>

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "game/uikit/input_manager.h"

namespace game {

// --- the cup and the text ---

COMPONENT(UISemiLoadingView)

void UISemiLoadingView::Describe(Description& d) {
  d.Fields<&UISemiLoadingView::IconObject_, &UISemiLoadingView::LoadingText_>();
}

void UISemiLoadingView::Init(std::string text) {
  SetLoadingText(std::move(text));
  StartAnimation();
}

void UISemiLoadingView::SetLoadingText(std::string text) {
  // Kept without dots, because each step of the animation builds the label from it again. A text
  // that is set later therefore gets its dots, too.
  text_ = std::move(text);
  LoadingText_->SetText(text_);
}

void UISemiLoadingView::StartAnimation() {
  constexpr int kMostDots = 3;
  Start([this]() -> Routine {
    // The count runs 0, 1, 2, 3 and back to 0, so a round takes four steps of 0.3 seconds, or 1.2
    // seconds. The loop has no end of its own, so Init should run once per view.
    for (;; period_count_ = (period_count_ + 1) % (kMostDots + 1)) {
      LoadingText_->SetText(text_ + std::string(static_cast<size_t>(period_count_), '.'));
      co_await Seconds(0.3f);
    }
  });
}

// --- the overlay ---

COMPONENT(UISemiLoadingController)

void UISemiLoadingController::Describe(Description& d) {
  d.Fields<&UISemiLoadingController::View_, &UISemiLoadingController::Panel_>();
}

UISemiLoadingController& UISemiLoadingController::Create(LoadType type) {
  auto& overlay = *InstantiateAs<UISemiLoadingController>("frame/SemiLoading");
  UIPanelExtension::SetHighPriority(*overlay.Panel_);
  overlay.Start(overlay.Show(type));
  return overlay;
}

Routine UISemiLoadingController::Show(LoadType type) {
  // Hidden first for two reasons: a wait shorter than the delay shows no cup, and the check below
  // looks at all views, so an active one of its own would block it forever.
  View_->object().SetActive(false);
  co_await Seconds(0.3f);
  // Only one cup may be visible: a loading screen has its own, and both kinds of overlay can exist at once.
  co_await Until([] {
    return std::ranges::none_of(World::Inst().FindComponents<UISemiLoadingView>(),
                                [](const auto* other) { return other->object().IsActive(); });
  });
  View_->object().SetActive(true);
  const bool connect = type == LoadType::Connect;
  View_->Init(connect ? "Now Connecting" : "Now Loading");
  View_->SetIconPos({connect ? 190.f : 130.f, 0});
}

void UISemiLoadingController::Dispose() {
  object().Destroy();
}

}  // namespace game
