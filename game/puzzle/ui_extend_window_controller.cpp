#include "game/puzzle/ui_extend_window_controller.h"

#include <fmt/format.h>

#include "base/text.h"
#include "game/api/puzzle_api.h"
#include "game/purchase/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_model.h"
#include "state/puzzle/puzzle_stage_info.h"

namespace game {

using namespace PuzzleDefine;

void UIExtendWindowController::Describe(Description& d) {
  using Window = UIExtendWindowController;
  Question::Describe(d);
  d.Fields<&Window::ScoreLabelHighScore_, &Window::ScoreLabelNowScore_, &Window::LabelRank_,
           &Window::LabelNowGem_, &Window::LabelExtendTime_, &Window::LabelExtendTimeGem_,
           &Window::RankBarSprite_>();
  d.Handlers<&Window::OnOk, &Window::OnCancel, &Window::OnGemShopClick>();
}
COMPONENT(UIExtendWindowController)

void UIExtendWindowController::Show(const PuzzleModel* model) {
  constexpr std::string_view kRanks[] = {"D", "C", "B", "A", "S", "SS"};
  const int rank = model->GetNowRank();
  LabelRank_->SetText(kRanks[std::min(rank, 5)]);
  // The marks below the bar stand this far apart.
  constexpr float kFirst = 0.025f, kRank = 0.19f;
  RankBarSprite_->SetFill(kFirst + kRank * (static_cast<float>(rank - 1) + model->GetRankProgress()));
  ScoreLabelNowScore_->SetText(base::WithCommas(model->score));
  ScoreLabelHighScore_->SetText(
      base::WithCommas(GameDataInfo::Inst().stage_info->GetStageHighScore(model->stage_id)));
  LabelExtendTime_->SetText(fmt::to_string(kExtendTime));
  LabelExtendTimeGem_->SetText(fmt::format("{}コ", kExtendGem));
  SetGemCount();
}

void UIExtendWindowController::SetGemCount() {
  LabelNowGem_->SetText(fmt::format("{}コ", GameDataInfo::Inst().user->user_status.Gem()));
}

void UIExtendWindowController::OnOk() {
  if (!buying_.IsRunning()) buying_ = Start(Buy());
}

void UIExtendWindowController::OnCancel() {
  if (!buying_.IsRunning()) Answer(false);
}

void UIExtendWindowController::OnGemShopClick() {
  if (!buying_.IsRunning()) buying_ = Start(BuyGems());
}

Routine UIExtendWindowController::BuyGems() {
  co_await game::Closed(game::Open(ShowGemShop{}));
  SetGemCount();
}

Routine UIExtendWindowController::Buy() {
  const auto missing = kExtendGem - static_cast<int>(GameDataInfo::Inst().user->user_status.Gem());
  if (missing > 0) {
    co_await game::Closed(game::Open(ShowLackOfGems{missing}));
    SetGemCount();
  } else if (co_await PuzzleApi::Continue()) {
    Answer(true);
  }
}

}  // namespace game
