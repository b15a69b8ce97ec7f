#pragma once
// Dialogs inside a routine, which goes on once the window has gone:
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

// The player has closed the message.
inline Outcome Closed(UIDialogYes& message) {
  return message.Answered();
}
// A window has gone:  co_await Closed(Open(ShowStepRewards{order, step}));
WaitFor Closed(Ref<Component> window);
// The answer is yes.
inline Outcome SaysYes(UIDialogYesNo& question) {
  return question.Answered();
}

// The same with a box for not seeing it again, as the player finds it. Whoever has said yes to it with the
// box ticked isn't asked any more: that is a yes.
using Tick = UIDialogWithBox::Tick;
Outcome ClosedForGood(state::CafeDefine::DialogSkipView id, std::string_view message, Tick tick);
Outcome SaysYesForGood(state::CafeDefine::DialogSkipView id, std::string_view question, Tick tick);

}  // namespace game
