// The menu of the information button.

#include <string>
#include <utility>
#include <vector>

#include "engine/phone/other_programs.h"
#include "game/api/account_api.h"
#include "game/cooking/screens.h"
#include "game/frame/web_window.h"
#include "game/menu/menu_base.h"
#include "game/startup/screens.h"
#include "state/player/support_mail.h"
#include "state/reply/web_pages.h"
#include "wire/api/pages.h"

namespace game {

// The café, the player, help, and pages outside the game.
class InfoMenu : public MenuFor<ShowInfoMenu> {
 public:
  // In the café the buttons stay as the layout made them. Elsewhere those in OnlyInCafe_ are
  // disabled, and nothing here enables them again.
  void Show(ShowInfoMenu what) override {
    if (what.is_in_cafe) return;
    for (const Ref<Button>& button : OnlyInCafe_) button->SetEnabled(false);
  }

  // --- the café ---
  HANDLER(OnRecipe) { OpenInCafe(ShowRecipes{}); }
  HANDLER(OnFood) { OpenInCafe(ShowAllFood{}); }
  HANDLER(OnFoodStock) { LeadTo(ShowStock{}); }

  // --- the player ---
  HANDLER(OnItemList) { LeadTo(ShowItems{}); }
  HANDLER(OnPlayerInfo) { CloseThen(OpenProfile); }
  HANDLER(OnOption) { LeadTo(ShowOptions{}); }
  HANDLER(OnGemInfo) { LeadTo(ShowGems{}); }
  HANDLER(OnCredit) { LeadTo(ShowCredits{}); }
  HANDLER(OnTransferSetting);

  // --- pages ---
  HANDLER(OnNotice) { WebWindow::OpenPage(wire::RequestWebViewTopIndex{}); }
  // Closes the menu first, whereas the notice page is opened without closing it.
  HANDLER(OnHelp) {
    CloseThen([] { WebWindow::OpenPage(wire::RequestWebViewHelpIndex{}); });
  }

  // --- outside the game ---
  HANDLER(OnOfficialSite) { LeadOutTo(state::WebPages::Official()); }
  HANDLER(OnTwitterOfficial) { LeadOutTo(state::WebPages::Account()); }
  HANDLER(OnCommunity) { LeadOutTo(state::WebPages::Community()); }
  HANDLER(OnOriginSite) { LeadOutTo(state::WebPages::Publisher()); }
  HANDLER(OnMail) { LeadOutTo(state::SupportMail()); }

 private:
  // Opens a page in the café's window. Going back from there opens this menu again.
  template <typename What>
  void OpenInCafe(What page) {
    // The light is copied into the handler because this menu has been closed by the time the
    // player goes back. The handler is attached before the closing begins, and the empty argument
    // to CloseThen leaves nothing to run afterwards.
    Open(page).did_go_back = [light = light_] { Open(ShowInfoMenu{light}); };
    CloseThen({});
  }
  void LeadOutTo(std::string address) {
    // The address moves into the callback, which has to outlive this call.
    CloseThen([address = std::move(address)] { OpenLink(address); });
  }

  FIELDS(std::vector<Ref<Button>>, OnlyInCafe_);
};
COMPONENT(InfoMenu)

void InfoMenu::OnTransferSetting() {
  // The lambda is a coroutine without captures, so it needs nothing from the menu while it waits
  // for the code. If no code comes, it opens no window and reports false.
  CloseThen([]() -> api::Outcome {
    const auto code = co_await BackupApi::Get();
    if (code) Open(ShowTransferCode{*code});
    co_return code.has_value();
  });
}

}  // namespace game
