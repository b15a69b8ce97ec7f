// The offer of more time.

#include <fmt/format.h>

#include <algorithm>
#include <string_view>

#include "base/text.h"
#include "engine/draw/label.h"
#include "game/api/puzzle_api.h"
#include "game/purchase/screens.h"
#include "game/puzzle/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle.h"
#include "state/puzzle/puzzle_stages.h"
#include "wire/values.h"

namespace game {

// Shows how the game stands and sells more time for gems. A purchase that succeeds answers true
// and a refusal false; a visit to the gem shop gives no answer and only refreshes the gem count.
// If the player has too few gems, buying leads to the window for the lack of gems instead of the
// purchase.
class MoreTimeWindow : public WindowFor<AskForMoreTime> {
 public:
  void Show(AskForMoreTime what) override;

  HANDLER(OnOk);
  HANDLER(OnCancel);
  HANDLER(OnGemShop);

 private:
  void SetGemCount();
  Routine Buy();
  Routine BuyGems();

  FIELDS(Ref<Label>, ScoreLabelHighScore_, ScoreLabelNowScore_, LabelRank_);
  FIELDS(Ref<Label>, LabelNowGem_, LabelExtendTime_, LabelExtendTimeGem_);
  FIELDS(Ref<Sprite>, RankBarSprite_);
};

using namespace state::PuzzleRules;

constexpr int kGems = wire::values::Puzzle::ContinueConsumeGem;

COMPONENT(MoreTimeWindow)

void MoreTimeWindow::Show(AskForMoreTime what) {
  const state::Puzzle& game = *what.game;
  constexpr std::string_view kRanks[] = {"D", "C", "B", "A", "S", "SS"};
  const int rank = game.GetNowRank();
  // Ranks above 5 read SS as well.
  LabelRank_->SetText(kRanks[std::min(rank, 5)]);
  // The marks below the bar stand this far apart.
  constexpr float kFirst = 0.025f, kRank = 0.19f;
  // Rank 3 with half of the way to the next gives 0.025 + 0.19 * 2.5 = 0.5.
  RankBarSprite_->SetFill(kFirst + kRank * (static_cast<float>(rank - 1) + game.GetRankProgress()));
  ScoreLabelNowScore_->SetText(base::WithCommas(game.score));
  ScoreLabelHighScore_->SetText(
      base::WithCommas(state::ThePlayer().stages->GetStageHighScore(game.stage_id)));
  LabelExtendTime_->SetText(fmt::to_string(kMoreTime));
  LabelExtendTimeGem_->SetText(fmt::format("{}コ", kGems));
  SetGemCount();
}

// Called again after each window in which the player may have got gems, since the label does not
// follow the count by itself.
void MoreTimeWindow::SetGemCount() {
  LabelNowGem_->SetText(fmt::format("{}コ", state::ThePlayer().user->status.Gem()));
}

void MoreTimeWindow::OnOk() {
  StartAlone(Buy());
}

void MoreTimeWindow::OnCancel() {
  // While the window is occupied a refusal is ignored, so it cannot overtake the answer of a
  // purchase.
  if (!IsOccupied()) Answer(false);
}

void MoreTimeWindow::OnGemShop() {
  StartAlone(BuyGems());
}

Routine MoreTimeWindow::BuyGems() {
  co_await game::Closed(game::Open(ShowGemShop{}));
  SetGemCount();
}

Routine MoreTimeWindow::Buy() {
  // Signed on purpose: a player with more gems than the price gets a negative number and goes on
  // to the purchase.
  const auto missing = kGems - static_cast<int>(state::ThePlayer().user->status.Gem());
  if (missing > 0) {
    // Nothing is bought after this window closes; the player has to press the button again.
    co_await game::Closed(game::Open(ShowLackOfGems{missing}));
    SetGemCount();
  } else if (co_await PuzzleApi::Continue()) {
    // If the request fails there is no answer, and the window stays for another try or a refusal.
    Answer(true);
  }
}

}  // namespace game
