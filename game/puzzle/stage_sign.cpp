/*
 * Makes a sign that opens by café level and, if its stage has an end, counts down to it. Create
 * instantiates the sign and runs Init, which starts the timer only for a real end time. From then
 * on OnFrame and OnEnable use that timer to decide whether ShowTimeLeft has anything to do.
 */
#include "game/puzzle/stage_sign.h"

#include <fmt/format.h>

#include <cstdint>
#include <utility>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/common/server_time.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "wire/rules/periods.h"

namespace game {

COMPONENT(StageSign)

StageSign& StageSign::Create(Object& parent, const state::PuzzleStage& stage, DidTap did_tap) {
  auto& sign = *InstantiateAs<StageSign>("puzzle/StageSign", &parent);
  sign.Init(stage, std::move(did_tap));
  return sign;
}

void StageSign::Init(const state::PuzzleStage& stage, DidTap did_tap) {
  // The level itself suffices: a stage of level 5 is open at level 5.
  const bool is_open = stage.cafe_level <= state::ThePlayer().user->status.cafe_level;
  SpriteStage_->SetPicture(is_open ? "StageNameBG" : "StageNameBGOff");
  SpriteStage_->UseNaturalSize();
  LabelStageName_->SetText(stage.stage_name);
  LabelStageName_->object().SetActive(is_open);
  LabelReleaseLevel_->SetText(fmt::format("カフェレベル{}で解放", stage.cafe_level));
  LabelReleaseLevel_->object().SetActive(!is_open);
  SetOpen(is_open);
  // The handler keeps its own copy of the stage, as the reference is only good for this call.
  ButtonStage_->click.Add([stage, did_tap = std::move(did_tap)] { did_tap(stage); });

  EventPop_->SetActive(stage.event_flag);
  end_ = stage.end_time;
  SpriteLastDate_->SetActive(false);
  // Both the default and the greatest date stand for no end; the timer then stays unset.
  if (end_ == base::DateTime() || end_ == base::DateTime::Max()) return;
  timer_.Set(1);
  ShowTimeLeft();
}

void StageSign::SetOpen(bool open) {
  ButtonStage_->SetEnabled(open);
  ButtonStage_->area().SetEnabled(open);
}

std::string StageSign::TimeLeft(base::Duration rest) {
  // Whole days hide the rest: 90,000 seconds give "1日", while 86,399 give "23：59：59".
  const int64_t seconds = rest.ticks / base::Duration::kPerSecond, days = seconds / 86'400;
  if (days > 0) return fmt::format("{}日", days);
  return fmt::format("{:02}：{:02}：{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

void StageSign::ShowTimeLeft() {
  const base::DateTime now = state::DateTimeNow();
  SpriteLastDate_->SetActive(now > end_ || wire::rules::IsEndTold(end_, now));
  LabelLastDate_->SetText(now > end_ ? "終了しました" : TimeLeft(end_ - now));
  // Only ever closes, so a sign locked by its level isn't opened by the countdown.
  if (now > end_) SetOpen(false);
}

void StageSign::OnEnable() {
  // The text may be old after a time out of sight, so it doesn't wait for the next tick.
  if (timer_.IsRunning()) ShowTimeLeft();
}

void StageSign::OnFrame(float) {
  if (!timer_.Tick()) return;
  timer_.Restart();
  ShowTimeLeft();
}

}  // namespace game
