/*
 * Moves between screens by a stack of places, with one screen object alive at a time. GoOn and
 * GoBack first wait for the current screen's Finish, then change the stack, and ShowLast builds
 * whatever is on top. Going back therefore creates the earlier screen anew from its stored place.
 */
#include "game/cards/clerk_screens.h"

#include <array>
#include <string_view>

#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/panel_priority.h"

namespace game {
namespace {

// By ClerkScreen.
constexpr std::array<std::string_view, 4> kLayouts = {
    "cards/DeckScreen",
    "cards/PartnerScreen",
    "cards/BookScreen",
    "cards/CardScreen",
};

constexpr float kFadeOut = 0.5f, kFadeIn = 1;  // seconds

}  // namespace

ClerkScreens& ClerkScreens::Create(ClerkScreen first, Panel& menu) {
  auto& screens = Object::Make("ClerkScreens").Add<ClerkScreens>();
  screens.menu_ = menu;
  screens.stack_.push_back({first, {}});
  screens.move_ = screens.Start(screens.ShowLast());
  return screens;
}

void ClerkScreens::GoOn(Place next) {
  // A request during a change is dropped, not queued.
  if (move_.IsRunning()) return;
  move_ = Start([this, next]() -> Routine {
    co_await Finish();
    stack_.push_back(next);
    co_await ShowLast();
  });
}

void ClerkScreens::GoBack() {
  if (move_.IsRunning()) return;
  move_ = Start([this]() -> Routine {
    co_await Finish();
    // The first place is not popped, so the stack keeps an entry for Current to read.
    if (stack_.size() == 1) {
      if (on_finish) on_finish();
      co_return;
    }
    stack_.pop_back();
    co_await ShowLast();
  });
}

Routine ClerkScreens::Finish() {
  if (current_) co_await current_->Finish();
}

Routine ClerkScreens::ShowLast() {
  // Lives until the routine ends, and so spans the wait for Show.
  const ButtonsHeld held;
  const Place last = stack_.back();
  Ref<Curtain> curtain;  // hides the change to the large pictures of a card
  if (last.screen == ClerkScreen::Card) curtain = Curtain::Create();
  if (curtain) co_await curtain->Darken(kFadeOut);

  if (current_) current_->object().DestroyNow();
  current_ = InstantiateAs<ClerkScreenBase>(kLayouts[static_cast<size_t>(last.screen)], &object());
  // Set before Show runs, which may need both.
  current_->screens_ = *this;
  current_->card_id_ = last.card;
  PanelPriority::SetHighPriority(PartOf<Panel>(current_->object()));
  // Raised after the screen, to stay in front of it.
  if (menu_) PanelPriority::SetHighPriority(*menu_);
  if (did_show) did_show();

  co_await current_->Show();
  if (curtain) curtain->Lift(kFadeIn);
}

}  // namespace game
