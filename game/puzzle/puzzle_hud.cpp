/*
 * Copies the numbers of a running puzzle into gauges, labels and pictures. Init keeps a pointer to
 * the puzzle, and the Show functions read through it, so Init has to come first. Food light takes
 * two steps: Highlight only stores which foods stay bright, and ShowLight later colours the
 * pieces. The effect behind the foods arrives by download, so its name is remembered to tell
 * whether it is still wanted when it comes.
 */
#include "game/puzzle/puzzle_hud.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "engine/object/description.h"
#include "engine/ui/tween.h"
#include "game/assets/asset_template.h"
#include "game/puzzle/bonus_banner.h"
#include "game/puzzle/main_food_slot.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/score_scale.h"
#include "game/uikit/motion.h"
#include "state/cards/card.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

constexpr Colour kBright{}, kDark{0.5f, 0.5f, 0.5f}, kFever{0.35f, 0.35f, 0.35f};

// Converts before dividing, so that 3 of 12 gives 0.25 and not 0. A maximum of zero gives an empty
// share instead of a division by zero. The result isn't capped: 15 of 12 gives 1.25.
float Share(int count, int most) {
  return most > 0 ? static_cast<float>(count) / static_cast<float>(most) : 0;
}

// Fades with the tween in the layout.
void Fade(const Component& picture, Colour to) {
  auto& fade = *picture.Get<TweenColour>();
  fade.SetTo(to);
  fade.Play();
}

}  // namespace

COMPONENT(PuzzleHud)

void PuzzleHud::Init(const state::Puzzle& puzzle) {
  // Set before anything else, because the Show calls at the end read the puzzle through it.
  puzzle_ = &puzzle;
  const auto partner = puzzle.card->card_id;
  SpriteCharacterIcon_->SetSpriteCharacterSkillButtonIcon(partner);
  SpriteSkillCutIn_->SetSpritePuzzleCutIn(partner);
  BackSprite_->SetSpritePuzzleViewBack(puzzle.stage_id);
  BackSpriteUp_->SetSpritePuzzleViewUp(puzzle.stage_id);
  BackSpriteDown_->SetSpritePuzzleViewDown(puzzle.stage_id);
  BackSpriteFront_->SetSpritePuzzleViewFront(puzzle.stage_id);
  for (const auto& thing : BackSpriteNormalTimer_) thing->SetActive(!puzzle.CountsChains());
  for (const auto& thing : BackSpriteSpecialTimer_) thing->SetActive(puzzle.CountsChains());
  ObjectStopButton_->SetActive(!state::Tutorials::IsRunning());
  FoodGetCounter_->Init(puzzle);
  FoodGetCounter_->SetScoreLabel();
  ShowTime();
  ShowFever();
  ShowSkillGauge();
  ShowCombo();
}

void PuzzleHud::GameStart() {
  Slot_->Run(*puzzle_);
  // No food is in an empty list, so ShowLight paints them all dark until EndHighlight.
  Highlight({});
  DarkenBoard(true);
  ReadyGo_->object().SetActive(true);
}

Vec2 PuzzleHud::TargetOf(bool is_main_food) const {
  const Object& target = is_main_food ? SpriteCharacterIcon_->object() : FoodGetCounter_->ScoreBar();
  return (target.WorldPosition() - AddPanel_->WorldPosition()).xy();
}

// --- gauges ---

void PuzzleHud::ShowTime() {
  // Cutting to hundredths before rounding up keeps a tiny remainder from showing as a whole
  // second: 12.004 becomes 12.00 and shows 12, while 12.5 shows 13. A puzzle that counts chains
  // returns early and leaves the bar as it is.
  const state::Puzzle& puzzle = *puzzle_;
  if (puzzle.CountsChains()) {
    LabelTimer_->SetText(fmt::to_string(puzzle.chains_left));
    return;
  }
  // Rounded up: a second counts until it has passed.
  LabelTimer_->SetText(
      fmt::to_string(static_cast<int>(std::ceil(std::floor(puzzle.seconds_left * 100) / 100))));
  // Capped, because more seconds may be left than the maximum: 66 of 60 is just a full bar.
  SpriteTimer_->SetFill(std::min(1.f, puzzle.seconds_left / puzzle.seconds_max));
}

void PuzzleHud::ShowFever(float left) {
  // Outside a fever the argument is ignored and the bar shows how far the counter has come.
  SpriteFever_->SetFill(puzzle_->IsFever() ? left : Share(puzzle_->fever_counter, puzzle_->fever_max));
}

void PuzzleHud::ShowSkillGauge() {
  // The fill shrinks as the counter grows: 3 of 12 leaves 0.75, and a full counter leaves nothing.
  SpriteSkill_->SetFill(1 - Share(puzzle_->skill_counter, puzzle_->skill_counter_max));
}

