#pragma once
// The board of the puzzle: what can be done to its foods, and what one sees of that.

#include "engine/draw/picture.h"
#include "engine/object/object.h"
#include "game/names.h"
#include "state/common/timer.h"
#include "state/puzzle/puzzle_removal.h"

namespace game {

class PuzzleChainLine;
class PuzzleFoodCreator;
class PuzzleSkillBase;
class PuzzleView;

// Foods fall, are chained and fly away; combos, fever, hints and the partner's skill follow from that.
// Finger, skills and gimmicks act on the board through the operations here. How it stands is in the
// PuzzleModel. When a game begins and ends is the PuzzleController's business.
class PuzzleBoard : public Component {
 public:
  // The board on which a component stands.
  static PuzzleBoard& Of(const Component& part) { return *part.object().GetAbove<PuzzleBoard>(); }

  // A new game, still behind the curtain.
  void Init(state::PuzzleModel game);
  state::PuzzleModel& model() { return model_; }
  PuzzleView& View() const { return *View_; }
  PuzzleFoodCreator& Foods() const { return *Foods_; }
  PuzzleChainLine& Line() const { return *Line_; }
  PuzzleSkillBase& Skill() const { return *skill_; }

  // Foods, gauges, gimmicks, clock and finger stand still until nobody keeps what this gives any more.
  [[nodiscard]] std::shared_ptr<void> Hold();
  // One frame of all that moves by itself; PuzzleController calls it.
  void Step();
  // Time is up: fever, hints and combos end.
  void StopPlay();

  // --- the chain ---
  // Whether a finger may draw now.
  bool CanTouch() const;
  // A finger has come to the piece. False if that doesn't fit the chain.
  bool AddToChain(const state::Piece& food);
  // The finger went back: the last piece leaves the chain.
  void ShortenChain();
  // The finger lets the chain go.
  state::Taken EndChain(const state::LetGo& how = {});
  // What was taken last goes with the next frame, instead of waiting its turn.
  void RemoveNextFoodNow() { food_remove_timer_.Set(0.01f); }

  // --- the hint: a chain that the player may have overlooked ---
  bool gives_hints = true;
  // Until the player hesitates anew.
  void HideHint();

  // --- the foods ---
  // So many fall, as far as there is room.
  void DropFoods(int count);
  // Lets a bomb fall; `distance`: how far it reaches.
  state::Piece DropBomb(float distance = state::PuzzleDefine::kNeighbourDistance);
  // Lets a seed fall that looks like this.
  state::Piece DropSeed(PicturePtr picture);
  // A piece becomes a large one, another of the stage's foods (`kind`: PuzzlePiece::kind), or a bomb.
  void MakeLarge(const state::Piece& food);
  void ChangeFood(const state::Piece& food, int kind);
  void ChangeToBomb(const state::Piece& food, float distance);
  // A skill or a gimmick has found main foods at a place of the board; they fly to the partner.
  void FindMainFood(Vec2 place, int count);
  // A gimmick takes a piece off the board, and later lets it vanish; a new one falls for it.
  void GiveFoodToGimmick(const state::Piece& food);
  void LetGimmickFoodVanish(const state::Piece& food);
  HANDLER(OnButtonFan);

  // --- time and fever ---
  // More time, or less; the last seconds' alarm follows.
  void AddTime(float seconds);
  // The gauge is full.
  void FeverStart();
  // Lights the board behind the foods, unless a fever or a skill keeps it dark.
  void ResetBackgroundColour();

  // --- the partner's skill ---
  HANDLER(OnSkillRun);
  HANDLER(SkillCutInEnd);
  // A passive skill uses itself, without a cut-in.
  void AutoSkillRun();
  // PuzzleSkill has done its work.
  void SkillEndCallback();

  void OnAfterFrame(float delta) override;

 private:
  // --- puzzle_board.cpp ---
  void SetHeld(bool on);
  void ShowDents();
  void RemoveFoodUpdate();
  void TakeOff();
  void DropUpdate();
  void FoodFan();
  float GetRemoveTime() const;

  // --- puzzle_board_gauges.cpp ---
  void ComboTimerUpdate();
  void FeverUpdate();
  void FeverEnd();
  void GuideTimerUpdate();
  void SetGuide(bool fan_if_none);

  FIELDS(Ref<PuzzleView>, View_);
  FIELDS(Ref<PuzzleFoodCreator>, Foods_);
  FIELDS(Ref<PuzzleChainLine>, Line_);

  state::PuzzleModel model_;
  Ref<PuzzleSkillBase> skill_;
  std::shared_ptr<void> cut_in_;  // holds the board

  state::Timer food_remove_timer_, fever_timer_, fever_remove_timer_, guide_view_timer_, combo_timer_,
      stir_timer_;
  int drops_ = 0;  // pieces that still have to fall
  bool is_guide_view_ = false;
};

}  // namespace game
