#pragma once
// Windows in routines. The routine continues once the window has closed:
//
//   if (co_await SaysYes(YesNoWindow::Open("寄付しますか？"))) …
//   co_await Closed(OkWindow::Open("寄付しました"));

#include <string_view>

#include "engine/routine/called.h"
#include "game/uikit/windows/ok_window.h"
#include "game/uikit/windows/yes_no_window.h"
#include "state/cafe/cafe_kinds.h"

namespace game {

// The pause between a window that closes and the next one that opens.
inline WaitFor WindowWait() {
  return Seconds(0.2f);
}

// Waits until the player has closed the message.
inline Outcome Closed(OkWindow& message) {
  return message.Answered();
}
// Waits until a window has closed:  co_await Closed(Open(ShowStepRewards{order, step}));
WaitFor Closed(Ref<Component> window);
// True if the answer is yes.
inline Outcome SaysYes(YesNoWindow& question) {
  return question.Answered();
}

// The same with a "don't show again" box; `tick` is its state at first. If the player says yes with the box
// ticked, later calls return true without asking.
using Tick = WindowWithBox::Tick;
Outcome TellUnlessTurnedOff(state::SkippableQuestion id, std::string_view message, Tick tick);
Outcome AskUnlessTurnedOff(state::SkippableQuestion id, std::string_view question, Tick tick);

}  // namespace game