void PuzzleHud::ShowCombo() {
  ComboView_->SetActive(puzzle_->combo_counter > 0);
  // Only the text is capped; the counter itself may be higher.
  LabelComboCount_->SetText(
      fmt::to_string(std::min(puzzle_->combo_counter, state::PuzzleRules::kMostCombosShown)));
}

void PuzzleHud::ShowScore() {
  FoodGetCounter_->SetScoreLabel();
  FoodGetCounter_->SetRankView();
}

void PuzzleHud::ShowFoundMainFoods() {
  LabelAddMainFoodCount_->SetText(fmt::format("+ {}", puzzle_->found_main_foods));
  // Static, so that the routine can still read them after this function has returned.
  static constexpr Vec3 kLarge{1.35f, 2, 1}, kUsual{1, 1, 1};
  Start([&label = LabelAddMainFoodCount_->object()]() -> Routine {
    label.SetScale(kUsual);
    co_await Motion(0.15f, ScaleTo(label, kLarge));
    co_await Motion(0.15f, ScaleTo(label, kUsual));
  });
}

// --- light ---

void PuzzleHud::Highlight(const state::Pieces& food) {
  // Takes effect at the next ShowLight, not at once.
  bright_ = food;
  is_dark_ = true;
}

void PuzzleHud::ShowLight(const PuzzleFoodPool& foods) const {
  for (const state::Piece& food : puzzle_->pieces) {
    // Bright foods are coloured on each call too, so nothing has to be restored when a highlight
    // ends.
    const bool is_bright = !is_dark_ || std::ranges::find(bright_, food) != bright_.end();
    foods.Of(*food).SetColour(is_bright ? kBright : kDark);
  }
}

void PuzzleHud::DarkenBoard(bool on) {
  Fade(*BackSprite_, on ? kDark : kBright);
}

void PuzzleHud::LightStageAbove(bool on) {
  Fade(*BackSpriteUp_, on ? kFever : kBright);
  Fade(*BackSpriteUpSteelyard_, on ? kFever : kBright);
}

void PuzzleHud::LightStageBelow(bool on) {
  Fade(*BackSpriteDown_, on ? kFever : kBright);
}

void PuzzleHud::ShowFeverEffect(bool on) {
  if (on) {
    FeverAnimationController_->object().SetActive(true);
    // Clears an end signal left over from the last fever, which could end the new one at once.
    FeverAnimationController_->ResetTrigger("EndTrigger");
  } else {
    FeverAnimationController_->SetParameter("EndTrigger");
  }
  LightStageAbove(on);
  LightStageBelow(on);
}

// --- the partner's skill ---

void PuzzleHud::ShowCutIn(bool on) {
  if (on) ShowSkillReady(false);
  ObjectSkillActive_->SetActive(on);
}

void PuzzleHud::ShowSkillBackEffect(const std::string& bundle) {
  // The old effect is let go here, so a later call can't tell it to finish twice.
  if (back_effect_) {
    // It plays to its end, and then destroys itself.
    if (auto* effect = back_effect_->GetBelow<AnimationController>()) effect->SetParameter("SkillFinish");
    back_effect_ = nullptr;
  }
  // Stored even when empty, so that a download still under way finds another name and is dropped.
  back_effect_name_ = bundle;
  if (bundle.empty()) return;
  Start([this, bundle]() -> Routine {
    const AssetRef effect =
        co_await TheAssetBundles().GetDownloadedAssetBundle(bundle, ArtKinds::AssetType::Puzzle);
    // Another call may have come during the download. If "a" was asked for and then "b", the late
    // "a" is not shown.
    if (effect && bundle == back_effect_name_)
      back_effect_ = InstantiateAsset(effect, bundle, AddPanel_.get());
  });
}

// --- beginning and end ---

void PuzzleHud::ShowAlarm(bool on) {
  // Lets callers repeat the same value without restarting the loop.
  if (on == AnimationTimeUpEffect_->object().IsActiveItself()) return;
  AnimationTimeUpEffect_->object().SetActive(on);
  // With 4.3 seconds left the loop starts at 5 - 4.3 = 0.7, so its beat falls on the full seconds.
  const float second = puzzle_->seconds_left;
  if (on) AnimationTimeUpEffect_->Play("TimeUp_Loop", std::ceil(second) - second);
}

Routine PuzzleHud::ShowTimeUp() {
  constexpr float kBeginning = 0.33f;  // skips the part in which the alarm fades
  AnimationTimeUpEffect_->object().SetActive(true);
  AnimationTimeUpEffect_->Play("TimeUp_finish", kBeginning);
  co_await Until([effect = AnimationTimeUpEffect_] { return !effect || effect->Share() >= 1; });
  AnimationTimeUpEffect_->object().SetActive(false);
}

void PuzzleHud::SetFoodsSeen(bool yes) {
  // Changes only the alpha; the objects in both panels stay active.
  AddFoodOnlyPanel_->SetAlpha(yes ? 1 : 0);
  AddPanel_->SetAlpha(yes ? 1 : 0);
}

}  // namespace game
