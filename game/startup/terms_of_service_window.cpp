/*
 * Reports the player's consent to the server and closes the window only when that succeeds; after
 * a failure it stays open, and the player can tap again.
 */
#include "game/api/account_api.h"
#include "game/frame/web_window.h"
#include "game/startup/screens.h"
#include "state/reply/web_pages.h"

namespace game {

class TermsOfServiceWindow : public WindowFor<ShowTermsOfService> {
 public:
  void Show(ShowTermsOfService) override {}

  // Opens the page with the terms.
  HANDLER(OnTerms) { Start(WebWindow::OpenOutside(state::WebPages::Terms())); }
  HANDLER(OnAgree) { Start(Agree()); }

 private:
  Routine Agree() {
    if (co_await UserPolicyApi::PolicyRead()) Close();
  }
};
COMPONENT(TermsOfServiceWindow)

}  // namespace game
