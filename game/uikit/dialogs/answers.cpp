/*
 * Lets routines wait for windows and remembers answers for good. Both functions for good share
 * AskForGood, which returns true at once if the dialog's id is stored, and otherwise opens the
 * dialog.
 */
#include "game/uikit/dialogs/answers.h"

#include "state/player/local_data.h"

namespace game {

WaitFor Closed(Ref<Component> window) {
  // The reference turns null when the window is destroyed.
  return Until([window] { return !window; });
}

namespace {

template <typename Dialog>
Outcome AskForGood(state::CafeDefine::DialogSkipView id, std::string_view text, Tick tick) {
  if (state::GetDialogState(id)) co_return true;
  const Ref<Dialog> dialog = Dialog::Open(text);
  dialog->OfferBox(tick);
  const bool yes = co_await dialog->Answered();
  // A no is not stored even with the box ticked, since later calls would take it for a yes.
  if (yes && dialog->IsTicked()) state::SetDialogState(id);
  co_return yes;
}

}  // namespace

Outcome ClosedForGood(state::CafeDefine::DialogSkipView id, std::string_view message, Tick tick) {
  return AskForGood<UIDialogYes>(id, message, tick);
}

Outcome SaysYesForGood(state::CafeDefine::DialogSkipView id, std::string_view question, Tick tick) {
  return AskForGood<UIDialogYesNo>(id, question, tick);
}

}  // namespace game
