/*
 * Keeps a stack of places and shows the last one as a freshly instantiated screen. Show and GoBack
 * each start a routine that lets the present screen finish, changes the stack, and ends in
 * ShowLast. They share move_, so a request made during a running change is dropped. The first
 * place is never popped; going back from it calls on_finish instead.
 */
#include "game/cards/clerk_view_manager.h"

#include <array>

#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "game/uikit/input_manager.h"

namespace game {
namespace {

// By ClerkScreen.
constexpr std::array<std::string_view, 4> kLayouts = {
    "cards/CafeClerkSelect",
    "cards/PuzzleClerkSelect",
    "cards/ClerkList",
    "cards/ClerkDetail",
};

constexpr float kFadeOut = 0.5f, kFadeIn = 1;  // seconds

}  // namespace

ClerkViewManager& ClerkViewManager::Create(ClerkScreen first, Panel& menu) {
  auto& manager = Object::Make("ClerkViewManager").Add<ClerkViewManager>();
  manager.menu_ = menu;
  manager.stack_.push_back({first, {}});
  manager.move_ = manager.Start(manager.ShowLast());
  return manager;
}

void ClerkViewManager::Show(ClerkScreen screen, wire::Id<wire::Card> card) {
  if (!move_.IsRunning()) move_ = Start(GoOn({screen, card}));
}

void ClerkViewManager::GoBack() {
  if (!move_.IsRunning()) move_ = Start(Return());
}

Routine ClerkViewManager::Finish() {
  if (current_) co_await current_->Finish();
}

Routine ClerkViewManager::GoOn(Place next) {
  // Comes before the push, so Current() still names the old screen while it saves.
  co_await Finish();
  stack_.push_back(next);
  co_await ShowLast();
}

Routine ClerkViewManager::Return() {
  co_await Finish();
  if (stack_.size() == 1) {
    if (on_finish) on_finish();
    co_return;
  }
  stack_.pop_back();
  co_await ShowLast();
}

Routine ClerkViewManager::ShowLast() {
  // Lives until the routine ends, so buttons stay off until the new screen has shown itself.
  const ButtonsHeld held;
  const Place last = stack_.back();
  Ref<SceneFadeManager> curtain;
  if (last.screen == ClerkScreen::Detail) curtain = SceneFadeManager::Create();
  if (curtain) co_await Called([&](auto closed) { curtain->FadeOut(kFadeOut, closed); });

  if (current_) current_->object().DestroyNow();
  // The enum value is the index, so kLayouts must keep the order of ClerkScreen.
  current_ = InstantiateAs<ClerkViewManagedBase>(kLayouts[static_cast<size_t>(last.screen)], &object());
  current_->manager_ = *this;
  UIPanelExtension::SetHighPriority(PartOf<Panel>(current_->object()));
  if (menu_) UIPanelExtension::SetHighPriority(*menu_);
  if (did_show) did_show();

  co_await current_->Show(last.card);
  // Not awaited: the routine can end while the picture still fades in, and the callback's own copy
  // of the reference destroys the curtain afterwards.
  if (curtain) curtain->FadeIn(kFadeIn, [curtain] { curtain->object().Destroy(); });
}

}  // namespace game
