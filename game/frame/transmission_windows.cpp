#include "game/frame/transmission_windows.h"

#include "game/frame/ui_semi_loading.h"
#include "game/uikit/dialogs/answers.h"

namespace game {
namespace {

using LoadType = UISemiLoadingController::LoadType;

// Shows at most one overlay of a kind.
std::function<void(bool)> Overlay(LoadType type) {
  return [type, overlay = Ref<UISemiLoadingController>()](bool on) mutable {
    if (on && !overlay) {
      overlay = UISemiLoadingController::Create(type);
      if (type == LoadType::Load) overlay->object().KeepAcrossScenes();
    }
    if (!on && overlay) std::exchange(overlay, nullptr)->Dispose();
  };
}

// All requests wait for the answer, so nothing that opens later may cover the dialog.
template <typename Dialog>
void KeepInFront(Dialog& dialog) {
  dialog.object().KeepAcrossScenes();
  dialog.Start([](Dialog& dialog) -> Routine {
    for (;; co_await NextFrame()) dialog.SetOverlay();
  }(dialog));
}

Outcome AskPlayer(std::string question) {
  UIDialogYesNo& dialog = UIDialogYesNo::OpenAboveTutorial(question).SetError();
  KeepInFront(dialog);
  return SaysYes(dialog);
}

Outcome Tell(std::string message) {
  UIDialogYes& dialog = UIDialogYes::Open(message);
  KeepInFront(dialog);
  return Closed(dialog);
}

}  // namespace

void ShowTransmissions(NetManager::Surroundings& surroundings) {
  surroundings.show_connecting = Overlay(LoadType::Connect);
  surroundings.show_loading = Overlay(LoadType::Load);
  surroundings.ask = AskPlayer;
  surroundings.tell = Tell;
}

}  // namespace game
