/*
 * Builds the sign of a stage, locked or open by the player's level, and counts down to the stage's
 * end. Init decides the first state and starts the timer only if there is a real end. From then on
 * OnFrame and OnEnable refresh the remaining time through ShowTimeLeft, which can close the sign
 * but never opens it, so a locked stage stays locked.
 */
#include "game/puzzle/ui_stage_select_button_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/common/server_time.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/rules/periods.h"

namespace game {

void UIStageSelectButtonItem::Describe(Description& d) {
  d.Fields<&UIStageSelectButtonItem::BtnStage_, &UIStageSelectButtonItem::SpStage_,
           &UIStageSelectButtonItem::LblStageName_, &UIStageSelectButtonItem::LblReleaseLv_,
           &UIStageSelectButtonItem::LblLastDate_, &UIStageSelectButtonItem::SpLastDate_,
           &UIStageSelectButtonItem::EventPop_>();
}
COMPONENT(UIStageSelectButtonItem)

UIStageSelectButtonItem& UIStageSelectButtonItem::Create(Object& parent, const PuzzleStageMasterData& stage,
                                                         DidTap didTap) {
  auto& sign = *InstantiateAs<UIStageSelectButtonItem>("Prefabs/StageSelect/StageButton", &parent);
  sign.Init(stage, std::move(didTap));
  return sign;
}

void UIStageSelectButtonItem::Init(const PuzzleStageMasterData& stage, DidTap didTap) {
  const bool is_open = stage.ReviewsLevel <= GameDataInfo::Inst().User->UserStatus.ReviewsLevel;
  SpStage_->SetPicture(is_open ? "StageNameBG" : "StageNameBGOff");
  SpStage_->UseNaturalSize();
  LblStageName_->SetText(stage.StageName);
  LblStageName_->object().SetActive(is_open);
  LblReleaseLv_->SetText(fmt::format("カフェレベル{}で解放", stage.ReviewsLevel));
  LblReleaseLv_->object().SetActive(!is_open);
  SetOpen(is_open);
  // The stage is captured by value, so a tap doesn't rely on the caller's data. Each Init adds a
  // handler, so calling it twice on one sign would report a tap twice.
  BtnStage_->click.Add([stage, didTap = std::move(didTap)] { didTap(stage); });

  EventPop_->SetActive(stage.EventFlag);
  end_ = stage.EndTime;
  SpLastDate_->SetActive(false);
  // An unset end or the maximum means no end: no timer runs and the date stays hidden.
  if (end_ == base::DateTime() || end_ == base::DateTime::Max()) return;
  timer_.Set(1);
  ShowTimeLeft();
}

void UIStageSelectButtonItem::SetOpen(bool open) {
  BtnStage_->SetEnabled(open);
  // Button and touch area are switched together, so that they don't disagree about whether the
  // sign can be pressed.
  BtnStage_->area().SetEnabled(open);
}

std::string UIStageSelectButtonItem::TimeLeft(base::Span rest) {
  // Whole days are rounded down: 47 hours read as one day. Below a day 3,725 seconds become
  // 01：02：05, and the hours need no remainder since they stay under 24.
  const int64_t seconds = rest.ticks / base::Span::kPerSecond, days = seconds / 86'400;
  if (days > 0) return fmt::format("{}日", days);
  return fmt::format("{:02}：{:02}：{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

void UIStageSelectButtonItem::ShowTimeLeft() {
  const base::DateTime now = DateTimeNow();
  SpLastDate_->SetActive(now > end_ || wire::rules::IsEndTold(end_, now));
  LblLastDate_->SetText(now > end_ ? "終了しました" : TimeLeft(end_ - now));
  // At the very moment of the end the stage is still open and shows zeros; it closes only once
  // that has passed.
  if (now > end_) SetOpen(false);
}

void UIStageSelectButtonItem::OnEnable() {
  // Brings the text up to date on return instead of leaving the old one until the next tick.
  if (timer_.isRunning()) ShowTimeLeft();
}

void UIStageSelectButtonItem::OnFrame(float) {
  if (!timer_.TimeUpdate()) return;
  timer_.ReStart();
  ShowTimeLeft();
}

}  // namespace game
