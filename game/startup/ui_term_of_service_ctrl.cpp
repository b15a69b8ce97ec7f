/*
 * Runs the terms window: Open stores the callback before Init, the terms button opens the page
 * outside, and the agree button asks the server. The window closes from the reply, not from the
 * press, and Close is then handed the stored callback.
 */
#include "game/startup/ui_term_of_service_ctrl.h"

#include "engine/ui/layouts.h"
#include "game/api/account_api.h"
#include "game/frame/dialog_web_view.h"
#include "state/reply/web_url_define.h"

namespace game {

COMPONENT(UITermOfServiceCtrl)

void UITermOfServiceCtrl::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&UITermOfServiceCtrl::OnToSClick, &UITermOfServiceCtrl::OnAgreeClick>();
}

void UITermOfServiceCtrl::Open(std::function<void()> didAgree) {
  auto& window = *InstantiateAs<UITermOfServiceCtrl>("Title/UI_TermOfService");
  window.didAgree_ = std::move(didAgree);
  window.Init();
  window.SetOverlay();
}

void UITermOfServiceCtrl::OnToSClick() {
  Start(Dialog_WebView::OpenOutside(WebURLDefine::TERMS_SERVICE_URL()));
}

void UITermOfServiceCtrl::OnAgreeClick() {
  UserPolicyApi::PolicyRead(Guard(this, [this] { Close(didAgree_); }));
}

}  // namespace game
