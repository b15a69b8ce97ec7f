/*
 * Opens a web page in a dialog and reports its end to whoever awaits it. Closed stores the
 * callback, and OnClickClose calls it when the dialog has closed. GiveWay takes that same path
 * when another dialog appears.
 */
#include "game/frame/ui_dialog_web_view.h"

#include "engine/object/world.h"
#include "engine/phone/other_programs.h"
#include "engine/ui/layouts.h"
#include "game/frame/web_view_banner_controller.h"

namespace game {

COMPONENT(UIDialogWebView)

UIDialogWebView& UIDialogWebView::Open(std::string_view layout, std::string url) {
  WebViewBannerController::CloseBannerStatic();
  UIDialogWebView& dialog = *InstantiateAs<UIDialogWebView>(layout);
  dialog.Page_->Load(std::move(url));
  dialog.SetOverlay();
  dialog.Init();
  return dialog;
}

Outcome UIDialogWebView::OpenAndGiveWay(std::string_view layout, std::string url) {
  UIDialogWebView& dialog = Open(layout, std::move(url));
  dialog.Start(dialog.GiveWay());
  return dialog.Closed();
}

Outcome UIDialogWebView::OpenWebView(std::string url) {
  return OpenAndGiveWay(kWindow, std::move(url));
}

Outcome UIDialogWebView::Closed() {
  return Called<bool>([this](auto tell) { tell_ = tell; });
}

Routine UIDialogWebView::OpenOutside(std::string url) {
  // The window isn't awaited here, so this routine ends while the page may still be open.
  if (!co_await OpenLink(url)) OpenWebView(url);
}

Routine UIDialogWebView::GiveWay() {
  const auto count_dialogs = [] { return World::Inst().FindComponents<UIDialogViewBase>().size(); };
  for (size_t before = count_dialogs();;) {
    co_await Seconds(0.5f);
    const size_t now = count_dialogs();
    if (now > before) break;
    // The count to compare with may also fall: if dialogs go from 2 to 1 and then back to 2, the
    // new one is noticed.
    before = now;
  }
  OnClickClose();
}

void UIDialogWebView::OnClickClose() {
  // Ends GiveWay, so that it can't close the dialog a second time. GiveWay makes this call as its
  // last step, since it is stopped as well.
  StopRoutines();
  Start([this]() -> Routine {
    co_await Close();
    tell_(true);
  });
}

}  // namespace game
