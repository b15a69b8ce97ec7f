#pragma once
// What stands on the puzzle board and only bombs can drive away.

#include <optional>

#include "engine/ui/animator.h"
#include "engine/ui/tween.h"
#include "game/puzzle/puzzle_gimmick.h"

namespace game {

// Whatever a bomb hits brings one of the main foods.
class PuzzleFieldGimmick : public PuzzleGimmick {
 protected:
  // Whether the bomb reaches something from less than this distance; then the food flies.
  bool IsHit(const Object& target, const PuzzlePiece& bomb, float distance);
  // A pop where something stood.
  void ShowHit(const Object& target);
};

// Two of five stones stand at a time; every ten seconds others rise.
class PuzzleGimmickStone final : public PuzzleFieldGimmick {
 public:
  static void Describe(Description& d);

  void GimmickFirstStart() override { SetNextStones(); }
  bool GimmickStop(bool forcing_on, bool game_over) override;
  bool SetBombAttack(const PuzzlePiece& bomb) override;
  int64_t GetGimmickScore() const override { return wire::ValueDefine::PuzzleGimmickAttackScore::StoneScore; }
  void OnFrame(float delta) override;

 private:
  void SetNextStones();

  std::vector<Ref<Object>> ObjectStone_, ObjectAttackPoint_, ObjectAttackSprite_;
  Timer next_, rising_;
};

// Now and then one of five mushrooms comes up for ten seconds.
class PuzzleGimmickMushroom final : public PuzzleFieldGimmick {
 public:
  static void Describe(Description& d);

  void GimmickFirstStart() override { next_.Set(5); }
  bool GimmickStop(bool forcing_on, bool game_over) override;
  bool SetBombAttack(const PuzzlePiece& bomb) override;
  int64_t GetGimmickScore() const override {
    return wire::ValueDefine::PuzzleGimmickAttackScore::MushroomScore;
  }
  void OnFrame(float delta) override;

 private:
  void ComeUp();

  std::vector<Ref<Object>> ObjectStone_, ObjectAttackPoint_;
  std::vector<Ref<Animator>> AnimatorStone_;
  std::optional<size_t> up_;
  size_t sinks_ = 0;
  Timer next_, stay_, sinking_;
};

// Travels from corner to corner. Hit, it stays away for five seconds.
class PuzzleGimmickCyclone final : public PuzzleFieldGimmick {
 public:
  static void Describe(Description& d);

  void GimmickFirstStart() override { SetFirstPos(); }
  bool GimmickStop(bool forcing_on, bool game_over) override;
  bool SetBombAttack(const PuzzlePiece& bomb) override;
  int64_t GetGimmickScore() const override {
    return wire::ValueDefine::PuzzleGimmickAttackScore::CycloneScore;
  }
  // It has come to a corner.
  void SetNextIndexPos();

  void OnLayout() override { ObjectCyclone_->SetActive(false); }
  void OnFrame(float delta) override;

 private:
  void SetFirstPos();

  Ref<Object> ObjectCyclone_;
  Ref<TweenPosition> TweenNextPos_;
  size_t corner_ = 0;
  Timer away_;
};

}  // namespace game
