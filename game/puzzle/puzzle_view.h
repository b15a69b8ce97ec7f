#pragma once
// What one sees around and above the foods: gauges, score, stage, banners.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/animation_controller.h"
#include "state/puzzle/puzzle_model.h"

namespace game {

class PuzzleFoodCreator;
class UIBonusBanner;
class UIMainFoodSlot;
class UIPuzzleViewGetFoodCounter;

// Shows how the game stands. Whoever changes something in the model calls the operation that shows it.
class PuzzleView : public Component {
 public:
  // A new game, still behind the curtain. The model must outlive the view.
  void Init(const state::PuzzleModel& model);
  // The main food is drawn by lot, then comes よーい.
  void GameStart();

  // Where to put things. Places in these are places of the board; the second lies above the stage.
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
  void ShowLight(const PuzzleFoodCreator& foods) const;
  // The board behind the foods.
  void DarkenBoard(bool on);
  // The stage above and below the board, bright for a fever or a new rank, or as it is.
  void LightStageAbove(bool on);
  void LightStageBelow(bool on);
  void ShowFeverEffect(bool on);

  // --- the partner's skill ---
  // Its gauge is full.
  void ShowSkillReady(bool on) { ObjectSkillGaugeFull_->SetActive(on); }
  // The partner's cut-in; at its end PuzzleBoard::SkillCutInEnd is called.
  void ShowCutIn(bool on);
  // What is seen behind the foods as long as the skill works: the name of a bundle; empty ends it.
  void ShowSkillBackEffect(const std::string& bundle);

  // --- beginning and end ---
  AnimationController& ReadyGo() const { return *ReadyGo_; }
  AnimationController& ReadyGoExtend() const { return *ReadyGoExtend_; }
  // The alarm of the last seconds, in step with the clock, which may be held.
  void ShowAlarm(bool on);
  void HoldAlarm(bool on) { AnimationTimeUpEffect_->SetEnabled(!on); }
  // タイムアップ！
  Routine ShowTimeUp();
  // The sign that a touch hurries the bonuses on.
  void ShowHurry(bool on) { ObjectHurry_->SetActive(on); }
  // Without the foods nobody can plan ahead while the clock stands.
  void SetFoodsSeen(bool yes);
  UIBonusBanner& LastBonus() const { return *ObjectLastBonus_; }
  UIBonusBanner& PlayerBonus() const { return *ObjectPlayerBonus_; }
  UIBonusBanner& ItemBonus() const { return *ObjectItemBonus_; }

 private:
  using Picture = Ref<UISpriteAssetBundle>;

  const state::PuzzleModel* model_ = nullptr;
  state::Pieces bright_;
  bool is_dark_ = false;
  Ref<Object> back_effect_;
  std::string back_effect_name_;

  FIELDS(Ref<Object>, AddPanel_, AddFoodOnlyPanel_, AddEffectPanel_);
  FIELDS(Picture, BackSprite_, BackSpriteUp_, BackSpriteDown_, BackSpriteFront_);
  FIELDS(Ref<Sprite>, BackSpriteUpSteelyard_);
  FIELDS(std::vector<Ref<Object>>, BackSpriteNormalTimer_,
         BackSpriteSpecialTimer_);  // where seconds, or chains count
  FIELDS(Ref<Label>, LabelTimer_, LabelComboCount_, LabelAddMainFoodCount_);
  FIELDS(Ref<Sprite>, SpriteTimer_, SpriteFever_, SpriteSkill_);
  FIELDS(Picture, SpriteCharacterIcon_, SpriteSkillCutIn_);
  FIELDS(Ref<Object>, ObjectHurry_);
  FIELDS(Ref<Object>, ComboView_, ObjectStopButton_, ObjectSkillGaugeFull_, ObjectSkillActive_);
  FIELDS(Ref<UIMainFoodSlot>, Slot_);
  FIELDS(Ref<UIPuzzleViewGetFoodCounter>, FoodGetCounter_);
  FIELDS(Ref<AnimationController>, ReadyGo_, ReadyGoExtend_, FeverAnimationController_);
  FIELDS(Ref<Animator>, AnimationTimeUpEffect_);
  FIELDS(Ref<UIBonusBanner>, ObjectLastBonus_, ObjectPlayerBonus_, ObjectItemBonus_);
};

}  // namespace game
