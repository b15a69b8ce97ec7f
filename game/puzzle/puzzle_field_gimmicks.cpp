// Gimmicks on the puzzle board that only bombs can remove.

#include <cstdint>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/animator.h"
#include "engine/ui/tween.h"
#include "game/assets/asset_template.h"
#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_gimmick.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/sound/cue_sounds.h"
#include "state/common/random.h"
#include "wire/values.h"

namespace game {

// Each hit by a bomb yields a main food.
class PuzzleFieldGimmick : public PuzzleGimmick {
 protected:
  // Whether the bomb is closer than `distance` to the target; if it is, the main food flies.
  bool IsHit(const Object& target, const state::PuzzlePiece& bomb, float distance);
  // Shows a hit at the target's position.
  void ShowHit(const Object& target);
};

// Two of five stones are visible at a time; every ten seconds others appear.
class PuzzleGimmickStone final : public PuzzleFieldGimmick {
 public:
  void GimmickStart() override { SetNextStones(); }
  bool GimmickStop(state::GimmickEnd why) override;
  bool IsHitByBomb(const state::PuzzlePiece& bomb) override;
  int64_t GetGimmickScore() const override { return wire::values::PuzzleGimmickAttackScore::StoneScore; }
  void OnFrame(float delta) override;

 private:
  void SetNextStones();

  // The three lists run in parallel: index i means the same stone in each, so they must have the
  // same length and order.
  FIELDS(std::vector<Ref<Object>>, ObjectStone_, ObjectAttackPoint_, ObjectAttackSprite_);
  // next_ brings the change of stones, rising_ the sound that follows it.
  state::Timer next_, rising_;
};

// From time to time, one of five mushrooms appears for ten seconds.
class PuzzleGimmickMushroom final : public PuzzleFieldGimmick {
 public:
  // Only the first mushroom waits five seconds. OnFrame picks a new wait of 1 to 6 after that.
  void GimmickStart() override { next_.Set(5); }
  bool GimmickStop(state::GimmickEnd why) override;
  bool IsHitByBomb(const state::PuzzlePiece& bomb) override;
  int64_t GetGimmickScore() const override { return wire::values::PuzzleGimmickAttackScore::MushroomScore; }
  void OnFrame(float delta) override;

 private:
  void ComeUp();

  FIELDS(std::vector<Ref<Object>>, ObjectStone_, ObjectAttackPoint_);
  FIELDS(std::vector<Ref<Animator>>, AnimatorStone_);
  // The mushroom that has come up, empty if there is none. It stays set after a hit until stay_
  // runs out, so a hit doesn't bring the next one sooner.
  std::optional<size_t> up_;
  // Has a meaning only while sinking_ runs.
  size_t sinks_ = 0;
  state::Timer next_, stay_, sinking_;
};

// Moves from corner to corner. After a hit, it stays away for five seconds.
class PuzzleGimmickCyclone final : public PuzzleFieldGimmick {
 public:
  void GimmickStart() override { SetFirstPos(); }
  bool GimmickStop(state::GimmickEnd why) override;
  bool IsHitByBomb(const state::PuzzlePiece& bomb) override;
  int64_t GetGimmickScore() const override { return wire::values::PuzzleGimmickAttackScore::CycloneScore; }
  // It has reached a corner.
  HANDLER(SetNextIndexPos);

  void OnLayout() override { ObjectCyclone_->SetActive(false); }
  void OnFrame(float delta) override;

 private:
  void SetFirstPos();

