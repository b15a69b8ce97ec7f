#pragma once
// The marks on single pieces of the puzzle board: a fire, a fuse, a ring of drops.

#include <cstdint>
#include <string_view>

#include "engine/ui/layouts.h"
#include "game/puzzle/puzzle_gimmick.h"
#include "game/uikit/animation_controller.h"
#include "wire/values.h"

namespace game {

// Stays upright on its rolling piece, at the size of the piece, and is destroyed with it.
class PuzzleMark : public PuzzleGimmick {
 public:
  // Marks a piece that isn't marked yet.
  template <typename Mark>
  static Mark& PutOn(PuzzleBoard& board, const state::Piece& food) {
    auto* mark = InstantiateAs<Mark>(Mark::kLayout, &WidgetOf(board, *food));
    mark->food_ = food;
    food->gimmick = mark;
    return *mark;
  }

  void OnAfterFrame(float delta) override;

 protected:
  state::Piece food_;

 private:
  static Object& WidgetOf(PuzzleBoard& board, const state::PuzzlePiece& food);
};

// After four seconds a ring appears, after eight the food burns. A chain saves the food.
class PuzzleFireMark final : public PuzzleMark {
 public:
  static constexpr std::string_view kLayout = "puzzle/PuzzleFireMark";
  bool GimmickStop(state::GimmickEnd why) override;
  int64_t GetGimmickScore() const override { return wire::values::PuzzleGimmickAttackScore::FoodFireScore; }
  HANDLER(FireEndCallback);

  void OnFrame(float delta) override;

 private:
  FIELDS(Ref<Object>, ObjectGimmickPrevious2_);
  FIELDS(Ref<AnimationController>, AnimationController_);
  state::Timer near_{4}, burning_{8};
};

// While the fuse burns, a chain through the food makes it explode.
class PuzzleFoodBombMark final : public PuzzleMark {
 public:
  static constexpr std::string_view kLayout = "puzzle/PuzzleFoodBombMark";
  void Light(float seconds);
  // Shows `bomb`, a child of the mark, instead of its own picture.
  void SetBombEffect(Object& bomb);

  bool GimmickStop(state::GimmickEnd why) override;
  void PieceIsTaken(const state::Piece& food) override;
  int64_t GetGimmickScore() const override { return wire::values::PuzzleGimmickAttackScore::FoodBombScore; }
  HANDLER(OnEndEffect) { object().Destroy(); }

  void OnFrame(float delta) override;

 private:
  FIELDS(Ref<Object>, ObjectGimmickEffectBomb_, ObjectGimmickEffectEnd_);
  state::Timer fuse_;
};

// A ring around a seed. The first chain that passes near it yields a main food, and takes the seed.
class PuzzleSeedMark final : public PuzzleMark {
 public:
  static constexpr std::string_view kLayout = "puzzle/PuzzleSeedMark";

  bool IsReachedByChain() override;
  bool GimmickStop(state::GimmickEnd why) override;
  void PieceIsTaken(const state::Piece& food) override { object().Destroy(); }
  int64_t GetGimmickScore() const override { return wire::values::PuzzleGimmickAttackScore::RainScore; }

 private:
  bool has_paid_ = false;
};

}  // namespace game
