#pragma once
// What one sees around and above the foods: gauges, score, stage, banners.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/motions/animation_controller.h"
#include "state/puzzle/puzzle_model.h"

namespace game {

class PuzzleFoodCreator;
class UIBonusBanner;
class UIMainFoodSlot;
class UIPuzzleViewGetFoodCounter;

// Shows how the game stands. Whoever changes something in the model calls the operation that shows it.
class PuzzleView : public Component {
 public:
  static void Describe(Description& d);

  // A new game, still behind the curtain. The model must outlive the view.
  void Init(const PuzzleModel& model);
  // The main food is drawn by lot, then comes よーい.
  void GameStart();

  // Where to put things. Places in these are places of the board; the second lies above the stage.
  Object& GamePanel() const { return *addPanel_; }
  Object& EffectPanel() const { return *addEffectPanel_; }
  // Where taken foods fly to: the score, or the partner.
  Vec2 TargetOf(bool isMainFood) const;

  // --- gauges ---
  void SetGameTimer();
  // `left`: while a fever runs, the share that is left of it.
  void SetFever(float left = 1);
  void SetSkillProgress();
  void SetComboLabel();
  void SetScore();
  void SetSpecialFoodCount();

  // --- light ---
  // Only these foods are bright; the others are dark until ResetNonPicUpColor.
  void SetNextFoodPickUpColor(const Pieces& food);
  void ResetNonPicUpColor() { is_dark_ = false; }
  // Colours the foods for this frame.
  void ShowLight(const PuzzleFoodCreator& foods) const;
  // The board behind the foods, and the stage above and below it.
  void SetBackGroundColor(bool darkOn);
  void SetBackGroundUpEffect(bool darkOn);
  void SetBackGroundDownEffect(bool darkOn);
  void SetFeverEffect(bool on);

  // --- the partner's skill ---
  void ChangeSkillGaugeView(bool on) { ObjSkillGaugeFull_->SetActive(on); }
  // Her cut-in; at its end PuzzleController::SkillCutinEnd is called.
  void SetSkillRunView(bool on);
  // What is seen behind the foods as long as the skill works: the name of a bundle; empty ends it.
  void SetSkillBackEffect(const std::string& bundle);

  // --- beginning and end ---
  AnimationController& ReadyGo() const { return *readyGo_; }
  AnimationController& ReadyGoExtend() const { return *readyGoExtend_; }
  // The alarm of the last seconds, in step with the clock; it can be held.
  void SetTimeUpCountDownEffect(bool on);
  void SetTimeUpCountDownEffectWait(bool on) { AnimTimeUpEffect_->SetEnabled(!on); }
  // タイムアップ！
  Routine ShowTimeUp();
  // Without the foods nobody can plan ahead while the clock stands.
  void SetFoodsSeen(bool yes);
  UIBonusBanner& LastBonus() const { return *ObjLastBonus_; }
  UIBonusBanner& PlayerBonus() const { return *ObjPlayerBonus_; }
  UIBonusBanner& ItemBonus() const { return *ObjItemBonus_; }

 private:
  using Picture = Ref<UISpriteAssetBundle>;

  const PuzzleModel* model_ = nullptr;
  Pieces bright_;
  bool is_dark_ = false;
  Ref<Object> back_effect_;
  std::string back_effect_name_;

  Ref<Object> addPanel_, addFoodOnlyPanel_, addEffectPanel_;
  Picture backSprite_, backSpriteUp_, backSpriteDown_, backSpriteFront_;
  Ref<Sprite> backSpriteUpSteelyard_;
  Ref<Object> backSpriteNormalTimer_, backSpriteSpecialTimer_;
  Ref<Label> LblTimer_, LblComboCount_, LblAddMainFoodCount_;
  Ref<Sprite> SpTimer_, SpFever_, SpSkill_;
  Picture SpCharacterIcon_, SpSkillCutin_;
  Ref<Object> comboView_, ObjStopButton_, ObjSkillGaugeFull_, ObjSkillActive_;
  Ref<UIMainFoodSlot> Slot_;
  Ref<UIPuzzleViewGetFoodCounter> foodGetCounter_;
  Ref<AnimationController> readyGo_, readyGoExtend_, feverAnimationController_;
  Ref<Animator> AnimTimeUpEffect_;
  Ref<UIBonusBanner> ObjLastBonus_, ObjPlayerBonus_, ObjItemBonus_;
};

}  // namespace game
