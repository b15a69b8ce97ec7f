#include "game/uikit/dialogs/answers.h"

#include "state/player/local_data.h"

namespace game {

WaitFor Closed(UIDialog_Yes& message) {
  return Called([&message](auto closed) {
    message.OnYes = [dialog = Ref(message), closed] { dialog->Close(closed); };
  });
}

WaitFor Closed(Ref<Component> window) {
  return Until([window] { return !window; });
}

WaitForCall<bool> Answer(UIDialog_YesNo& question) {
  return Called<bool>([&question](auto answer) {
    const auto close_with = [dialog = Ref(question), answer](bool yes) {
      return [=] { dialog->Close([=] { answer(yes); }); };
    };
    question.OnYes = close_with(true);
    question.OnNo = close_with(false);
  });
}

namespace {

// Remembers a ticked box before the dialog does what Yes does.
template <typename Dialog>
void KeepTick(CafeDefine::DialogSkipView id, Dialog& dialog) {
  dialog.OnYes = [id, ref = Ref(dialog), close = dialog.OnYes] {
    if (ref->NoNextView()) SetDialogState(id);
    close();
  };
}

}  // namespace

WaitFor ClosedForGood(CafeDefine::DialogSkipView id, std::string_view message, bool isTicked) {
  if (GetDialogState(id)) return Until([] { return true; });
  UIDialog_Yes& dialog = UIDialog_Yes::Open(message).SetCheckBox(true, isTicked);
  WaitFor closed = Closed(dialog);
  KeepTick(id, dialog);
  return closed;
}

WaitForCall<bool> AnswerForGood(CafeDefine::DialogSkipView id, std::string_view question, bool isTicked) {
  if (GetDialogState(id)) return Called<bool>([](auto answer) { answer(true); });
  UIDialog_YesNo& dialog = UIDialog_YesNo::Open(question, false).SetCheckBox(true, isTicked);
  WaitForCall<bool> answer = Answer(dialog);
  KeepTick(id, dialog);
  return answer;
}

}  // namespace game
