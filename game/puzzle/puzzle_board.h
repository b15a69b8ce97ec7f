#pragma once
// The board of the puzzle: what can be done with its foods, and how that looks.

#include <memory>

#include "engine/draw/picture.h"
#include "engine/object/object.h"
#include "game/names.h"
#include "state/common/timer.h"
#include "state/puzzle/puzzle_removal.h"

namespace game {

class PuzzleChainLine;
class PuzzleFoodPool;
class PuzzleHud;
class PuzzleSkillBase;

// Foods fall, are linked and fly away; this also handles combos, fever, hints and the partner's skill. The
// finger, skills and gimmicks change the board through these functions. The state is in the Puzzle.
// PuzzleGame starts and ends the game.
class PuzzleBoard : public Component {
 public:
  // The board that a component belongs to.
  static PuzzleBoard& Of(const Component& part) { return *part.object().GetAbove<PuzzleBoard>(); }

  // Sets up a new game, before the screen is visible.
  void Init(state::Puzzle game);
  state::Puzzle& puzzle() { return puzzle_; }
  PuzzleHud& View() const { return *View_; }
  PuzzleFoodPool& Foods() const { return *Foods_; }
  PuzzleChainLine& Line() const { return *Line_; }
  PuzzleSkillBase& Skill() const { return *skill_; }

  // Pauses foods, gauges, gimmicks, the clock and the finger until all returned objects are released.
  [[nodiscard]] std::shared_ptr<void> Pause();
  // Updates everything that changes by itself. PuzzleGame calls it once a frame.
  void Step();
  // Ends fever and hints, when time is up. Combos go on.
  void StopPlay();

  // --- the chain ---
  // Whether a finger may draw now.
  bool CanTouch() const;
  // A finger has reached the piece. False if the piece doesn't fit the chain.
  bool AddToChain(const state::Piece& food);
  // The finger has gone back: removes the last piece from the chain.
  void ShortenChain();
  // Ends the chain when the finger is lifted.
  state::Taken EndChain(const state::LetGo& how = {});
  // Removes the next taken food in the next frame, instead of waiting.
  void RemoveNextFoodNow() { food_remove_timer_.Set(0.01f); }

  // --- the hint: a chain that the player may have overlooked ---
  bool gives_hints = true;
  // Hides it until the player hesitates again.
  void HideHint();

  // --- the foods ---
  // Lets this many foods fall, as far as there is room.
  void DropFoods(int count);
  // Lets a bomb fall; `distance`: how far it reaches.
  state::Piece DropBomb(float distance = state::PuzzleRules::kNeighbourDistance);
  // Lets a seed with this picture fall.
  state::Piece DropSeed(PicturePtr picture);
  // Turn a piece into a large one, into another food (`kind`: PuzzlePiece::kind), or into a bomb.
  void MakeLarge(const state::Piece& food);
  void ChangeFood(const state::Piece& food, int kind);
  void ChangeToBomb(const state::Piece& food, float distance);
  // Adds main foods that a skill or a gimmick has found at a position on the board. They fly to the partner.
  void AddFoundMainFood(Vec2 place, int count);
  // A gimmick takes a piece off the board, and later makes it vanish. A new one then falls.
  void GiveFoodToGimmick(const state::Piece& food);
  void LetGimmickFoodVanish(const state::Piece& food);
  HANDLER(OnButtonFan);

  // --- time and fever ---
  // Adds or removes time, and updates the alarm for the last seconds.
  void AddTime(float seconds);
  // Starts a fever.
  void FeverStart();
  // Lights the board behind the foods, unless a fever or a skill keeps it dark.
  void ResetBackgroundColour();

  // --- the partner's skill ---
  HANDLER(OnSkillRun);
  HANDLER(SkillCutInEnd);
  // Uses a passive skill, without a cut-in.
  void AutoSkillRun();
  // Called by PuzzleSkill when it is done.
  void SkillEndCallback();

  void OnAfterFrame(float delta) override;

 private:
  // --- puzzle_board.cpp ---
  void SetPaused(bool on);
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

  FIELDS(Ref<PuzzleHud>, View_);
  FIELDS(Ref<PuzzleFoodPool>, Foods_);
  FIELDS(Ref<PuzzleChainLine>, Line_);

  state::Puzzle puzzle_;
  Ref<PuzzleSkillBase> skill_;
  std::shared_ptr<void> cut_in_;  // pauses the board

  state::Timer food_remove_timer_, fever_timer_, fever_remove_timer_, guide_view_timer_, combo_timer_,
      stir_timer_;
  int drops_ = 0;  // pieces that still have to fall
  bool is_guide_view_ = false;
};

}  // namespace game
