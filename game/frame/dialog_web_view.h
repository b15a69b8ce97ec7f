#pragma once
// Windows with pages of the game's server: news, help, rules.

#include "engine/phone/web_page.h"
#include "game/net/net_manager.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// Shows a page until the player closes it, or until another dialog opens over it.
//
//   Dialog_WebView::OpenWebView(wire::RequestWebViewHelpView{help->_id}, Bind(this, &Shop::OnHelpRead));
class Dialog_WebView : public UIDialogBase<UIDialogView> {
 public:
  using DidClose = std::function<void()>;

  static void Describe(Description& d);

  template <typename Page>
  static Dialog_WebView& OpenWebView(Page page, DidClose didClose = {}) {
    return Open(kWindow, UrlOf(std::move(page)), true, std::move(didClose));
  }
  // A page from elsewhere, by its full address.
  static Dialog_WebView& OpenWebView(std::string url, DidClose didClose = {}) {
    return Open(kWindow, std::move(url), true, std::move(didClose));
  }
  // In the player's browser; where there is none, in this window.
  static Routine OpenOutside(std::string url);
  // One that stays when another dialog opens over it.
  template <typename Page>
  static Dialog_WebView& OpenWebViewBanner(Page page, DidClose didClose = {}) {
    return Open(kWindow, UrlOf(std::move(page)), false, std::move(didClose));
  }
  // What grows at a place to gather, in a window that looks like it.
  template <typename Page>
  static Dialog_WebView& OpenStageHelpWebView(Page page, DidClose didClose = {}) {
    return Open("Prefabs/StageSelect/StageInfo_WebView", UrlOf(std::move(page)), true, std::move(didClose));
  }

  // Pops the window out; then `didClose` runs.
  void OnClickClose();

 private:
  static constexpr std::string_view kWindow = "Common/Dialog_WebView";

  template <typename Page>
  static std::string UrlOf(Page page) {
    return NetManager::Inst().PageUrl(std::make_shared<Page>(std::move(page)));
  }
  static Dialog_WebView& Open(std::string_view layout, std::string url, bool gives_way, DidClose didClose);
  Routine GiveWay();

  Ref<WebPage> page_;
  DidClose DidClose_;
};

}  // namespace game
