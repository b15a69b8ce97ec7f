#include "game/frame/transmission_windows.h"

#include <functional>
#include <string>
#include <utility>

#include "engine/draw/panel.h"
#include "game/frame/cup_overlay.h"
#include "game/uikit/windows/answers.h"

namespace game {
namespace {

using CupWords = CupOverlay::CupWords;

// Shows at most one overlay of a kind.
std::function<void(bool)> Overlay(CupWords type) {
  return [type, overlay = Ref<CupOverlay>()](bool on) mutable {
    if (on && !overlay) {
      overlay = CupOverlay::Create(type);
      if (type == CupWords::Load) overlay->object().KeepAcrossScenes();
    }
    if (!on && overlay) std::exchange(overlay, nullptr)->Dispose();
  };
}

// All requests wait for the answer, so nothing that opens later may cover the window.
template <typename Window>
void KeepInFront(Window& window) {
  window.object().KeepAcrossScenes();
  PartOf<Panel>(window.object()).SetLayer(Layer::TopLayer);  // a curtain may wait for the answer, too
  window.Start([&window]() -> Routine {
    for (;; co_await NextFrame()) window.SetOverlay();
  });
}

Outcome AskPlayer(std::string question) {
  YesNoWindow& window = YesNoWindow::OpenAboveTutorial(question).SetError();
  KeepInFront(window);
  return SaysYes(window);
}

Outcome Tell(std::string message) {
  OkWindow& window = OkWindow::Open(message);
  KeepInFront(window);
  return Closed(window);
}

}  // namespace

void ShowTransmissions(ServerLine::Surroundings& surroundings) {
  surroundings.show_request_cup = Overlay(CupWords::Connect);
  surroundings.show_scene_cup = Overlay(CupWords::Load);
  surroundings.ask = AskPlayer;
  surroundings.tell = Tell;
}

}  // namespace game
