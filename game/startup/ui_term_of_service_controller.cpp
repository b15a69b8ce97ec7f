#include "game/startup/ui_term_of_service_controller.h"

#include "engine/ui/layouts.h"
#include "game/api/account_api.h"
#include "game/frame/ui_dialog_web_view.h"
#include "state/reply/web_url_define.h"

namespace game {

COMPONENT(UITermOfServiceController)

void UITermOfServiceController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&UITermOfServiceController::OnTermsClick, &UITermOfServiceController::OnAgreeClick>();
}

void UITermOfServiceController::Open(std::function<void()> did_agree) {
  auto& window = *InstantiateAs<UITermOfServiceController>("startup/TermOfService");
  window.did_agree_ = std::move(did_agree);
  window.Init();
  window.SetOverlay();
}

void UITermOfServiceController::OnTermsClick() {
  Start(UIDialogWebView::OpenOutside(WebUrlDefine::TermsServiceUrl()));
}

void UITermOfServiceController::OnAgreeClick() {
  UserPolicyApi::PolicyRead(Guard(this, [this] { Close(did_agree_); }));
}

}  // namespace game
