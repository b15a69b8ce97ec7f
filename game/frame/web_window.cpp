/*
 * Shows a web page in a window and lets the caller wait until it has closed. OpenAndGiveWay also
 * starts GiveWay, which polls for new windows and ends in OnClose. OnClose answers the waiting
 * caller through tell_.
 */
#include "game/frame/web_window.h"

#include "engine/object/world.h"
#include "engine/phone/other_programs.h"
#include "engine/ui/layouts.h"
#include "game/frame/news_tab.h"

namespace game {

COMPONENT(WebWindow)

WebWindow& WebWindow::Open(std::string_view layout, std::string url) {
  NewsTab::PutAway();
  WebWindow& window = *InstantiateAs<WebWindow>(layout);
  window.Page_->Load(std::move(url));
  window.SetOverlay();
  window.Init();
  return window;
}

Outcome WebWindow::OpenAndGiveWay(std::string_view layout, std::string url) {
  WebWindow& window = Open(layout, std::move(url));
  window.Start(window.GiveWay());
  return window.Closed();
}

Outcome WebWindow::OpenPage(std::string url) {
  return OpenAndGiveWay(kWindow, std::move(url));
}

Outcome WebWindow::Closed() {
  return Called<bool>([this](auto tell) { tell_ = tell; });
}

Routine WebWindow::OpenOutside(std::string url) {
  if (!co_await OpenLink(url)) OpenPage(url);
}

Routine WebWindow::GiveWay() {
  const auto count_windows = [] { return TheWorld().FindComponents<WindowPanel>().size(); };
  for (size_t before = count_windows();;) {
    co_await Seconds(0.5f);
    const size_t now = count_windows();
    if (now > before) break;
    // Follows the count downwards too: after 3 windows become 2, a rise back to 3 counts as a new
    // one.
    before = now;
  }
  OnClose();
}

void WebWindow::OnClose() {
  // Ends the polling, so that GiveWay cannot call OnClose again during the closing.
  StopRoutines();
  Start([this]() -> Routine {
    co_await Close();
    tell_(true);
  });
}

}  // namespace game
