/*
 * Shows the state of a puzzle game around the foods: gauges, labels, stage pictures, light and
 * effects. Init keeps a pointer to the model and paints the first values, so it must run before
 * the other methods that read the model. After that each gauge or label changes only when its
 * method is called, which reads the current value from the model. The light on the foods takes two
 * steps: one method records which foods are bright, and ShowLight later colours the widgets
 * accordingly. Effects are switched through their objects and animation triggers, and some play on
 * after the call that ends them.
 */
#include "game/puzzle/puzzle_view.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/tween.h"
#include "game/assets/asset_template.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/ui_bonus_banner.h"
#include "game/puzzle/ui_main_food_slot.h"
#include "game/puzzle/ui_puzzle_view_get_food_counter.h"
#include "game/uikit/motions/caction.h"
#include "state/cards/character_data.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

// The stage above and below dims further in a fever, to 0.35, than the foods and the board behind
// them, to 0.5.
constexpr Colour kBright{}, kDark{0.5f, 0.5f, 0.5f}, kFever{0.35f, 0.35f, 0.35f};

// 3 of 12 gives 0.25. A maximum of 0 gives 0 instead of a division by zero; a count above the
// maximum isn't cut off and gives more than 1.
float Share(int count, int most) {
  return most > 0 ? static_cast<float>(count) / static_cast<float>(most) : 0;
}

// Softly, by the tween in the layout.
void Fade(const Component& picture, Colour to) {
  // Every picture passed in must have a TweenColour in the layout, as it is used without a check.
  auto& fade = *picture.Get<TweenColour>();
  fade.SetTo(to);
  fade.Play();
}

}  // namespace

COMPONENT(PuzzleView)
void PuzzleView::Describe(Description& d) {
  using V = PuzzleView;
  d.Fields<&V::addPanel_, &V::addFoodOnlyPanel_, &V::addEffectPanel_, &V::backSprite_, &V::backSpriteUp_,
           &V::backSpriteDown_, &V::backSpriteFront_, &V::backSpriteUpSteelyard_, &V::backSpriteNormalTimer_,
           &V::backSpriteSpecialTimer_, &V::LblTimer_, &V::LblComboCount_, &V::LblAddMainFoodCount_,
           &V::SpTimer_, &V::SpFever_, &V::SpSkill_, &V::SpCharacterIcon_, &V::SpSkillCutin_, &V::comboView_,
           &V::ObjStopButton_, &V::ObjSkillGaugeFull_, &V::ObjSkillActive_, &V::Slot_, &V::foodGetCounter_,
           &V::readyGo_, &V::readyGoExtend_, &V::feverAnimationController_, &V::AnimTimeUpEffect_,
           &V::ObjLastBonus_, &V::ObjPlayerBonus_, &V::ObjItemBonus_>();
}

void PuzzleView::Init(const PuzzleModel& model) {
  // Set before anything else, because the methods called at the end of Init read the model through
  // this pointer.
  model_ = &model;
  const uint64_t partner = model.Character->CharacterId;
  SpCharacterIcon_->SetSpriteCharaSkillButtonIcon(partner);
  SpSkillCutin_->SetSpritePuzzleCutIn(partner);
  backSprite_->SetSpritePuzzleViewBack(model.StageId);
  backSpriteUp_->SetSpritePuzzleViewUp(model.StageId);
  backSpriteDown_->SetSpritePuzzleViewDown(model.StageId);
  backSpriteFront_->SetSpritePuzzleViewFront(model.StageId);
  // Just one of the two groups is visible: the one for seconds or the one for counted chains.
  backSpriteNormalTimer_->SetActive(!model.CountsChains());
  backSpriteSpecialTimer_->SetActive(model.CountsChains());
  ObjStopButton_->SetActive(!TutorialManager::Util::IsExecuting());
  foodGetCounter_->Init(model);
  foodGetCounter_->SetScoreLabel();
  SetGameTimer();
  SetFever();
  SetSkillProgress();
  SetComboLabel();
}

void PuzzleView::GameStart() {
  Slot_->Run(*model_);
  // An empty list makes all foods dark until the highlight is ended.
  SetNextFoodPickUpColor({});
  SetBackGroundColor(true);
  readyGo_->object().SetActive(true);
}

Vec2 PuzzleView::TargetOf(bool isMainFood) const {
  const Object& target = isMainFood ? SpCharacterIcon_->object() : foodGetCounter_->ScoreBar();
  // An offset between two world positions. It isn't converted to any scale or rotation of the
  // panel.
  return (target.WorldPosition() - addPanel_->WorldPosition()).xy();
}

// --- gauges ---

void PuzzleView::SetGameTimer() {
  // The time is cut to hundredths before it is rounded up, so tiny remainders don't show an extra
  // second: 12.004 becomes 12.00 and shows 12, while 12.345 becomes 12.34 and shows 13.
  const PuzzleModel& model = *model_;
  if (model.CountsChains()) {
    LblTimer_->SetText(fmt::to_string(model.GameModeCount));
    return;
  }
  // A second counts until it has passed.
  LblTimer_->SetText(fmt::to_string(static_cast<int>(std::ceil(std::floor(model.LastGameTime * 100) / 100))));
  // The time left can exceed the maximum: 66 of 60 seconds would be 1.1, and is held at 1.
  SpTimer_->SetFill(std::min(1.f, model.LastGameTime / model.LastGameTimeMax));
}

void PuzzleView::SetFever(float left) {
  // `left` matters only during a fever; otherwise the bar shows the collected share, such as 30 of
  // 40 as 0.75.
  SpFever_->SetFill(model_->isFever() ? left : Share(model_->FeverCounter, model_->FeverMax));
}

