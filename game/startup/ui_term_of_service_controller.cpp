/*
 * Closes the terms window only when PolicyRead comes back true. On false it stays open, so the
 * player can press agree again; opening the page of terms has no bearing on that wait.
 */
#include "game/api/account_api.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/startup/screens.h"
#include "state/reply/web_url_define.h"

namespace game {

class UITermOfServiceController : public WindowFor<ShowTermsOfService> {
 public:
  void Show(ShowTermsOfService) override {}

  // Opens the page with the terms.
  HANDLER(OnTermsClick) { Start(UIDialogWebView::OpenOutside(state::WebUrlDefine::TermsServiceUrl())); }
  HANDLER(OnAgreeClick) { Start(Agree()); }

 private:
  Routine Agree() {
    if (co_await UserPolicyApi::PolicyRead()) Close();
  }
};
COMPONENT(UITermOfServiceController)

}  // namespace game
