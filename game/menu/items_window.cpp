// The player's items.

#include <fmt/format.h>

#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/api/customer_api.h"
#include "game/api/event_api.h"
#include "game/api/uptension_api.h"
#include "game/api/user_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/cafe_map/uptension_effect.h"
#include "game/frame/help_page.h"
#include "game/frame/scene_base.h"
#include "game/frame/the_game.h"
#include "game/menu/screens.h"
#include "game/uikit/game_button.h"
#include "game/uikit/lists/tab_button.h"
#include "game/uikit/windows/answers.h"
#include "state/player/item_list.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/localize_text.h"
#include "wire/result_codes.h"

namespace game {
namespace {

using wire::CafeEffectable;
using wire::ResponseCode;

constexpr std::string_view kMessage = "menu/ItemOkWindow";
constexpr std::string_view kQuestion = "menu/ItemYesNoWindow";

state::User::Buff& Buff() {
  // Returned by reference: Use and TellOfUse write the state through it, straight into the
  // player's status.
  return state::ThePlayer().user->status.buff;
}

CafeEffectable EffectOf(const state::ListedItem& item) {
  return CafeEffectable{item.usable->_cafe_effectable_type};
}

// Turns a refusal into one message box. Some reasons have a localized text, others the message of
// a response code. Use calls this only for an error other than None.
void TellWhy(state::UseItemError error, const std::string& name) {
  const auto of_server = [](ResponseCode code) { return GetErrorMessage(static_cast<int32_t>(code)); };
  const auto text = [&]() -> std::string {
    switch (error) {
      case state::UseItemError::EventFinish:
        return state::LocalizeText::Create("UseItemCafeEventFinish", name);
      case state::UseItemError::EventBuffAlready:
        return state::LocalizeText::Create("UseItemCafeEventBuffInUse", name);
      case state::UseItemError::UptensionAlready:
        return of_server(ResponseCode::UptensionAlreadyUptensioned);
      case state::UseItemError::SpecialCustomerCallLimited:
        return of_server(ResponseCode::CustomerSpecialCanNotComing);
      case state::UseItemError::SpecialCustomerCallNoChair:
        return state::LocalizeText::Create("UseItemCafeCustomerCallSpecialNoChair");
      case state::UseItemError::VipCustomerCallLimited:
        return of_server(ResponseCode::CustomerVipCanNotComing);
      case state::UseItemError::VipCustomerCallNoChair:
        return state::LocalizeText::Create("UseItemCafeCustomerCallVipNoChair");
      case state::UseItemError::HelpCountLeft:
        return "お手伝いポイントが残っているため\n使用できません";
      case state::UseItemError::None:
        return "";
    }
    return "";
  };
  OkWindow::Create(kMessage, text());
}

// The item's effect decides which api carries the request, and the item's id goes with it. Use
// awaits the outcome and goes on only if it is true.
api::Outcome SendUse(const wire::ItemCafe& item) {
  switch (CafeEffectable{item._cafe_effectable_type}) {
    case CafeEffectable::EventPoints:
      return EventApi::StartByItem(item._id);
    case CafeEffectable::VipCustomerCall:
      return CustomerApi::CallByItem(state::CustomerType::Vip, item._id);
    case CafeEffectable::SpecialCustomerCall:
      return CustomerApi::CallByItem(state::CustomerType::Special, item._id);
    case CafeEffectable::Uptension:
      return UptensionApi::StartByItem(item._id);
    case CafeEffectable::RecoverHelpCount:
      return UserApi::RecoverHelpCount(item._id);
    default:
      // Nothing is sent for other effects; the outcome is false straight away, and Use ends with
      // the list still open.
      return engine::Called<bool>([](auto answer) { answer(false); });
  }
}

// The café shows the new bonus only after the player has read this and seen the effect.
Routine TellOfUse(state::ListedItem item) {
  // The item is a copy held by the coroutine, because the window it was chosen in has already
  // closed.
  co_await Closed(OkWindow::Create(kMessage, item.name + "を使用しました。"));
  if (EffectOf(item) == CafeEffectable::Uptension) co_await PlayUptensionEffect();
  state::User::Buff::State& state = Buff().state;
  // WaitPopupClose is what Use left behind before closing the list. A different state is not
  // touched, so this step cannot restart a bonus that has moved on during the message or the
  // effect.
  if (state == state::User::Buff::State::WaitPopupClose) state = state::User::Buff::State::WaitAppear;
}

}  // namespace

// --- a row ---

class ItemRow : public Component {
 public:
  void Show(const state::ListedItem& item);
  HANDLER(OnUse) { did_use(); }

