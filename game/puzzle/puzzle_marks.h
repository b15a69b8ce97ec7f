#pragma once
// What single pieces of the puzzle board bear: a fire, a fuse, a ring of drops.

#include "engine/ui/layouts.h"
#include "game/puzzle/puzzle_gimmick.h"
#include "game/uikit/motions/animation_controller.h"

namespace game {

// Upright on its piece, however that rolls, and as large as it. It goes with the piece.
class PuzzleMark : public PuzzleGimmick {
 public:
  // Marks a piece that bears nothing yet.
  template <typename Mark>
  static Mark& PutOn(PuzzleController& game, const Piece& food) {
    auto* mark = InstantiateAs<Mark>(Mark::kLayout, &WidgetOf(game, *food));
    mark->food_ = food;
    food->gimmick = mark;
    return *mark;
  }

  void OnAfterFrame(float delta) override;

 protected:
  Piece food_;

 private:
  static Object& WidgetOf(PuzzleController& game, const kFood& food);
};

// After four seconds a ring closes, after eight the food burns. A chain saves it.
class PuzzleFireMark final : public PuzzleMark {
 public:
  static constexpr std::string_view kLayout = "Puzzle/Gimmick2_3";
  static void Describe(Description& d);

  bool GimmickStop(bool forcingOn, bool gameOver) override;
  int64_t GetGimmickScore() const override {
    return wire::ValueDefine::PuzzleGimmickAttackScore::FoodFireScore;
  }
  void FireEndCallBack();

  void OnFrame(float delta) override;

 private:
  Ref<Object> ObjGimmickPrevious2_;
  Ref<AnimationController> AnimCtrl_;
  Timer near_{4}, burning_{8};
};

// As long as the fuse burns, a chain through the food sets it off.
class PuzzleFoodBomMark final : public PuzzleMark {
 public:
  static constexpr std::string_view kLayout = "Puzzle/Gimmick4_Target";
  static void Describe(Description& d);

  void Light(float seconds);
  // Shows this, which hangs on the mark, instead of its own picture.
  void SetBomEffect(Object& bom);

  bool GimmickStop(bool forcingOn, bool gameOver) override;
  void GimmickAttack(const Piece& food, bool rootBom) override;
  int64_t GetGimmickScore() const override {
    return wire::ValueDefine::PuzzleGimmickAttackScore::FoodBomScore;
  }
  void OnEndEffect() { object().Destroy(); }

  void OnFrame(float delta) override;

 private:
  Ref<Object> ObjGimmickEffectBom_, ObjGimmickEffectEnd_;
  Timer fuse_;
};

// Round a seed. The first chain that passes near it brings a main food; the seed goes with the chain.
class PuzzleSeedMark final : public PuzzleMark {
 public:
  static constexpr std::string_view kLayout = "Puzzle/Gimmick5_Target";

  bool CheckGimmickSelect() override;
  bool GimmickStop(bool forcingOn, bool gameOver) override;
  void GimmickAttack(const Piece& food, bool rootBom) override { object().Destroy(); }
  int64_t GetGimmickScore() const override { return wire::ValueDefine::PuzzleGimmickAttackScore::RainScore; }

 private:
  bool has_paid_ = false;
};

}  // namespace game
