#include "game/menu/ui_main_menu_footer_view.h"

#include "engine/object/description.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"

namespace game {

void UIMainMenuFooterView::Describe(Description& d) {
  d.Fields<&UIMainMenuFooterView::Buttons_>();
}
COMPONENT(UIMainMenuFooterView)

void UIMainMenuFooterView::Init(Button current, std::function<void(Button)> did_select) {
  using Rest = UIMainMenuFooterButton::Rest;
  // Their own menus lead further.
  const bool has_menu = current == Button::Clerk || current == Button::Shop || current == Button::Friend;
  for (size_t i = 0; i < Buttons_.size(); ++i) {
    const auto button = static_cast<Button>(i);
    const Rest rest = button != current ? Rest::Normal : has_menu ? Rest::LitButListening : Rest::Lit;
    Buttons_[i]->Init(rest, [did_select, button] { did_select(button); });
    if (!have_risen_) Buttons_[i]->Sink();
  }
  const state::FriendInfo& friends = *state::GameDataInfo::Inst().friend_info;
  SetFriendButtonNoticeIcon(friends.HasReceivedRequests() || friends.HasNewFootprints());
}

void UIMainMenuFooterView::PlayInitialAnimation() {
  if (!std::exchange(have_risen_, true)) Start(RiseOneByOne());
}

Routine UIMainMenuFooterView::RiseOneByOne() {
  for (const Ref<UIMainMenuFooterButton>& button : Buttons_) {
    button->Rise();
    co_await Seconds(0.05f);
  }
}

}  // namespace game