  // The window adds its handler here after creating the row; the row itself knows nothing of how
  // an item is used.
  Event<> did_use;

 private:
  FIELDS(Ref<Label>, LabelName_, LabelDetail_, LabelCount_);
  FIELDS(Ref<GameButton>, ButtonUse_);
  FIELDS(Ref<BundleSprite>, Sprite_);
};
COMPONENT(ItemRow)

void ItemRow::Show(const state::ListedItem& item) {
  Sprite_->SetSpriteItem(item.kind, item.asset_id);
  LabelName_->SetText(item.name);
  LabelDetail_->SetText(item.detail);
  LabelCount_->SetText(item.count > 0 ? "×" + std::to_string(item.count) : "");
  // An item that cannot be used has no button at all. One that can always has it, but enabled only
  // in the café and with at least one left.
  ButtonUse_->object().SetActive(item.usable.has_value());
  ButtonUse_->SetEnabled(item.count > 0 && TheGame::CurrentScene() == state::Scene::Cafe);
}

// --- the window ---

// Items for the café, for the puzzle, and all others, each on a tab. The lists are made when it opens.
class ItemsWindow : public WindowFor<ShowItems> {
 public:
  void Show(ShowItems) override;

  HANDLER(OnTab, state::ItemTab tab);
  HANDLER(OnHelp) { OpenHelp(wire::HelpCategory::IsItem); }

 private:
  // Asks for confirmation, closes the list, and uses the item.
  Routine Use(state::ListedItem item);

  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(Ref<Object>, ScrollBar_, Empty_);
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);  // by ItemTab
  std::array<std::vector<state::ListedItem>, 3> lists_;
};
COMPONENT(ItemsWindow)

void ItemsWindow::Show(ShowItems) {
  // One snapshot serves all three tabs; changing tabs does not fetch new counts.
  lists_ = state::ListItems();
  OnTab(state::ItemTab::Cafe);
}

// Rebuilds the rows of the chosen tab from nothing. The old ones are destroyed from the back until
// none is left, which relies on DestroyNow taking a child out of the list at once. The tab's value
// is also the index into lists_.
void ItemsWindow::OnTab(state::ItemTab tab) {
  constexpr size_t kRowsInView = 3;
  const auto chosen = static_cast<size_t>(tab);
  TabButton::Open(Tabs_, tab);
  while (!Grid_->object().children().empty()) Grid_->object().children().back()->DestroyNow();
  for (const state::ListedItem& item : lists_[chosen]) {
    const char* row = tab == state::ItemTab::Cafe ? "menu/CafeItemRow" : "menu/OtherItemRow";
    auto& element = *InstantiateAs<ItemRow>(row, &Grid_->object());
    element.Show(item);
    // Copies the item, so the handler does not depend on the loop's reference into lists_.
    element.did_use.Add(Guard(this, [this, item] { StartAlone(Use(item)); }));
  }
  Grid_->Reposition();
  Scroll_->Reset();
  // With 3 items the bar is off, with 4 it is on.
  ScrollBar_->SetActive(lists_[chosen].size() > kRowsInView);
  Empty_->SetActive(lists_[chosen].empty());
}

// The list stays open through the question, the check and the request, and closes only after
// success. A no, a refusal or a failed request ends the routine early with the buff untouched.
Routine ItemsWindow::Use(state::ListedItem item) {
  YesNoWindow& question = YesNoWindow::Create(
      kQuestion, fmt::format("{}を使用しますか？\n\n所持数　{}コ", item.name, item.count));
  if (!co_await SaysYes(question)) co_return;
  // Checked here and not when the row is built, because the answer depends on the situation at the
  // time of use.
  if (const state::UseItemError error = state::FindUseError(*item.usable);
      error != state::UseItemError::None) {
    TellWhy(error, item.name);
    co_return;
  }
  if (!co_await SendUse(*item.usable)) co_return;
  const CafeEffectable effect = EffectOf(item);
  const bool is_customer =
      effect == CafeEffectable::VipCustomerCall || effect == CafeEffectable::SpecialCustomerCall;
  // Comes after the request, since a failed one must not leave the state waiting for a message,
  // and before Close, so that the bonus does not show ahead of TellOfUse.
  if (!is_customer) Buff().state = state::User::Buff::State::WaitPopupClose;
  co_await Close();
  // Started on the scene because this window has closed by now, while the message and the effect
  // are still to come.
  SceneBase::Current()->Start(TellOfUse(item));
}

}  // namespace game
