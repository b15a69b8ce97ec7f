#pragma once
// A game of the puzzle that is over.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class CharacterData;

// What the game hands to its result screen.
struct PuzzleResultModel {
  uint64_t StageId = 0;
  int64_t Score = 0;  // with all bonuses
  int64_t ComboMax = 0;
  uint64_t MainFoodId = 0;                   // the piece that was the main one
  int MainFoodNum = 0;                       // foods of it that were found on the way
  std::shared_ptr<CharacterData> Character;  // the partner's card from before the game
  bool IsHighScore = false;
  bool IsBooked = false;  // the server has taken the result: only then are there foods

  // --- what follows from it ---
  // See wire/rules/prizes.h.
  float RankShare() const;
  // SymbolDefine::ScoreRank
  int Rank() const;

  // The foods won, the main one first, without those that were found on the way.
  struct Counter {
    uint64_t Id;  // of the kitchen's food
    int Count;

    bool operator==(const Counter&) const = default;
  };
  std::vector<Counter> FoodsWon() const;

  // How much experience lies between the partner of the game and `after`.
  int ExpWon(const CharacterData& after) const;

  // What friends are told.
  std::string ScoreText() const;
};

}  // namespace game
