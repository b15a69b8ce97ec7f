/*
 * Shows the player's items on tabs and lets a café item be used. Create takes the lists once, and
 * SelectTab builds the rows of one tab from them. A row's button starts Use, which asks, looks for
 * a reason against it, sends the request that fits the item's effect and closes the window. The
 * rest runs on the scene: TellOfUse shows the message and then releases the café's bonus. Use and
 * TellOfUse work together through the state in the player's Buff.
 */
#include "game/menu/item_list_controller.h"

#include <fmt/format.h>

#include "game/api/customer_api.h"
#include "game/api/event_api.h"
#include "game/api/uptension_api.h"
#include "game/api/user_api.h"
#include "game/cafe_map/uptension_effect.h"
#include "game/frame/help_page.h"
#include "game/frame/scene_base.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/tables/localize_text.h"
#include "wire/result_codes.h"

namespace game {
namespace {

using wire::ResponseCodeDefine::ResponseCode;
using wire::SymbolDefine::CafeEffectable;

constexpr std::string_view kMessage = "menu/ItemDialogYes";
constexpr std::string_view kQuestion = "menu/ItemDialogYesNo";

state::UserInfo::Buff& Buff() {
  // A reference into the player's status, so an assignment through it changes the status itself.
  return state::GameDataInfo::Inst().user->user_status.buff;
}

CafeEffectable EffectOf(const state::ListedItem& item) {
  // Needs an item whose usable is set; the rows show their button only for such items.
  return CafeEffectable{item.usable->_cafe_effectable_type};
}

void TellWhy(state::UseItemError error, const std::string& name) {
  // Some refusals have a matching response code, and their text is looked up by that code.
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
        return "お手伝いの回数が、まだのこっています。\n使いきってから、どうぞ。";
      case state::UseItemError::None:
        return "";
    }
    return "";
  };
  UIDialogYes::Create(kMessage, text());
}

api::Outcome SendUse(const wire::ItemCafe& item) {
  switch (CafeEffectable{item._cafe_effectable_type}) {
    case CafeEffectable::EventPoints:
      return EventApi::StartByItem(item._id);
    case CafeEffectable::VipCustomerCall:
      return CustomerApi::CallByItem(state::CafeDefine::CustomerType::Vip, item._id);
    case CafeEffectable::SpecialCustomerCall:
      return CustomerApi::CallByItem(state::CafeDefine::CustomerType::Special, item._id);
    case CafeEffectable::Uptension:
      return UptensionApi::StartByItem(item._id);
    case CafeEffectable::RecoverHelpCount:
      return UserApi::RecoveryHelpCount(item._id);
    default:
      // An effect without a request here answers false at once, so Use stops and the list stays
      // open.
      return engine::Called<bool>([](auto answer) { answer(false); });
  }
}

// The café shows what works there only when the player has read this and seen the cheer.
Routine TellOfUse(state::ListedItem item) {
  co_await Closed(UIDialogYes::Create(kMessage, item.name + "をつかいました。"));
  if (EffectOf(item) == CafeEffectable::Uptension) co_await PlayUptensionEffect();
  state::UserInfo::Buff::State& state = Buff().state;
  // Moves on only from WaitPopupClose, the state that Use sets. If something else has changed the
  // state during the waits, that change is kept.
  if (state == state::UserInfo::Buff::State::WaitPopupClose) state = state::UserInfo::Buff::State::WaitAppear;
}

}  // namespace

void ItemListController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&ItemListController::Grid_, &ItemListController::Scroll_, &ItemListController::ScrollBar_,
           &ItemListController::Empty_, &ItemListController::Tabs_>();
  d.Handlers<&ItemListController::OnTab, &ItemListController::OnClickHelp,
             &ItemListController::OnClickClose>();
}
COMPONENT(ItemListController)

void ItemListController::Create() {
  auto& window = *InstantiateAs<ItemListController>("menu/ItemList");
  // SelectTab reads lists_, so they have to be filled first.
  window.lists_ = state::ListItems();
  window.SelectTab(state::ItemTab::Cafe);
  window.Init();
  window.SetOverlay();
}

void ItemListController::OnClickHelp() {
  OpenHelp(wire::SymbolDefine::HelpCategory::IsItem);
}

void ItemListController::SelectTab(state::ItemTab tab) {
  constexpr size_t kRowsInView = 3;
  // The tab's value is the index into lists_, so the values of ItemTab must match the order of the
  // three lists.
  const auto chosen = static_cast<size_t>(tab);
  TabButton::Open(Tabs_, tab);
  while (!Grid_->object().children().empty()) Grid_->object().children().back()->DestroyNow();
  for (const state::ListedItem& item : lists_[chosen]) {
    const char* row = tab == state::ItemTab::Cafe ? "menu/ItemListElementCafe" : "menu/ItemListElementOther";
    InstantiateAs<ItemListElement>(row, &Grid_->object())->Show(item, Guard(this, [this, item] {
                                                                  // While one use is still asking or sending, a press
                                                                  // on this or another row does nothing.
                                                                  if (!use_.IsRunning())
                                                                    use_ = Start(Use(item));
                                                                }));
  }
  Grid_->Reposition();
  Scroll_->Reset();
  // Three rows leave the bar hidden; a fourth brings it up.
  ScrollBar_->SetActive(lists_[chosen].size() > kRowsInView);
  Empty_->SetActive(lists_[chosen].empty());
}

Routine ItemListController::Use(state::ListedItem item) {
  UIDialogYesNo& question = UIDialogYesNo::Create(
      kQuestion, fmt::format("{}をつかいますか？\n\nもっている数：{}コ", item.name, item.count));
  if (!co_await Answer(question.SetCheckBox(false, false))) co_return;
  // Looked up after the yes, so it judges the situation at that moment and not when the list was
  // opened.
  if (const state::UseItemError error = state::FindUseError(*item.usable);
      error != state::UseItemError::None) {
    TellWhy(error, item.name);
    co_return;
  }
  if (!co_await SendUse(*item.usable)) co_return;
  const CafeEffectable effect = EffectOf(item);
  const bool is_customer =
      effect == CafeEffectable::VipCustomerCall || effect == CafeEffectable::SpecialCustomerCall;
  // Set before the window closes, so that the bonus is held back until TellOfUse releases it.
  // Customer calls leave the state as it is.
  if (!is_customer) Buff().state = state::UserInfo::Buff::State::WaitPopupClose;
  // The item is captured by value and the scene runs the rest, as neither may depend on the
  // closing window.
  Close([item] { SceneBase::Current()->Start(TellOfUse(item)); });
}

}  // namespace game
