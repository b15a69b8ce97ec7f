#include "game/frame/ui_semi_loading.h"

#include <algorithm>

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "game/uikit/input_manager.h"

namespace game {

// --- cup and words ---

COMPONENT(UISemiLoadingView)

void UISemiLoadingView::Describe(Description& d) {
  d.Fields<&UISemiLoadingView::IconObject_, &UISemiLoadingView::loadingText_>();
}

void UISemiLoadingView::Init(std::string text) {
  SetLoadingText(std::move(text));
  StartAnim();
}

void UISemiLoadingView::SetLoadingText(std::string text) {
  text_ = std::move(text);
  loadingText_->SetText(text_);
}

void UISemiLoadingView::StartAnim() {
  constexpr int kMostDots = 3;
  Start([this]() -> Routine {
    for (;; periodCount_ = (periodCount_ + 1) % (kMostDots + 1)) {
      loadingText_->SetText(text_ + std::string(static_cast<size_t>(periodCount_), '.'));
      co_await Seconds(0.3f);
    }
  });
}

// --- the overlay ---

COMPONENT(UISemiLoadingCtrl)

void UISemiLoadingCtrl::Describe(Description& d) {
  d.Fields<&UISemiLoadingCtrl::View_, &UISemiLoadingCtrl::Panel_>();
}

UISemiLoadingCtrl& UISemiLoadingCtrl::Create(LoadType type) {
  auto& overlay = *InstantiateAs<UISemiLoadingCtrl>("Common/Connect/UI_SemiLoading");
  UIPanelExtension::SetHighPriority(*overlay.Panel_);
  overlay.Start(overlay.Show(type));
  return overlay;
}

Routine UISemiLoadingCtrl::Show(LoadType type) {
  View_->object().SetActive(false);
  co_await Seconds(0.3f);
  // One sign is enough: a loading screen has its own, and both kinds may be wanted at once.
  co_await Until([] {
    return std::ranges::none_of(World::Inst().FindComponents<UISemiLoadingView>(),
                                [](const auto* other) { return other->object().IsActive(); });
  });
  View_->object().SetActive(true);
  const bool connect = type == LoadType::Connect;
  View_->Init(connect ? "Now Connecting" : "Now Loading");
  View_->SetIconPos({connect ? 190.f : 130.f, 0});
}

void UISemiLoadingCtrl::Dispose() {
  object().Destroy();
}

}  // namespace game
