// Food that falls, rolls and can be pushed, as in the puzzle.

#include <string>
#include <vector>

#include "engine/draw/particles.h"
#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/physics/body.h"
#include "engine/ui/layouts.h"
#include "game/names.h"
#include "state/common/random.h"

namespace game {

class FoodShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&FoodShow::Piece_, &FoodShow::Pictures_, &FoodShow::Puff_>();
    d.Handlers<&FoodShow::OnMore, &FoodShow::OnShake, &FoodShow::OnPush>();
  }

  // Makes 36 pieces in two batches. The shake comes between them, so only the first 18 are pushed.
  void OnStart() override {
    OnMore();
    OnShake();
    OnMore();
  }

  void OnMore() {
    constexpr size_t kAtOnce = 18, kMost = 54;
    constexpr float kDistance = 84;
    // Takes whole batches only: 36 + 18 = 54 still fits, 54 + 18 = 72 doesn't. After OnStart()
    // there is room for one more.
    if (pieces_.size() + kAtOnce > kMost) return;
    for (size_t i = 0; i < kAtOnce; ++i) {
      Object& piece = Instantiate(*Piece_, Piece_->parent());
      // Six columns by three rows: i = 7 gives column 1, row 1, so 84 to the right and 84 up, give
      // or take 20 sideways.
      const Vec2 cell{static_cast<float>(i % 6), static_cast<float>(i / 6)};
      piece.SetPosition(Piece_->position() + Vec3(cell * kDistance + Vec2(Chance(-20, 20), 0)));
      piece.Get<Sprite>()->SetPicture(Pictures_[state::TheRandom().Below(Pictures_.size())]);
      piece.SetActive(true);
      pieces_.push_back(*piece.Get<Body>());
    }
  }
  // The second range is above zero, so every piece gets some push upwards.
  void OnShake() {
    for (const Ref<Body>& piece : pieces_) piece->Push({Chance(-2, 2), Chance(2, 4)});
  }
  void OnPush(Ref<Body> piece) {
    piece->Push({Chance(-1, 1), 4});
    // One puff serves all pieces, so it is moved to the touched one before it emits.
    Puff_->object().SetPosition(piece->object().position());
    Puff_->Emit(8);
  }

 private:
  // Scales a fraction to the range: Chance(-20, 20) with 0.75 gives 10.
  static float Chance(float least, float most) {
    return least + (most - least) * static_cast<float>(state::TheRandom().Fraction());
  }

  Ref<Object> Piece_;  // the others are copies of it
  std::vector<std::string> Pictures_;
  Ref<Particles> Puff_;
  std::vector<Ref<Body>> pieces_;
};
COMPONENT(FoodShow)

}  // namespace game
