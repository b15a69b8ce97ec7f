/*
 * Gives the café's screen to one waiting entry at a time. Turn and Queue both append to
 * `waiting_`; OnFrame takes the front entry once nothing runs, locks or covers the café, and hands
 * it a CafeTurn. When the last copy of that turn goes, `running_` returns to 0 and the next entry
 * can begin.
 */
#include "game/frame/cafe_event_controller.h"

#include "engine/object/global_data.h"
#include "game/frame/app_manager.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"

namespace game {

CafeEventController& CafeEventController::Inst() {
  return GlobalData<CafeEventController>();
}

OutcomeOf<CafeEventController::CafeTurn> CafeEventController::Turn() {
  return Called<CafeTurn>([this](auto begin) { waiting_.push_back({begin, true}); });
}

void CafeEventController::Queue(std::function<Routine()> event) {
  // The coroutine takes the event and the turn as parameters, so both stay alive in its frame
  // until the event is over.
  const auto run = [](std::function<Routine()> event, CafeTurn) -> Routine { co_await event(); };
  waiting_.push_back(
      {[this, run, event = std::move(event)](CafeTurn turn) { Start(run(event, turn)); }, false});
}

bool CafeEventController::IsBusy() const {
  return running_ != 0 && (is_story_ || UIDialogViewBase::OpenCount() > 0);
}

void CafeEventController::EndWithScene() {
  std::erase_if(waiting_, &Waiting::ends_with_scene);
  StopRoutines();
  running_ = 0;
  is_locked_ = false;
}

void CafeEventController::Clear() {
  // Emptied first, because EndWithScene alone would keep the entries made by Queue.
  waiting_.clear();
  EndWithScene();
  is_story_ = false;
}

void CafeEventController::OnFrame(float) {
  if (waiting_.empty() || running_ != 0 || is_locked_ || is_story_) return;
  if (UIDialogViewBase::OpenCount() > 0 || AppManager::CurrentScene() != state::Scene::Cafe ||
      !state::GameDataInfo::Inst().visiting_cafe->IsHome()) {
    return;
  }
  const auto begin = std::move(waiting_.front().begin);
  waiting_.pop_front();
  // The number protects a newer event from an old turn: if a change of scenes ends event 4 and 5
  // begins, a late release of turn 4 finds 5 here and changes nothing.
  const int number = running_ = ++begun_;
  begin(CafeTurn(nullptr, Guard(this, [this, number](auto) {
                   if (running_ == number) running_ = 0;
                 })));
}

}  // namespace game
