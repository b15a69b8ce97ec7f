#include "game/frame/ui_dialog_web_view.h"

#include "engine/object/world.h"
#include "engine/phone/other_programs.h"
#include "engine/routine/worker.h"
#include "engine/ui/layouts.h"
#include "game/frame/web_view_banner_controller.h"

namespace game {

COMPONENT(UIDialogWebView)
void UIDialogWebView::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Field("Page", &UIDialogWebView::page_);
  d.Handlers<&UIDialogWebView::OnClickClose>();
}

UIDialogWebView& UIDialogWebView::Open(std::string_view layout, std::string url, bool gives_way,
                                       DidClose did_close) {
  WebViewBannerController::CloseBannerStatic();
  UIDialogWebView& dialog = *InstantiateAs<UIDialogWebView>(layout);
  dialog.did_close_ = std::move(did_close);
  dialog.page_->Load(std::move(url));
  dialog.SetOverlay();
  dialog.Init();
  if (gives_way) dialog.Start(dialog.GiveWay());
  return dialog;
}

Routine UIDialogWebView::OpenOutside(std::string url) {
  if (!co_await OpenLink(url)) OpenWebView(url);
}

Routine UIDialogWebView::GiveWay() {
  const auto count_dialogs = [] { return World::Inst().FindComponents<UIDialogViewBase>().size(); };
  for (size_t before = count_dialogs();;) {
    co_await Seconds(0.5f);
    const size_t now = count_dialogs();
    if (now > before) break;
    before = now;
  }
  OnClickClose();
}

void UIDialogWebView::OnClickClose() {
  StopRoutines();
  Close(std::move(did_close_));
}

}  // namespace game
