// The offer of more time.

#include <fmt/format.h>

#include "base/text.h"
#include "engine/draw/label.h"
#include "game/api/puzzle_api.h"
#include "game/purchase/screens.h"
#include "game/puzzle/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_model.h"
#include "state/puzzle/puzzle_stage_info.h"

namespace game {

// Sells more time for gems, answering true once the purchase succeeds and false when the player
// declines. Show fills in rank, scores, price and gem count; later only the gem count is written
// again, after the gem shop or the notice about missing gems has closed. Both routines share one
// handle, and the three buttons do nothing while it runs, so a refusal can't cut into a purchase.
class UIExtendWindowController : public WindowFor<AskForMoreTime> {
 public:
  void Show(AskForMoreTime what) override;

  HANDLER(OnOk);
  HANDLER(OnCancel);
  HANDLER(OnGemShopClick);

 private:
  void SetGemCount();
  Routine Buy();
  Routine BuyGems();

  FIELDS(Ref<Label>, ScoreLabelHighScore_, ScoreLabelNowScore_, LabelRank_);
  FIELDS(Ref<Label>, LabelNowGem_, LabelExtendTime_, LabelExtendTimeGem_);
  FIELDS(Ref<Sprite>, RankBarSprite_);
  RoutineHandle buying_;
};

using namespace state::PuzzleDefine;

COMPONENT(UIExtendWindowController)

void UIExtendWindowController::Show(AskForMoreTime what) {
  const state::PuzzleModel& game = *what.game;
  constexpr std::string_view kRanks[] = {"D", "C", "B", "A", "S", "SS"};
  const int rank = game.GetNowRank();
  // From rank 5 on the label stays at SS, which keeps the index inside the table.
  LabelRank_->SetText(kRanks[std::min(rank, 5)]);
  // The marks below the bar stand this far apart.
  constexpr float kFirst = 0.025f, kRank = 0.19f;
  // Rank 1 begins at the first mark, hence the minus one. Rank 3 with a progress of 0.5 gives
  // 0.025 + 0.19 * 2.5 = 0.5.
  RankBarSprite_->SetFill(kFirst + kRank * (static_cast<float>(rank - 1) + game.GetRankProgress()));
  ScoreLabelNowScore_->SetText(base::WithCommas(game.score));
  ScoreLabelHighScore_->SetText(
      base::WithCommas(state::GameDataInfo::Inst().stage_info->GetStageHighScore(game.stage_id)));
  LabelExtendTime_->SetText(fmt::to_string(kMoreTime));
  LabelExtendTimeGem_->SetText(fmt::format("{}コ", kMoreTimeGems));
  SetGemCount();
}

void UIExtendWindowController::SetGemCount() {
  LabelNowGem_->SetText(fmt::format("{}コ", state::GameDataInfo::Inst().user->user_status.Gem()));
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
  // With a price of 10 and 7 gems, 3 are missing: the notice opens and the player must press OK
  // again afterwards. Zero or less goes on to pay. If Continue reports failure, no answer is given
  // and the window stays.
  const auto missing = kMoreTimeGems - static_cast<int>(state::GameDataInfo::Inst().user->user_status.Gem());
  if (missing > 0) {
    co_await game::Closed(game::Open(ShowLackOfGems{missing}));
    SetGemCount();
  } else if (co_await PuzzleApi::Continue()) {
    Answer(true);
  }
}

}  // namespace game
