/*
 * Lets routines wait for windows. Both questions with a box share one routine, which differs only
 * in the type of window.
 */
#include "game/uikit/windows/answers.h"

#include "state/player/local_data.h"

namespace game {

WaitFor Closed(Ref<Component> window) {
  return Until([window] { return !window; });
}

namespace {

template <typename Window>
Outcome OpenUnlessTurnedOff(state::SkippableQuestion id, std::string_view text, Tick tick) {
  // A skipped question counts as a yes, and no window opens.
  if (state::IsQuestionSkipped(id)) co_return true;
  const Ref<Window> window = Window::Open(text);
  window->OfferBox(tick);
  const bool yes = co_await window->Answered();
  // A tick is stored only with a yes. After a no, later calls would otherwise return yes to
  // something the player refused.
  if (yes && window->IsTicked()) state::SkipQuestion(id);
  co_return yes;
}

}  // namespace

Outcome TellUnlessTurnedOff(state::SkippableQuestion id, std::string_view message, Tick tick) {
  return OpenUnlessTurnedOff<OkWindow>(id, message, tick);
}

Outcome AskUnlessTurnedOff(state::SkippableQuestion id, std::string_view question, Tick tick) {
  return OpenUnlessTurnedOff<YesNoWindow>(id, question, tick);
}

}  // namespace game
