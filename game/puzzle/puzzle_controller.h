#pragma once
// A game of the puzzle, from よーい to its result.

#include "engine/draw/picture.h"
#include "engine/object/object.h"
#include "game/frame/scene_base.h"
#include "game/puzzle/puzzle_finger.h"
#include "state/common/timer.h"
#include "state/puzzle/puzzle_model.h"
#include "state/puzzle/puzzle_removal.h"
#include "state/puzzle/puzzle_result_model.h"

namespace game {

class PuzzleChainLine;
class PuzzleFoodCreator;
class PuzzleSkillBase;
class PuzzleView;
class UIPuzzlePauseView;

// Lets the game run: the clock, the finger, what falls and what flies away. How it stands is in the
// PuzzleModel, what one sees around the board is the PuzzleView's. Skills and gimmicks act on the board
// through the operations here, which also show what they do.
class PuzzleController : public SceneBase {
 public:
  static constexpr std::string_view kLayout = "puzzle/Puzzle";
  static void Describe(Description& d);

  // The game to whose screen a component belongs.
  static PuzzleController& Of(const Component& part) { return *part.object().GetAbove<PuzzleController>(); }

  // Sets a game with the player's partner up, behind the curtain. It begins once AssetBundleLoadComplete has
  // told that the player sees it.
  using SceneBase::Init;
  void Init(const PuzzleStageMasterData& stage, std::vector<uint64_t> use_item);
  // How it ends: the player gives it up, or it was played and the server has been told. The last picture
  // stays.
  std::function<void()> did_give_up;
  std::function<void(PuzzleResultModel played)> did_end;

  PuzzleModel& model() { return model_; }
  PuzzleView& View() const { return *View_; }
  PuzzleFoodCreator& Foods() const { return *Foods_; }
  PuzzleChainLine& Line() const { return *Line_; }
  PuzzleSkillBase& Skill() const { return *skill_; }

  // --- holding the game ---
  // The player pauses, or goes on. Nothing before the game has begun.
  void Stop();
  // Holds foods, gauges and gimmicks, or lets them go on; with `is_game_time_and_touch_disable_on` also clock
  // and finger. Nothing while the player pauses.
  void Wait(bool on, bool is_game_time_and_touch_disable_on);

  // --- the chain ---
  bool CanTouch() const;
  // A finger has come to the piece. False if it doesn't fit.
  bool AddSelectFood(const Piece& food);
  // The finger went back: the last piece leaves the chain.
  void CancelSelectFood();
  // The chain is let go; see puzzle_removal.h. Restarts the time for the combo if asked to.
  Taken RemoveSelectFood(
      bool last_touch_same_object, bool add_combo_timer_set_on,
      int remove_lowest_count = PuzzleDefine::kFoodRemoveLowestCount,
      PuzzleDefine::PuzzleRemoveFoodSpeed speed = PuzzleDefine::PuzzleRemoveFoodSpeed::Normal);
  // What was taken last goes with the next frame, instead of waiting its turn.
  void RemoveNextFoodNow() { food_remove_timer_.Set(0.01f); }
  // How many foods were taken at once, shown at a place of the board for so long.
  void SetRemoveCountView(int count, Vec2 place, float seconds);
  void SetGuideOff();

  // --- the foods ---
  // Lets a bomb fall; `distance`: how far it reaches.
  Piece AddDropBomb(float distance = PuzzleDefine::kFoodDistance);
  // Lets a seed fall that looks like this.
  Piece AddDropSeed(engine::PicturePtr picture);
  // A piece becomes a large one, another of the stage's foods, or a bomb.
  void SetPlusFood(const Piece& food);
  void ChangeObject(const Piece& food, int index_no);
  void ChangeToBomb(const Piece& food, float distance);
  // Main foods that were found at a place of the board; they fly to the partner.
  void GetMainFood(Vec2 place, int count);
  // A gimmick takes a piece off the board, then lets it vanish; a new one falls for it.
  void GiveFoodToGimmick(const Piece& food);
  void LetGimmickFoodVanish(const Piece& food);
  // Stirs everything up.
  void FoodFan();

  // --- time, fever, skill ---
  // More time, or less; the last seconds' alarm follows.
  void AddGameTimer(float seconds);
  void FeverStart(bool add_time_on);
  void FeverEnd();
  // Lights the board behind the foods, unless a fever or a skill wants it dark.
  void ResetBackgroundColour();
  // The player uses the partner's skill; a skill uses itself, without a cut-in; it has done its work.
  void SkillRun();
  void AutoSkillRun();
  void SkillEndCallback();

  // --- the screen's buttons and animations ---
  void OnButtonFan();
  void OnButtonStop();
  void OnSkillRun();
  void ReadyGoStart();
  void ReadyGoEnd();
  void ReadyGoExtendStart();
  void ReadyGoExtendEnd();
  void SkillCutInEnd();

  void OnFrame(float delta) override;
  void OnAfterFrame(float delta) override;

 private:
  // --- puzzle_controller.cpp: the way of a game ---
  void GameStart();
  void SetGimmick(int gimmick_no);
  Routine WaitForTutorial();
  void GameTimerUpdate(float delta);
  Routine TimeUp();
  void ComboTimerUpdate();
  void FeverUpdate();
  void GuideTimerUpdate();

  // --- puzzle_foods.cpp: what becomes of the foods ---
  void RemoveFoodUpdate();
  void TakeOff(bool by_blast);
  void AddDropFood(int count);
  void DropUpdate();
  void SetGuide(bool fan_if_none);
  float GetRemoveTime() const;
  void HoldPieces(bool on);
  void ShowDents();

  // --- puzzle_ending.cpp: from time-up to the result ---
  void GameEnd();
  Routine Ending();
  Routine Hurry();
  Routine AllGone();
  Routine LastBonus();
  Routine PlayerBonus();
  Routine ItemBonus();
  Routine Report();
  void StopGimmick(bool last_bonus);

  Ref<PuzzleView> View_;
  Ref<PuzzleFoodCreator> Foods_;
  Ref<PuzzleChainLine> Line_;

  PuzzleModel model_;
  PuzzleFinger finger_;
  Ref<PuzzleSkillBase> skill_;
  std::vector<int> gimmicks_;

  Timer food_remove_timer_, fever_timer_, fever_remove_timer_, guide_view_timer_, combo_timer_, stirred_;
  int drops_ = 0;     // pieces that still have to fall
  Pieces reachable_;  // from the chain's end; kept for its memory
  bool has_begun_ = false;
  Ref<UIPuzzlePauseView> menu_;
  bool wants_pause_ = false;  // the player has left the program
  std::shared_ptr<void> hears_leaving_;
};

}  // namespace game
