#pragma once
// Windows with pages of the game's server: news, help, rules.

#include "engine/phone/web_page.h"
#include "game/net/net_manager.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// Shows a page until the player closes it, or until another dialog opens over it. Can be awaited until then.
//
//   co_await UIDialogWebView::OpenWebView(wire::RequestWebViewHelpView{help->_id});
class UIDialogWebView : public UIDialogBase<UIDialogView> {
 public:
  template <typename Page>
  static Outcome OpenWebView(Page page) {
    return OpenWebView(UrlOf(std::move(page)));
  }
  // A page of another server, by its full address.
  static Outcome OpenWebView(std::string url);
  // Opens a page in the player's browser or, if there is none, in this window.
  static Routine OpenOutside(std::string url);
  // A page that stays open when another dialog opens over it.
  template <typename Page>
  static Outcome OpenWebViewBanner(Page page) {
    return Open(kWindow, UrlOf(std::move(page))).Closed();
  }
  // The help for a stage of the puzzle, in a window in its style.
  template <typename Page>
  static Outcome OpenStageHelpWebView(Page page) {
    return OpenAndGiveWay("frame/StageHelpWebView", UrlOf(std::move(page)));
  }

  HANDLER(OnClickClose);

 private:
  static constexpr std::string_view kWindow = "frame/DialogWebView";

  template <typename Page>
  static std::string UrlOf(Page page) {
    return NetManager::Inst().PageUrl(std::make_shared<Page>(std::move(page)));
  }
  static UIDialogWebView& Open(std::string_view layout, std::string url);
  static Outcome OpenAndGiveWay(std::string_view layout, std::string url);
  Routine GiveWay();
  Outcome Closed();

  FIELDS(Ref<WebPage>, Page_);
  std::function<void(bool)> tell_;  // called when it is closed
};

}  // namespace game