  FIELDS(Ref<Object>, ObjectCyclone_);
  FIELDS(Ref<TweenPosition>, TweenNextPos_);
  // After SetNextIndexPos this is the corner it is heading for, not the one it left.
  size_t corner_ = 0;
  state::Timer away_;
};

bool PuzzleFieldGimmick::IsHit(const Object& target, const state::PuzzlePiece& bomb, float distance) {
  // Taken relative to the game panel, so that it can be compared with the bomb's place on the
  // board.
  const Vec2 place = (target.WorldPosition() - board().View().GamePanel().WorldPosition()).xy();
  // A hidden target can't be hit. The callers rely on this: they switch the target off after a
  // hit, and a second bomb then brings no more food. At exactly `distance` the bomb misses.
  if (!target.IsActive() || (place - bomb.place).Length() >= distance) return false;
  board().AddFoundMainFood(place, 1);
  return true;
}

void PuzzleFieldGimmick::ShowHit(const Object& target) {
  static const std::string kPop = "skill/skill00000200/skill00000200_foodnext";
  // The position is copied now, because the target may be hidden or moved before the asset has
  // loaded.
  Start([this, place = target.WorldPosition()]() -> Routine {
    const AssetRef pop = co_await TheAssetBundles().GetAssetBundle(kPop, ArtKinds::AssetType::Puzzle);
    // If the asset doesn't load, there is just no pop; the hit itself has already counted.
    if (pop) InstantiateAsset(pop, kPop, &board().View().EffectPanel()).SetWorldPosition(place);
  });
}

// --- stones ---

COMPONENT(PuzzleGimmickStone)

void PuzzleGimmickStone::SetNextStones() {
  std::vector<size_t> hidden;
  for (size_t i = 0; i < ObjectStone_.size(); ++i) {
    hidden.push_back(i);
    // All stones go down before the draw, so one that stood before may be drawn again.
    ObjectStone_[i]->SetActive(false);
  }
  for (int i = 0; i < 2 && !hidden.empty(); ++i) {
    // The lot is a position in `hidden`, not a stone number. With five stones, lot 3 takes stone 3
    // and leaves 0, 1, 2, 4; lot 3 again then takes stone 4. Erasing the entry keeps a stone from
    // being drawn twice.
    const size_t lot = state::TheRandom().Below(hidden.size()), stone = hidden[lot];
    hidden.erase(hidden.begin() + static_cast<ptrdiff_t>(lot));
    // A hit switches the point and the sprite off without touching the stone, so they have to be
    // switched on again here.
    ObjectAttackPoint_[stone]->SetActive(true);
    ObjectAttackSprite_[stone]->SetActive(true);
    ObjectStone_[stone]->SetActive(true);
  }
  next_.Set(10);
  // The sound comes 2.8 seconds after the stones are switched on.
  rising_.Set(2.8f);
}

void PuzzleGimmickStone::OnFrame(float) {
  if (next_.Tick()) SetNextStones();
  if (rising_.Tick()) TheCueSounds().PlaySe(SePuzzle::GimmickRockElevation);
}

bool PuzzleGimmickStone::IsHitByBomb(const state::PuzzlePiece& bomb) {
  constexpr float kDistance = 150;
  bool is_hit = false;
  for (size_t i = 0; i < ObjectStone_.size(); ++i) {
    // The loop goes on after a hit, so one bomb can strike both stones and bring a food for each.
    if (!IsHit(*ObjectAttackPoint_[i], bomb, kDistance)) continue;
    is_hit = true;
    ShowHit(*ObjectAttackPoint_[i]);
    ObjectAttackPoint_[i]->SetActive(false);
    ObjectAttackSprite_[i]->SetActive(false);
    TheCueSounds().PlaySe(SePuzzle::GimmickRockDisappear);
  }
  return is_hit;
}

bool PuzzleGimmickStone::GimmickStop(state::GimmickEnd) {
  // Without this the timer would bring new stones after the stop.
  next_.Reset();
  rising_.Reset();
  for (const auto& stone : ObjectStone_) stone->SetActive(false);
  return true;
}

// --- mushroom ---

COMPONENT(PuzzleGimmickMushroom)

void PuzzleGimmickMushroom::OnFrame(float) {
  constexpr float kSinks = 0.75f;
  // The mushroom is hidden only when its sinking animation has had its 0.75 seconds.
  if (sinking_.Tick()) ObjectStone_[sinks_]->SetActive(false);
  if (stay_.Tick()) {
    // Moves the index from up_ to sinks_ and leaves up_ empty, so another mushroom may come while
    // this one sinks. up_ is set here because ComeUp sets it together with stay_.
    sinks_ = *std::exchange(up_, std::nullopt);
    AnimatorStone_[sinks_]->SetNumber("ToFinish", 1);
    sinking_.Set(kSinks);
  }
  if (next_.Tick()) {
    // If one is still up, this turn passes without a new one, but the timer is set again. During
    // the ten seconds of a mushroom that can happen several times.
    if (!up_) ComeUp();
    next_.Set(AnyTime(1, 6));
  }
}

void PuzzleGimmickMushroom::ComeUp() {
  std::vector<size_t> hidden;
  for (size_t i = 0; i < ObjectStone_.size(); ++i) {
    // A sinking mushroom is still active and so isn't drawn. As at most one is up or sinking when
    // this runs, there are others left to choose from.
    if (!ObjectStone_[i]->IsActiveItself()) hidden.push_back(i);
  }
  up_ = hidden[state::TheRandom().Below(hidden.size())];
  // ToFinish goes back to 0 here, as the last visit left it at 1 after a normal end or 2 after a
  // hit.
  AnimatorStone_[*up_]->SetNumber("ToFinish", 0);
  ObjectStone_[*up_]->SetActive(true);
  ObjectAttackPoint_[*up_]->SetActive(true);
  stay_.Set(10);
  TheCueSounds().PlaySe(SePuzzle::GimmickMushroomAppear);
}

bool PuzzleGimmickMushroom::IsHitByBomb(const state::PuzzlePiece& bomb) {
  constexpr float kDistance = 220;
  bool is_hit = false;
  for (size_t i = 0; i < ObjectStone_.size(); ++i) {
    if (!IsHit(*ObjectAttackPoint_[i], bomb, kDistance)) continue;
    is_hit = true;
    // Ends the target for this visit; ComeUp switches it on again. The mushroom itself stays
    // active for its animation until stay_ and sinking_ have run out.
    ObjectAttackPoint_[i]->SetActive(false);
    AnimatorStone_[i]->SetNumber("ToFinish", 2);
    TheCueSounds().PlaySe(SePuzzle::GimmickRockDisappear);
  }
  return is_hit;
}

bool PuzzleGimmickMushroom::GimmickStop(state::GimmickEnd) {
  // All three are cleared, so no timer can act on a mushroom after the stop.
  for (state::Timer* timer : {&next_, &stay_, &sinking_}) timer->Reset();
  for (const auto& mushroom : ObjectStone_) mushroom->SetActive(false);
  return true;
}

// --- whirlwind ---

COMPONENT(PuzzleGimmickCyclone)

void PuzzleGimmickCyclone::SetFirstPos() {
  // The 4 must match the number of corners in SetNextIndexPos, since corner_ is used as an index
  // there.
  corner_ = state::TheRandom().Below(4);
  ObjectCyclone_->SetActive(true);
  SetNextIndexPos();
}

void PuzzleGimmickCyclone::SetNextIndexPos() {
  constexpr Vec2 kCorners[] = {{-165, 117}, {-165, -186}, {165, -186}, {165, 117}};
  TweenNextPos_->SetFrom(kCorners[corner_]);
  // Wraps around: from corner 3 at (165, 117) the way leads to corner 0 at (-165, 117). Each
  // arrival calls this again, which keeps the whirlwind going round.
  corner_ = (corner_ + 1) % std::size(kCorners);
  TweenNextPos_->SetTo(kCorners[corner_]);
  TweenNextPos_->Play();
}

void PuzzleGimmickCyclone::OnFrame(float) {
  if (away_.Tick()) SetFirstPos();
}

bool PuzzleGimmickCyclone::IsHitByBomb(const state::PuzzlePiece& bomb) {
  constexpr float kDistance = 270, kAway = 5;
  if (!IsHit(*ObjectCyclone_, bomb, kDistance)) return false;
  ShowHit(*ObjectCyclone_);
  ObjectCyclone_->SetActive(false);
  // After this time SetFirstPos brings it back at a corner drawn anew, not where it was hit.
  away_.Set(kAway);
  TheCueSounds().PlaySe(SePuzzle::GimmickVortexDisappear);
  return true;
}

bool PuzzleGimmickCyclone::GimmickStop(state::GimmickEnd) {
  // Otherwise a whirlwind that was away would come back after the stop. Being hidden, it also
  // can't be hit by the bombs of the last bonus.
  away_.Reset();
  ObjectCyclone_->SetActive(false);
  return true;
}

}  // namespace game
