#pragma once
// Windows with pages of the game's server: news, help, rules.

#include "engine/phone/web_page.h"
#include "game/net/net_manager.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// Shows a page until the player closes it, or until another dialog opens over it.
//
//   UIDialogWebView::OpenWebView(wire::RequestWebViewHelpView{help->_id}, Bind(this, &Shop::OnHelpRead));
class UIDialogWebView : public UIDialogBase<UIDialogView> {
 public:
  using DidClose = std::function<void()>;

  static void Describe(Description& d);

  template <typename Page>
  static UIDialogWebView& OpenWebView(Page page, DidClose did_close = {}) {
    return Open(kWindow, UrlOf(std::move(page)), true, std::move(did_close));
  }
  // A page from elsewhere, by its full address.
  static UIDialogWebView& OpenWebView(std::string url, DidClose did_close = {}) {
    return Open(kWindow, std::move(url), true, std::move(did_close));
  }
  // In the player's browser; where there is none, in this window.
  static Routine OpenOutside(std::string url);
  // One that stays when another dialog opens over it.
  template <typename Page>
  static UIDialogWebView& OpenWebViewBanner(Page page, DidClose did_close = {}) {
    return Open(kWindow, UrlOf(std::move(page)), false, std::move(did_close));
  }
  // What grows at a place to gather, in a window that looks like it.
  template <typename Page>
  static UIDialogWebView& OpenStageHelpWebView(Page page, DidClose did_close = {}) {
    return Open("frame/StageHelpWebView", UrlOf(std::move(page)), true, std::move(did_close));
  }

  // Pops the window out; then `did_close` runs.
  void OnClickClose();

 private:
  static constexpr std::string_view kWindow = "frame/DialogWebView";

  template <typename Page>
  static std::string UrlOf(Page page) {
    return NetManager::Inst().PageUrl(std::make_shared<Page>(std::move(page)));
  }
  static UIDialogWebView& Open(std::string_view layout, std::string url, bool gives_way, DidClose did_close);
  Routine GiveWay();

  Ref<WebPage> page_;
  DidClose did_close_;
};

}  // namespace game
