#include "game/uikit/dialogs/answers.h"

#include "state/player/local_data.h"

namespace game {

Outcome Closed(UIDialogYes& message) {
  return Called<bool>([&message](auto closed) {
    message.on_yes = [dialog = Ref(message), closed] { dialog->Close([closed] { closed(true); }); };
  });
}

WaitFor Closed(Ref<Component> window) {
  return Until([window] { return !window; });
}

Outcome Answer(UIDialogYesNo& question) {
  return Called<bool>([&question](auto answer) {
    const auto close_with = [dialog = Ref(question), answer](bool yes) {
      return [=] { dialog->Close([=] { answer(yes); }); };
    };
    question.on_yes = close_with(true);
    question.on_no = close_with(false);
  });
}

namespace {

// Remembers a ticked box before the dialog does what Yes does.
template <typename Dialog>
void KeepTick(state::CafeDefine::DialogSkipView id, Dialog& dialog) {
  dialog.on_yes = [id, ref = Ref(dialog), close = dialog.on_yes] {
    if (ref->IsTicked()) state::SetDialogState(id);
    close();
  };
}

}  // namespace

Outcome ClosedForGood(state::CafeDefine::DialogSkipView id, std::string_view message, bool is_ticked) {
  if (state::GetDialogState(id)) return Called<bool>([](auto closed) { closed(true); });
  UIDialogYes& dialog = UIDialogYes::Open(message).SetCheckBox(true, is_ticked);
  Outcome closed = Closed(dialog);
  KeepTick(id, dialog);
  return closed;
}

Outcome AnswerForGood(state::CafeDefine::DialogSkipView id, std::string_view question, bool is_ticked) {
  if (state::GetDialogState(id)) return Called<bool>([](auto answer) { answer(true); });
  UIDialogYesNo& dialog = UIDialogYesNo::Open(question, false).SetCheckBox(true, is_ticked);
  Outcome answer = Answer(dialog);
  KeepTick(id, dialog);
  return answer;
}

}  // namespace game
