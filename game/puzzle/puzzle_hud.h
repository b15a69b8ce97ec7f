#pragma once
// Everything around and above the foods: gauges, score, stage, banners.

#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "game/assets/bundle_sprite.h"
#include "game/uikit/animation_controller.h"
#include "state/puzzle/puzzle.h"

namespace game {

class BonusBanner;
class MainFoodSlot;
class PuzzleFoodPool;
class ScoreScale;

// Shows the state of the game. After changing something in the puzzle, call the function that shows it.
class PuzzleHud : public Component {
 public:
  // Sets up a new game, before the screen is visible. The puzzle must outlive the view.
  void Init(const state::Puzzle& puzzle);
  // Draws the main food, then shows よーい.
  void GameStart();

  // Parents for other objects, in coordinates of the board. The second one is above the stage.
  Object& GamePanel() const { return *AddPanel_; }
  Object& EffectPanel() const { return *AddEffectPanel_; }
  // Where taken foods fly to: the score, or the partner.
  Vec2 TargetOf(bool is_main_food) const;

  // --- gauges ---
  void ShowTime();
  // `left`: while a fever runs, the share that is left of it.
  void ShowFever(float left = 1);
  void ShowSkillGauge();
  void ShowCombo();
  void ShowScore();
  void ShowFoundMainFoods();

  // --- light ---
  // Only these foods are bright; all others are dark until EndHighlight.
  void Highlight(const state::Pieces& food);
  void EndHighlight() { is_dark_ = false; }
  // Colours the foods for this frame.
  void ShowLight(const PuzzleFoodPool& foods) const;
  // Darkens the board behind the foods.
  void DarkenBoard(bool on);
  // Light up the stage above and below the board, for a fever or a new rank.
  void LightStageAbove(bool on);
  void LightStageBelow(bool on);
  void ShowFeverEffect(bool on);

  // --- the partner's skill ---
  // Shows that its gauge is full.
  void ShowSkillReady(bool on) { ObjectSkillGaugeFull_->SetActive(on); }
  // The partner's cut-in; at its end PuzzleBoard::SkillCutInEnd is called.
  void ShowCutIn(bool on);
  // Shows a bundle behind the foods while a skill is running; an empty name removes it.
  void ShowSkillBackEffect(const std::string& bundle);

  // --- beginning and end ---
  AnimationController& ReadyGo() const { return *ReadyGo_; }
  AnimationController& ReadyGoExtend() const { return *ReadyGoExtend_; }
  // The alarm for the last seconds, in step with the clock. SetAlarmPaused pauses it.
  void ShowAlarm(bool on);
  void SetAlarmPaused(bool on) { AnimationTimeUpEffect_->SetEnabled(!on); }
  // タイムアップ！
  Routine ShowTimeUp();
  // Shows that a touch speeds up the bonuses.
  void ShowHurry(bool on) { ObjectHurry_->SetActive(on); }
  // Hides the foods while the clock is paused, so that the player can't plan ahead.
  void SetFoodsSeen(bool yes);
  BonusBanner& LastBonus() const { return *ObjectLastBonus_; }
  BonusBanner& PlayerBonus() const { return *ObjectPlayerBonus_; }
  BonusBanner& ItemBonus() const { return *ObjectItemBonus_; }

 private:
  using Picture = Ref<BundleSprite>;

  const state::Puzzle* puzzle_ = nullptr;
  state::Pieces bright_;
  bool is_dark_ = false;
  Ref<Object> back_effect_;
  std::string back_effect_name_;

  FIELDS(Ref<Object>, AddPanel_, AddFoodOnlyPanel_, AddEffectPanel_);
  FIELDS(Picture, BackSprite_, BackSpriteUp_, BackSpriteDown_, BackSpriteFront_);
  FIELDS(Ref<Sprite>, BackSpriteUpSteelyard_);
  FIELDS(std::vector<Ref<Object>>, BackSpriteNormalTimer_,
         BackSpriteSpecialTimer_);  // for seconds, and for chains
  FIELDS(Ref<Label>, LabelTimer_, LabelComboCount_, LabelAddMainFoodCount_);
  FIELDS(Ref<Sprite>, SpriteTimer_, SpriteFever_, SpriteSkill_);
  FIELDS(Picture, SpriteCharacterIcon_, SpriteSkillCutIn_);
  FIELDS(Ref<Object>, ObjectHurry_);
  FIELDS(Ref<Object>, ComboView_, ObjectStopButton_, ObjectSkillGaugeFull_, ObjectSkillActive_);
  FIELDS(Ref<MainFoodSlot>, Slot_);
  FIELDS(Ref<ScoreScale>, FoodGetCounter_);
  FIELDS(Ref<AnimationController>, ReadyGo_, ReadyGoExtend_, FeverAnimationController_);
  FIELDS(Ref<Animator>, AnimationTimeUpEffect_);
  FIELDS(Ref<BonusBanner>, ObjectLastBonus_, ObjectPlayerBonus_, ObjectItemBonus_);
};

}  // namespace game
