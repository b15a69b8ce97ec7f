/*
 * Queues things that want the player's attention in his own café and runs them one at a time.
 * SetEvent adds to the queue, and OnFrame starts the first one once nothing else is in the way.
 * Each event receives a callback and counts as running until it calls it or drops every copy of
 * it.
 */
#include "game/cafe/cafe_event_controller.h"

#include <fmt/format.h>

#include "game/api/adventure_api.h"
#include "game/frame/app_mng.h"
#include "game/frame/global_data.h"
#include "game/story/adventure_creator.h"
#include "game/uikit/answers.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_stories.h"

namespace game {

CafeEventController& CafeEventController::Inst() {
  return GlobalData<CafeEventController>();
}

void CafeEventController::SetEvent(CafeEvent event, bool removeOk) {
  waiting_.push_back({std::move(event), removeOk});
}

bool CafeEventController::IsEvent() const {
  return running_ != 0 && (is_story_ || UIDialogViewBase::OpenCount() > 0);
}

void CafeEventController::RemoveEvent() {
  // Only events marked as removable leave the queue; the others stay and can start once the lock,
  // which is lifted here too, is gone.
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
  if (UIDialogViewBase::OpenCount() > 0 || AppMng::CurrentScene() != Scene::Cafe ||
      !GameDataInfo::Inst().VisittingCafe->IsHome()) {
    return;
  }
  const CafeEvent event = std::move(waiting_.front().event);
  waiting_.pop_front();
  // The number tells events apart. If event 1 is removed and event 2 begins, a late end of event 1
  // finds 2 in running_ and leaves it alone.
  const int number = running_ = ++begun_;
  // Over with the first call, and also when nobody is left who could call.
  const std::shared_ptr<void> end(nullptr, Guard(this, [this, number](auto) {
                                    if (running_ == number) running_ = 0;
                                  }));
  // All copies of the callback share one box, so a second call does nothing. If the event calls it
  // at once, the local pointer still holds the end back until this method returns.
  event([end = std::make_shared<std::shared_ptr<void>>(end)] { end->reset(); });
}

namespace {

Routine OfferStory(uint64_t id, std::function<void()> didEnd) {
  UIDialog_YesNo& question = UIDialog_YesNo::Open(
      fmt::format("{}を読みますか？\n[F02E00]※シナリオ再生中もカフェの時間は\n経過していきます。\n"
                  "スキップしたストーリーは\nあとで読むことが出来ます。",
                  master::NameOf<wire::Adventure>(id, &wire::Adventure::_title_name)),
      false);
  question.SetTitle("確認").SetTextYesNo("今すぐ読む", "スキップする");
  const bool yes = co_await Answer(question);
  co_await AdventureApi::Read(id);  // a skipped one counts as read
  if (yes) co_await Called([id](auto ended) { AdventureCreator::Create(id, ended); });
  // Called on both paths, after the story or right after skipping it; until then no other event
  // starts.
  didEnd();
}

}  // namespace

void CafeEventController::SetEventAdventure(uint64_t eventAdvId) {
  SetEvent([this, eventAdvId](auto didEnd) { Start(OfferStory(eventAdvId, didEnd)); }, true);
}

}  // namespace game
