/*
 * Moves a rank dial after the score in one coroutine. SetRankView starts Climb unless it is still
 * running; Climb calls ReachNext for each rank that is missing and then fills the bar of the rank
 * on show. Both the rank and the progress are read from the puzzle again and again, so a score
 * that rises meanwhile is caught up with. Init has to come first, as the puzzle pointer is null
 * until then.
 */
#include "game/puzzle/score_scale.h"

#include <fmt/format.h>

#include <algorithm>
#include <string_view>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/motion.h"
#include "state/cooking/food.h"

namespace game {
namespace {

constexpr std::string_view kRanks[] = {"D", "C", "B", "A", "S", "SS"};
constexpr int kHighest = 6;
constexpr float kStep = 0.5f;  // seconds of each motion

// The needle's rotation at each rank, in degrees.
constexpr float kNeedle[] = {22.9f, 13.618f, 4.81f, -4.3f, -13.618f, -22.65f};

}  // namespace

COMPONENT(ScoreScale)

void ScoreScale::SetScoreLabel() {
  LabelScore_->SetText(base::WithCommas(puzzle_->score));
}

void ScoreScale::SetRankView() {
  // A second climb at the same time would raise rank_ twice for one rank; the running one rereads
  // the score anyway.
  if (!climbing_.IsRunning()) climbing_ = Start(Climb());
}

Routine ScoreScale::Climb() {
  while (rank_ < puzzle_->GetNowRank()) co_await ReachNext();
  // At the highest rank the bar simply fills up, without asking for a progress.
  const auto share = [this] { return rank_ == kHighest ? 1 : puzzle_->GetRankProgress(); };
  Progress& bar = *SpriteRankBar_[static_cast<size_t>(rank_ - 1)];
  // The score may rise meanwhile.
  while (rank_ == puzzle_->GetNowRank() && bar.value() < share()) {
    // A whole bar takes kStep seconds: a frame of 0.1 seconds adds 0.2, and the minimum stops it
    // exactly at the share.
    bar.SetValue(std::min(share(), bar.value() + TheClock().Delta() / kStep));
    co_await NextFrame();
  }
  if (rank_ < puzzle_->GetNowRank()) co_await Climb();
}

Routine ScoreScale::ReachNext() {
  // Ranks count from 1 and the arrays from 0, so the old rank_ is already the index of the new
  // rank. From rank 2, next is 2: the picture becomes "B" and the needle turns from 13.618 to
  // 4.81.
  const auto next = static_cast<size_t>(rank_);  // counted from 0
  Object& badge = SpriteRank_->object();
  TheCueSounds().PlaySe(SePuzzle::RankDisplay);
  SpriteRankArrow_->SetFrom(Vec3{0, 0, kNeedle[next - 1]});
  SpriteRankArrow_->SetTo(Vec3{0, 0, kNeedle[next]});
  SpriteRankArrow_->SetDelay(kStep);
  SpriteRankArrow_->Play();
  SpriteRankColour_[next]->SetScale({});
  co_await Motion(kStep, ScaleTo(*SpriteRankColour_[next], {1, 1, 1}, ease::ElasticOut),
                  ScaleTo(badge, {0, 0, 1}, ease::SineIn), [bar = SpriteRankBar_[next - 1]](float share) {
                    bar->SetValue(std::max(bar->value(), share));
                  });

  // Raised only now, when the badge has shrunk to nothing and its picture can change unseen.
  // Celebrate reads the new value.
  ++rank_;
  SpriteRank_->SetPicture(fmt::format("Rank{}", kRanks[next]));
  Celebrate();
  badge.SetScale({1.5f, 1.5f, 1});
  co_await Motion(kStep, ScaleTo(badge, {1, 1, 1}, ease::SineOut));
}

// The foods of the stage jump out from behind the box, with the medal.
void ScoreScale::Celebrate() {
  PuzzleHud& view = PuzzleBoard::Of(*this).View();
  const auto name = kRanks[static_cast<size_t>(rank_ - 1)];
  Object& effect = Instantiate(fmt::format("puzzle/RankEffect{}", name), &view.EffectPanel());
  size_t kind = 0;
  for (BundleSprite* food : effect.GetAllBelow<BundleSprite>()) {
    // Sprites left over are switched off: with five kinds and seven sprites, the last two.
    if (kind < puzzle_->food_kinds.size()) {
      food->SetSpritePuzzleFood(puzzle_->food_kinds[kind++]->puzzle_food_id);
    } else {
      food->object().SetActive(false);
    }
  }
  view.LightStageAbove(true);
  // Keeps the rank of this celebration, to compare it with rank_ when the animation has ended. A
  // later celebration, or a fever, keeps the light on.
  Start([this, &effect, &view, rank = rank_]() -> Routine {
    co_await PartOf<AnimationController>(effect).Ended();
    // The next rank may be celebrated already.
    if (rank == rank_ && !puzzle_->IsFever()) view.LightStageAbove(false);
  });
}

}  // namespace game
