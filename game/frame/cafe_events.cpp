/*
 * Runs the café's events one by one from a queue, starting the next in OnFrame when the conditions
 * allow it. What holds the queue back is kept outside it, in CafeEventsHeld objects, so neither
 * EndWithScene nor Clear lifts a hold.
 */
#include "game/frame/cafe_events.h"

#include <utility>

#include "engine/object/global_data.h"
#include "game/frame/the_game.h"
#include "game/uikit/windows/window_panel.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"

namespace game {

CafeEvents& TheCafeEvents() {
  return GlobalData<CafeEvents>();
}

OutcomeOf<CafeEvents::CafeTurn> CafeEvents::Turn() {
  return Called<CafeTurn>([this](auto begin) { waiting_.push_back({begin, true}); });
}

void CafeEvents::Queue(std::function<Routine()> event) {
  const auto run = [](std::function<Routine()> event, CafeTurn) -> Routine { co_await event(); };
  waiting_.push_back(
      {[this, run, event = std::move(event)](CafeTurn turn) { Start(run(event, turn)); }, false});
}

bool CafeEvents::IsBusy() const {
  return running_ != 0 && (CafeEventsHeld::Exists() || WindowPanel::OpenCount() > 0);
}

void CafeEvents::EndWithScene() {
  // Removes the callers of Turn; entries made by Queue stay, in their order.
  std::erase_if(waiting_, &Waiting::ends_with_scene);
  // Stops the routines started here, which are those of Queue. A caller of Turn may run elsewhere
  // and release its turn later, which the number in OnFrame allows for.
  StopRoutines();
  running_ = 0;
}

void CafeEvents::Clear() {
  waiting_.clear();
  EndWithScene();
}

void CafeEvents::OnFrame(float) {
  if (waiting_.empty() || running_ != 0 || CafeEventsHeld::Exists()) return;
  if (WindowPanel::OpenCount() > 0 || TheGame::CurrentScene() != state::Scene::Cafe ||
      !state::ThePlayer().visit->IsHome()) {
    return;
  }
  const auto begin = std::move(waiting_.front().begin);
  waiting_.pop_front();
  const int number = running_ = ++begun_;
  // The pointer is null, but a shared_ptr still calls its deleter when the last copy goes, and
  // that ends the turn.
  begin(CafeTurn(nullptr, Guard(this, [this, number](auto) {
                   if (running_ == number) running_ = 0;
                 })));
}

}  // namespace game
