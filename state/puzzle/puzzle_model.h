#pragma once
// A game of the puzzle as it stands.

#include <deque>
#include <map>

#include "state/puzzle/puzzle_piece.h"
#include "state/puzzle/puzzle_stage_master_data.h"

namespace game {

class CharacterData;
class FoodData;

// The board, the chain under the finger, what is on its way off the board, the gauges and the score. It knows
// no screen: the controller shows what changes here, skills and gimmicks read and change it too.
//
// What a chain may take is in puzzle_chain.h, what it takes in puzzle_removal.h, what that is worth in
// puzzle_score.h.
class PuzzleModel {
 public:
  PuzzleModel() = default;
  // A new game. Chance chooses the main food, and what an item leaves out; never a specialty of the card.
  PuzzleModel(const PuzzleStageMasterData& stage, std::shared_ptr<CharacterData> card,
              std::vector<uint64_t> useItem);

  // --- what is played ---
  uint64_t StageId = 0;
  PuzzleDefine::EPuzzleGameMode GameMode = PuzzleDefine::EPuzzleGameMode::Normal;
  std::shared_ptr<CharacterData> Character;  // the partner, as she was at the start
  std::vector<uint64_t> UseItem;             // items of the stage that were taken along
  // What falls, in the order that kFood::indexNo counts. The main food fills the partner's gauge.
  std::vector<std::shared_ptr<FoodData>> FoodKinds;
  uint64_t MainFoodId = 0;
  bool CountsChains() const { return GameMode == PuzzleDefine::EPuzzleGameMode::CountDown; }
  // Of these ids, those that the card has as a specialty count double.
  bool CheckForteId(uint64_t puzzleFoodId) const;

  int FoodBigChainCount = 0;  // a chain that counts for so many makes its neighbours large

  // --- how the game stands ---
  bool isGameStart = false;  // from スタート！ to time-up
  bool isGameEnd = false;    // after all bonuses
  bool isStop = false;       // the player pauses
  bool isMainWait = false;   // a skill holds the board
  bool isWait = false;       // neither clock nor finger counts
  bool isExtended = false;   // more time was offered, which happens once
  bool isGuideView = false;  // the hint shows a chain
  bool isGuideOff = false;   // a skill wants no hints
  // Finger and clock count.
  bool IsPlaying() const { return isGameStart && !isWait && !isStop; }

  // --- time: seconds, or chains where those are counted ---
  float LastGameTime = 0, LastGameTimeMax = 0;
  int GameModeCount = 0, GameModeCountMax = 0;
  void AddGameTimer(float seconds);
  // Neither seconds nor chains are left.
  bool IsTimeUp() const { return CountsChains() ? GameModeCount <= 0 : LastGameTime <= 0; }

  // --- the board ---
  Pieces FoodsData;
  Pieces RemoveTargetGimmickFood;  // taken by a gimmick, and not gone yet
  std::vector<Ref<PuzzleGimmickBase>> GimmickObject;
  // Those who stand on the board; absent ones are left out.
  template <typename Call>
  void ForEachGimmick(Call call) const {
    for (const auto& gimmick : GimmickObject) {
      if (gimmick) call(*gimmick);
    }
  }
  // Room for one more piece.
  bool HasRoom() const;
  // A new piece of that kind, a bomb or a seed is on the board.
  Piece AddFood(int indexNo, size_t slot);
  Piece AddBom(float distance, size_t slot);
  Piece AddSeed(size_t slot);
  // It turns into another kind, with rules of its own.
  void ChangeFood(kFood& food, int indexNo) const;
  // Off the board, into the hands of a gimmick; RemoveGimmickFood lets go of it.
  void RemoveFood(const Piece& food);
  void RemoveGimmickFood(const Piece& food) { std::erase(RemoveTargetGimmickFood, food); }
  Pieces GetBomFood() const;
  Pieces GetPlusFood() const;
  Pieces GetNonPlusFood() const;

  // --- the chain that is being drawn, in its order ---
  Pieces SelectFoodData;
  bool isSelected() const { return !SelectFoodData.empty(); }
  // The kind that it is made of; -1 without one, and after a bomb.
  int SelectIndexNo() const { return isSelected() ? SelectFoodData.front()->indexNo : -1; }
  // Nothing if it is in it already.
  void AddSelectFood(const Piece& food);
  bool IsSelected(const Piece& food) const;
  // For how many foods it counts.
  int GetSelectPlusCount() const;

  // --- what was taken goes off the board, chain after chain, piece by piece ---
  struct Batch {
    Pieces foods;
    PuzzleDefine::EPuzzleRemoveFoodSpeed speed;
  };
  std::deque<Batch> RemoveNowFood;
  // The chain becomes the last batch. What marks its pieces may let go of them.
  void SetRemoveFood(PuzzleDefine::EPuzzleRemoveFoodSpeed speed);
  // The first batch that stands still goes on.
  void ChangeRemoveFoodSpeedToStopFirst(PuzzleDefine::EPuzzleRemoveFoodSpeed speed);

  // What a piece brought.
  struct Harvest {
    Piece food;
    bool isMainFood = false;
    bool fillsSkill = false;   // the partner's skill is ready now
    bool beginsFever = false;  // the fever's gauge is full now
    bool isLastOfBatch = false;
  };
  // Takes the next piece off. The skill may refuse to fill its gauge; then the fever gets the main food too.
  Harvest RemoveOneFood(bool skillGaugeUp);
  // Main foods that a skill or a gimmick has found.
  void GetMainFood(int count);

  // --- gauges ---
  int FeverCounter = 0, FeverMax = 0;
  float FeverTime = 0, FeverAddTime = 0;  // how long a fever lasts, and what it adds to the clock
  bool isFever() const { return FeverMax > 0 && FeverCounter >= FeverMax; }
  int SkillCounter = 0, SkillCounterMax = 0;
  bool isSkillOk() const { return SkillCounterMax > 0 && SkillCounter >= SkillCounterMax; }
  // The skill is used.
  void ResetSkillCount();

  // --- combos ---
  int ComboCounter = 0, ComboMax = 0;
  void AddComboCounter();
  void ResetComboCounter();
  // The combo has earned a bomb; the next one is due later.
  bool CheckComboBomDropOk() const { return isGameStart && ComboCounter >= next_combo_bom_; }
  void SetNextComboBomTimming();

  // --- score ---
  int64_t Score = 0;      // so far
  int64_t BaseScore = 0;  // of one piece
  // SymbolDefine::ScoreRank, and how far from there to the next, 0 to 1; 0 at the highest.
  int GetNowRank() const;
  float GetScoraRateInBordet() const;

  // --- what the result tells ---
  std::map<uint64_t, int> GetFoodAll;  // by PuzzleFoodId, each food of the stage
  int SpecialGetMainFoodCount = 0;     // found by skills and gimmicks
  int BomAttackCount = 0;
  int SkillRunCount = 0;

 private:
  void LeaveOneOut();
  bool IsForte(const FoodData& food) const;
  // Doubled in a fever, and again for a specialty.
  void AddGetFood(uint64_t puzzleFoodId, int count);
  // True if that has filled the gauge.
  static bool Fill(int& gauge, int max, int points);

  int next_combo_bom_ = PuzzleDefine::NextComboBom(0);
};

}  // namespace game
