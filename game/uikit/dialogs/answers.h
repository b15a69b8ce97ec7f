#pragma once
// Dialogs inside a routine, which goes on once the window has gone:
//
//   if (co_await Answer(UIDialogYesNo::Open("寄付しますか？", false))) …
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
Outcome Closed(UIDialogYes& message);
// A window has gone:  co_await Closed(Open(ShowStepRewards{order, step}));
WaitFor Closed(Ref<Component> window);
// The player's answer, yes or no.
Outcome Answer(UIDialogYesNo& question);

// The same with a box for not seeing it again, ticked in advance or not. Whoever has said yes to it with the
// box ticked isn't asked any more: that is a yes.
Outcome ClosedForGood(state::CafeDefine::DialogSkipView id, std::string_view message, bool is_ticked);
Outcome AnswerForGood(state::CafeDefine::DialogSkipView id, std::string_view question, bool is_ticked);

}  // namespace game
