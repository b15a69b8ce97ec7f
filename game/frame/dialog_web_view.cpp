/*
 * Opens web pages in a window, or outside the game with this window as the fallback. Open loads
 * the page and, if the window is to give way, starts a routine that watches for new dialogs. Both
 * that routine and the player close it through OnClickClose.
 */
#include "game/frame/dialog_web_view.h"

#include "engine/object/world.h"
#include "engine/phone/other_programs.h"
#include "engine/routine/worker.h"
#include "engine/ui/layouts.h"
#include "game/frame/webview_banner_controller.h"
#include "game/uikit/input_manager.h"

namespace game {

COMPONENT(Dialog_WebView)
void Dialog_WebView::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Field("Page", &Dialog_WebView::page_);
  d.Handlers<&Dialog_WebView::OnClickClose>();
}

Dialog_WebView& Dialog_WebView::Open(std::string_view layout, std::string url, bool gives_way,
                                     DidClose didClose) {
  WebviewBannerController::CloseBannerStatic();
  Dialog_WebView& dialog = *InstantiateAs<Dialog_WebView>(layout);
  dialog.DidClose_ = std::move(didClose);
  dialog.page_->Load(std::move(url));
  dialog.SetOverlay();
  dialog.Init();
  if (gives_way) dialog.Start(dialog.GiveWay());
  return dialog;
}

Routine Dialog_WebView::OpenOutside(std::string url) {
  // The link is opened on a worker; only if that returns false does the page open here.
  if (!co_await OnWorker([url] { return OpenLink(url); })) OpenWebView(url);
}

Routine Dialog_WebView::GiveWay() {
  const auto count_dialogs = [] { return World::Inst().FindComponents<UIDialogViewBase>().size(); };
  for (size_t before = count_dialogs();;) {
    co_await Seconds(0.5f);
    const size_t now = count_dialogs();
    if (now > before) break;
    // Compares with the last count, not the first: if 3 dialogs drop to 2 and later rise to 3,
    // that rise closes this window.
    before = now;
  }
  OnClickClose();
}

void Dialog_WebView::OnClickClose() {
  // Ends the watching routine, so it can't close the window a second time.
  StopRoutines();
  InputManager::Inst().SetButtonExInvalidByWebViewWait(false);
  Close(std::move(DidClose_));
}

}  // namespace game
