#pragma once
// What stands on the puzzle board and only bombs can drive away.

#include "engine/ui/animator.h"
#include "engine/ui/tween.h"
#include "state/common/timer.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "wire/values.h"

namespace game {

// Whatever a bomb hits brings one of the main foods.
class PuzzleFieldGimmick : public PuzzleGimmickBase {
 protected:
  // Whether the bomb reaches something from less than this distance; then the food flies.
  bool IsHit(const Object& target, const kFood& bom, float distance);
  // A pop where something stood.
  void ShowHit(const Object& target);
};

// Two of five stones stand at a time; every ten seconds others rise.
class PuzzleGimmickStone final : public PuzzleFieldGimmick {
 public:
  static void Describe(Description& d);

  void GimmickFirstStart() override { SetNextStones(); }
  bool GimmickStop(bool forcingOn, bool gameOver) override;
  void GimmickWait(bool on) override;
  bool SetBomAttack(const kFood& bom) override;
  int64_t GetGimmickScore() const override { return wire::ValueDefine::PuzzleGimmickAttackScore::StoneScore; }
  void OnFrame(float delta) override;

 private:
  void SetNextStones();

  std::vector<Ref<Object>> ObjStone_, ObjAttackPoint_, ObjAttackSprite_;
  std::vector<Ref<Animator>> AnmStone_;
  Timer next_, rising_;
};

// Travels from corner to corner. Hit, it stays away for five seconds.
class PuzzleGimmickCyclone final : public PuzzleFieldGimmick {
 public:
  static void Describe(Description& d);

  void GimmickFirstStart() override { SetFirstPos(); }
  bool GimmickStop(bool forcingOn, bool gameOver) override;
  void GimmickWait(bool on) override;
  bool SetBomAttack(const kFood& bom) override;
  int64_t GetGimmickScore() const override {
    return wire::ValueDefine::PuzzleGimmickAttackScore::CycloneScore;
  }
  // It has come to a corner.
  void SetNextIndexPos();

  void OnLayout() override { ObjCyclone_->SetActive(false); }
  void OnFrame(float delta) override;

 private:
  void SetFirstPos();

  Ref<Object> ObjCyclone_;
  Ref<TweenPosition> TwnNextPos_;
  Ref<Tween> TwnRotate_;
  Ref<TweenScale> TwnScale_;
  size_t corner_ = 0;
  Timer away_;
};

}  // namespace game
