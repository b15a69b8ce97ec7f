#include "game/frame/transmission_windows.h"

#include "game/frame/ui_semi_loading.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/dialogs/ui_dialog_yes_no.h"

namespace game {
namespace {

using LoadType = UISemiLoadingController::LoadType;

// Keeps one overlay of a kind, or none.
std::function<void(bool)> Overlay(LoadType type) {
  return [type, overlay = Ref<UISemiLoadingController>()](bool on) mutable {
    if (on && !overlay) {
      overlay = UISemiLoadingController::Create(type);
      if (type == LoadType::Load) overlay->object().KeepAcrossScenes();
    }
    if (!on && overlay) std::exchange(overlay, nullptr)->Dispose();
  };
}

// All requests wait for the answer, so whatever opens later, such as a loading screen, may not hide it.
template <typename Dialog>
void KeepInFront(Dialog& dialog) {
  dialog.object().KeepAcrossScenes();
  dialog.Start([](Dialog& dialog) -> Routine {
    for (;; co_await NextFrame()) dialog.SetOverlay();
  }(dialog));
}

void AskPlayer(const std::string& question, std::function<void(bool)> answer) {
  UIDialogYesNo& dialog = UIDialogYesNo::Open(question, true).SetError();
  KeepInFront(dialog);
  const auto close_with = [&dialog, answer](bool yes) {
    return [dialog = Ref(dialog), answer, yes] {
      if (dialog) dialog->Close([answer, yes] { answer(yes); });
    };
  };
  dialog.on_yes = close_with(true);
  dialog.on_no = close_with(false);
}

void Tell(const std::string& message, std::function<void()> closed) {
  UIDialogYes& dialog = UIDialogYes::Open(message);
  KeepInFront(dialog);
  dialog.on_yes = [dialog = Ref(dialog), closed] {
    if (dialog) dialog->Close(closed);
  };
}

}  // namespace

void ShowTransmissions(NetManager::Surroundings& surroundings) {
  surroundings.show_connecting = Overlay(LoadType::Connect);
  surroundings.show_loading = Overlay(LoadType::Load);
  surroundings.ask = AskPlayer;
  surroundings.tell = Tell;
}

}  // namespace game
