#pragma once
// Dialogs in routines. The routine continues once the window has closed:
//
//   if (co_await SaysYes(UIDialogYesNo::Open("寄付しますか？"))) …
//   co_await Closed(UIDialogYes::Open("寄付しました"));

#include "engine/routine/called.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/dialogs/ui_dialog_yes_no.h"
#include "state/cafe/cafe_define.h"

namespace game {

// The pause between a window that closes and the next one that opens.
inline WaitFor DialogWait() {
  return Seconds(0.2f);
}

// Waits until the player has closed the message.
inline Outcome Closed(UIDialogYes& message) {
  return message.Answered();
}
// Waits until a window has closed:  co_await Closed(Open(ShowStepRewards{order, step}));
WaitFor Closed(Ref<Component> window);
// True if the answer is yes.
inline Outcome SaysYes(UIDialogYesNo& question) {
  return question.Answered();
}

// The same with a "don't show again" box, which is ticked or not at first. If the player says yes with the
// box ticked, later calls return true without asking.
using Tick = UIDialogWithBox::Tick;
Outcome ClosedForGood(state::CafeDefine::DialogSkipView id, std::string_view message, Tick tick);
Outcome SaysYesForGood(state::CafeDefine::DialogSkipView id, std::string_view question, Tick tick);

}  // namespace game
