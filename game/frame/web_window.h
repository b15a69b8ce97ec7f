#pragma once
// Windows with pages of the game's server: news, help, rules.

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "engine/phone/web_page.h"
#include "game/net/server_line.h"
#include "game/uikit/windows/window_with_message.h"

namespace game {

// Shows a page until the player closes it, or until another window opens over it. Can be awaited until then.
//
//   co_await WebWindow::OpenPage(wire::RequestWebViewHelpView{help->_id});
class WebWindow : public WindowBase<WindowPanel> {
 public:
  template <typename Page>
  static Outcome OpenPage(Page page) {
    return OpenPage(UrlOf(std::move(page)));
  }
  // A page of another server, by its full address.
  static Outcome OpenPage(std::string url);
  // Opens a page in the player's browser or, if there is none, in this window.
  static Routine OpenOutside(std::string url);
  // A page that stays open when another window opens over it.
  template <typename Page>
  static Outcome OpenWebViewBanner(Page page) {
    return Open(kWindow, UrlOf(std::move(page))).Closed();
  }
  // The help for a stage of the puzzle, in a window in its style.
  template <typename Page>
  static Outcome OpenStagePage(Page page) {
    return OpenAndGiveWay("frame/StageWebWindow", UrlOf(std::move(page)));
  }

  void OnClose() override;

 private:
  static constexpr std::string_view kWindow = "frame/WebWindow";

  template <typename Page>
  static std::string UrlOf(Page page) {
    return TheServerLine().PageUrl(std::make_shared<Page>(std::move(page)));
  }
  static WebWindow& Open(std::string_view layout, std::string url);
  static Outcome OpenAndGiveWay(std::string_view layout, std::string url);
  Routine GiveWay();
  Outcome Closed();

  FIELDS(Ref<WebPage>, Page_);
  std::function<void(bool)> tell_;  // called when it is closed
};

}  // namespace game