void PuzzleView::SetSkillProgress() {
  // The fill shrinks as the counter grows: 6 of 24 leaves 0.75, and a full counter leaves 0.
  SpSkill_->SetFill(1 - Share(model_->SkillCounter, model_->SkillCounterMax));
}

void PuzzleView::SetComboLabel() {
  comboView_->SetActive(model_->ComboCounter > 0);
  // Only the displayed number is capped; the model's counter is untouched.
  LblComboCount_->SetText(
      fmt::to_string(std::min(model_->ComboCounter, PuzzleDefine::DPuzzleViewMaxComboMax)));
}

void PuzzleView::SetScore() {
  foodGetCounter_->SetScoreLabel();
  foodGetCounter_->SetRankView();
}

void PuzzleView::SetSpecialFoodCount() {
  LblAddMainFoodCount_->SetText(fmt::format("+ {}", model_->SpecialGetMainFoodCount));
  constexpr Vec3 kLarge{1.35f, 2, 1}, kUsual{1, 1, 1};
  Object* label = &LblAddMainFoodCount_->object();
  // Grows for 0.15 seconds and shrinks for another 0.15. The second part starts at the size where
  // the first ends, so the label doesn't jump.
  CAction::Util::RunAsCoroutine(
      this, CAction::Sequence::Create({CAction::Scale::Create(label, 0.15f, kUsual, kLarge),
                                       CAction::Scale::Create(label, 0.15f, kLarge, kUsual)}));
}

// --- light ---

void PuzzleView::SetNextFoodPickUpColor(const Pieces& food) {
  bright_ = food;
  is_dark_ = true;
}

void PuzzleView::ShowLight(const PuzzleFoodCreator& foods) const {
  for (const Piece& food : model_->FoodsData) {
    // While nothing is highlighted every food counts as bright, whatever list is left over from
    // before.
    const bool is_bright = !is_dark_ || std::ranges::find(bright_, food) != bright_.end();
    foods.Of(*food).SetColour(is_bright ? kBright : kDark);
  }
}

void PuzzleView::SetBackGroundColor(bool darkOn) {
  Fade(*backSprite_, darkOn ? kDark : kBright);
}

void PuzzleView::SetBackGroundUpEffect(bool darkOn) {
  Fade(*backSpriteUp_, darkOn ? kFever : kBright);
  Fade(*backSpriteUpSteelyard_, darkOn ? kFever : kBright);
}

void PuzzleView::SetBackGroundDownEffect(bool darkOn) {
  Fade(*backSpriteDown_, darkOn ? kFever : kBright);
}

void PuzzleView::SetFeverEffect(bool on) {
  if (on) {
    feverAnimationController_->object().SetActive(true);
    // Clears an end trigger that may be left from an earlier fever, which could otherwise end this
    // one right away.
    feverAnimationController_->ResetTrigger("EndTrigger");
  } else {
    // The object stays active here, so that the closing animation can be seen.
    feverAnimationController_->SetParameter("EndTrigger");
  }
  SetBackGroundUpEffect(on);
  SetBackGroundDownEffect(on);
}

// --- the partner's skill ---

void PuzzleView::SetSkillRunView(bool on) {
  // A running skill hides the sign of the full gauge; switching the run view off doesn't bring it
  // back.
  if (on) ChangeSkillGaugeView(false);
  ObjSkillActive_->SetActive(on);
}

void PuzzleView::SetSkillBackEffect(const std::string& bundle) {
  if (back_effect_) {
    // It plays out, and then ends itself.
    if (auto* effect = back_effect_->GetBelow<AnimationController>()) effect->SetParameter("SkillFinish");
    back_effect_ = nullptr;
  }
  // Remembered even when empty, so that a bundle still loading can tell whether it is wanted.
  back_effect_name_ = bundle;
  if (bundle.empty()) return;
  AssetBundleManager::Inst()->GetAssetBundleAndNullCheck(
      bundle, AssetBundleDefine::AssetType::puzzle, Guard(this, [this, bundle](const AssetRef& effect) {
        // If another effect was requested, or the effect was ended, during loading, the names
        // differ and the late bundle isn't shown.
        if (effect && bundle == back_effect_name_)
          back_effect_ = InstantiateAsset(effect, bundle, addPanel_.get());
      }));
}

// --- beginning and end ---

void PuzzleView::SetTimeUpCountDownEffect(bool on) {
  // Repeated calls with the same value must not restart the loop.
  if (on == AnimTimeUpEffect_->object().IsActiveItself()) return;
  AnimTimeUpEffect_->object().SetActive(on);
  // Starts the loop at the part of the second that has already passed: with 4.3 seconds left, at 5
  // - 4.3 = 0.7. That keeps the beat in step with the clock.
  const float second = model_->LastGameTime;
  if (on) AnimTimeUpEffect_->Play("TimeUp_Loop", std::ceil(second) - second);
}

Routine PuzzleView::ShowTimeUp() {
  constexpr float kBeginning = 0.33f;  // as long as the alarm fades
  // The alarm may have been off, so the object is activated before its animation is played.
  AnimTimeUpEffect_->object().SetActive(true);
  AnimTimeUpEffect_->Play("TimeUp_finish", kBeginning);
  co_await Until([effect = AnimTimeUpEffect_] { return !effect || effect->Share() >= 1; });
  AnimTimeUpEffect_->object().SetActive(false);
}

void PuzzleView::SetFoodsSeen(bool yes) {
  // Only the transparency changes; the panels stay active, and what is on them keeps its state.
  addFoodOnlyPanel_->SetAlpha(yes ? 1 : 0);
  addPanel_->SetAlpha(yes ? 1 : 0);
}

}  // namespace game
