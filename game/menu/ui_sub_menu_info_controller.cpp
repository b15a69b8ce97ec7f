/*
 * Shows the menu of the information button and sends each tap on to a window, a web page or a
 * program outside the game. Most handlers give their target to CloseThen, which runs it once the
 * menu has gone and heeds only the first call. The recipes and the food open before the menu
 * closes and carry a callback that makes the menu anew on the way back. The notices open without
 * closing it at all.
 */
#include "game/menu/ui_sub_menu_info_controller.h"

#include "engine/object/world.h"
#include "engine/phone/other_programs.h"
#include "game/api/account_api.h"
#include "game/cooking/screens.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/menu/credit_controller.h"
#include "game/menu/gem_info_controller.h"
#include "game/menu/item_list_controller.h"
#include "game/menu/option_controller.h"
#include "game/menu/player_info_controller.h"
#include "game/startup/screens.h"
#include "state/player/support_mail.h"
#include "state/reply/web_url_define.h"
#include "wire/api/pages.h"

namespace game {

void UISubMenuInfoController::Describe(Description& d) {
  using Menu = UISubMenuInfoController;
  UISubMenuBase::Describe(d);
  d.Fields<&Menu::OnlyInCafe_>();
  d.Handlers<&Menu::OnRecipe, &Menu::OnFood, &Menu::OnFoodStock, &Menu::OnItemList, &Menu::OnPlayerInfo,
             &Menu::OnOption, &Menu::OnGemInfo, &Menu::OnCredit, &Menu::OnTransferSetting, &Menu::OnNotice,
             &Menu::OnHelp, &Menu::OnOfficialSite, &Menu::OnTwitterOfficial, &Menu::OnCommunity,
             &Menu::OnOriginSite, &Menu::OpenMailer>();
}
COMPONENT(UISubMenuInfoController)

void UISubMenuInfoController::Open(UIMainMenuModel::Button current, FooterLight light) {
  auto& menu = Make<UISubMenuInfoController>("menu/SubMenuInfo", std::move(light));
  // In the café nothing is grey. Elsewhere the buttons of OnlyInCafe_ are switched off, and since
  // each Open makes a new menu, nothing has to switch them on again.
  if (current == UIMainMenuModel::Button::Cafe) return;
  for (const Ref<Button>& button : menu.OnlyInCafe_) button->SetEnabled(false);
}

// --- the café ---

template <typename What>
void UISubMenuInfoController::OpenInCafe(What page) {
  // The game:: is needed because the class's own Open hides the free function. The light is
  // copied, as this menu is gone by the time the player comes back and the new one has to keep the
  // footer's button lit.
  game::Open(page).did_go_back = [light = light_] { Open(UIMainMenuModel::Button::Cafe, light); };
  CloseThen({});
}

void UISubMenuInfoController::OnRecipe() {
  OpenInCafe(ShowRecipes{});
}

void UISubMenuInfoController::OnFood() {
  OpenInCafe(ShowAllFood{});
}

void UISubMenuInfoController::OnFoodStock() {
  // Unlike the recipes and the food, the stock opens after the menu has gone and gets no way back
  // to it.
  CloseThen([] { game::Open(ShowStock{}); });
}

// --- the player's own ---

void UISubMenuInfoController::OnItemList() {
  CloseThen(ItemListController::Create);
}

void UISubMenuInfoController::OnPlayerInfo() {
  CloseThen(PlayerInfoController::Create);
}

void UISubMenuInfoController::OnOption() {
  CloseThen(OptionController::Create);
}

void UISubMenuInfoController::OnGemInfo() {
  CloseThen(GemInfoController::Create);
}

void UISubMenuInfoController::OnCredit() {
  CloseThen(CreditController::Create);
}

void UISubMenuInfoController::OnTransferSetting() {
  // If no code comes back, no window opens and the outcome is false.
  CloseThen([]() -> api::Outcome {
    const auto code = co_await BackupApi::Get();
    if (code) game::Open(ShowTransferCode{*code});
    co_return code.has_value();
  });
}

// --- pages ---

void UISubMenuInfoController::OnNotice() {
  UIDialogWebView::OpenWebView(wire::RequestWebViewTopIndex{});
}

void UISubMenuInfoController::OnHelp() {
  CloseThen([] { UIDialogWebView::OpenWebView(wire::RequestWebViewHelpIndex{}); });
}

// --- outside the game ---

void UISubMenuInfoController::CloseAndOpen(std::string address) {
  // The lambda owns the address, because it is used only after the menu has gone, when the
  // caller's string no longer exists.
  CloseThen([address = std::move(address)] { engine::OpenLink(address); });
}

void UISubMenuInfoController::OnOfficialSite() {
  CloseAndOpen(state::WebUrlDefine::OfficialPageUrl());
}
void UISubMenuInfoController::OnTwitterOfficial() {
  CloseAndOpen(state::WebUrlDefine::TwitterOfficialUrl());
}
void UISubMenuInfoController::OnCommunity() {
  CloseAndOpen(state::WebUrlDefine::CommunityUrl());
}
void UISubMenuInfoController::OnOriginSite() {
  CloseAndOpen(state::WebUrlDefine::OriginPageUrl());
}
void UISubMenuInfoController::OpenMailer() {
  CloseAndOpen(state::SupportMail());
}

}  // namespace game
