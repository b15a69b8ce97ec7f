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

void CafeEventController::AddEvent(CafeEvent event, bool remove_ok) {
  waiting_.push_back({std::move(event), remove_ok});
}

WaitForCall<CafeEventController::CafeTurn> CafeEventController::Turn() {
  return Called<CafeTurn>([this](auto begin) {
    AddEvent([begin](auto end) { begin(std::make_shared<std::function<void()>>(std::move(end))); }, true);
  });
}

bool CafeEventController::IsBusy() const {
  return running_ != 0 && (is_story_ || UIDialogViewBase::OpenCount() > 0);
}

void CafeEventController::RemoveEvent() {
  std::erase_if(waiting_, &Waiting::remove_ok);
  StopRoutines();
  running_ = 0;
  is_locked_ = false;
}

void CafeEventController::Clear() {
  waiting_.clear();
  RemoveEvent();
  is_story_ = false;
}

void CafeEventController::OnFrame(float) {
  if (waiting_.empty() || running_ != 0 || is_locked_ || is_story_) return;
  if (UIDialogViewBase::OpenCount() > 0 || AppManager::CurrentScene() != state::Scene::Cafe ||
      !state::GameDataInfo::Inst().visiting_cafe->IsHome()) {
    return;
  }
  const CafeEvent event = std::move(waiting_.front().event);
  waiting_.pop_front();
  const int number = running_ = ++begun_;
  // Over with the first call, and also when nobody is left who could call.
  const std::shared_ptr<void> end(nullptr, Guard(this, [this, number](auto) {
                                    if (running_ == number) running_ = 0;
                                  }));
  event([end = std::make_shared<std::shared_ptr<void>>(end)] { end->reset(); });
}

}  // namespace game
