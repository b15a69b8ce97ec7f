#pragma once
// What chooses single pieces of the puzzle board, again and again. Their marks stand in puzzle_marks.h.

#include "engine/draw/sprite.h"
#include "game/puzzle/puzzle_gimmick.h"

namespace game {

// Comes every few seconds, never quite when one expects it.
class PuzzlePieceGimmick : public PuzzleGimmick {
 public:
  void GimmickFirstStart() override { SetNextTime(); }
  bool GimmickStop(bool forcing_on, bool game_over) override;
  void OnFrame(float delta) override;

 protected:
  PuzzlePieceGimmick(float least, float most) : least_(least), most_(most) {}
  virtual void Come() = 0;
  // Once it was stopped it marks nothing any more, though its effect may still play.
  bool IsOver() const { return !time_.IsRunning(); }

 private:
  void SetNextTime();

  float least_, most_;  // seconds
  Timer time_;
};

// Fairies sit down on three foods at once.
class PuzzleGimmickFoodFire final : public PuzzlePieceGimmick {
 public:
  PuzzleGimmickFoodFire() : PuzzlePieceGimmick(8, 13) {}

 private:
  void Come() override;
};

// A cake bursts and hides a bomb in a food.
class PuzzleGimmickFoodBomb final : public PuzzlePieceGimmick {
 public:
  PuzzleGimmickFoodBomb() : PuzzlePieceGimmick(8, 13) {}

 private:
  void Come() override;
  void OnStartEffectEnd();
};

// A cloud leaves a seed behind, unless there is one.
class PuzzleGimmickRain final : public PuzzlePieceGimmick {
 public:
  static void Describe(Description& d);

  PuzzleGimmickRain() : PuzzlePieceGimmick(5, 8) {}
  bool GimmickStop(bool forcing_on, bool game_over) override;
  void OnStartEffectEnd();

 private:
  void Come() override;

  Ref<Object> ObjectGimmickCloud_;
  Ref<Sprite> SpriteSeed_;
};

}  // namespace game
