#include "game/puzzle/puzzle_field_gimmicks.h"

#include "engine/object/description.h"
#include "game/assets/asset_template.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_view.h"
#include "game/sound/cue_sound_manager.h"
#include "state/common/random.h"

namespace game {

bool PuzzleFieldGimmick::IsHit(const Object& target, const kFood& bom, float distance) {
  const Vec2 place = (target.WorldPosition() - game().View().GamePanel().WorldPosition()).xy();
  if (!target.IsActive() || (place - bom.place).Length() >= distance) return false;
  game().GetMainFood(place, 1);
  return true;
}

void PuzzleFieldGimmick::ShowHit(const Object& target) {
  static const std::string kPop = "skill/skill00000200/skill00000200_foodnext";
  AssetBundleManager::Inst()->GetAssetBundle(
      kPop, AssetBundleDefine::AssetType::puzzle,
      Guard(this, [this, place = target.WorldPosition()](const AssetRef& pop) {
        if (pop) InstantiateAsset(pop, kPop, &game().View().EffectPanel()).SetWorldPosition(place);
      }));
}

// --- stones ---

COMPONENT(PuzzleGimmickStone)
void PuzzleGimmickStone::Describe(Description& d) {
  using G = PuzzleGimmickStone;
  d.Fields<&G::ObjStone_, &G::ObjAttackPoint_, &G::ObjAttackSprite_>();
}

void PuzzleGimmickStone::SetNextStones() {
  std::vector<size_t> hidden;
  for (size_t i = 0; i < ObjStone_.size(); ++i) {
    hidden.push_back(i);
    ObjStone_[i]->SetActive(false);
  }
  for (int i = 0; i < 2 && !hidden.empty(); ++i) {
    const size_t lot = CRandom::Inst().Below(hidden.size()), stone = hidden[lot];
    hidden.erase(hidden.begin() + static_cast<ptrdiff_t>(lot));
    for (const auto& part : {ObjAttackPoint_[stone], ObjAttackSprite_[stone], ObjStone_[stone]})
      part->SetActive(true);
  }
  next_.Set(10);
  rising_.Set(2.8f);
}

void PuzzleGimmickStone::OnFrame(float) {
  if (next_.TimeUpdate()) SetNextStones();
  if (rising_.TimeUpdate()) CueSoundManager::Instance().PlaySE(E_SE_Puzzle::GimmicRockElevation);
}

bool PuzzleGimmickStone::SetBomAttack(const kFood& bom) {
  constexpr float kDistance = 150;
  bool is_hit = false;
  for (size_t i = 0; i < ObjStone_.size(); ++i) {
    if (!IsHit(*ObjAttackPoint_[i], bom, kDistance)) continue;
    is_hit = true;
    ShowHit(*ObjAttackPoint_[i]);
    ObjAttackPoint_[i]->SetActive(false);
    ObjAttackSprite_[i]->SetActive(false);
    CueSoundManager::Instance().PlaySE(E_SE_Puzzle::GimmicRockDesappear);
  }
  return is_hit;
}

bool PuzzleGimmickStone::GimmickStop(bool, bool) {
  next_.Reset();
  rising_.Reset();
  for (const auto& stone : ObjStone_) stone->SetActive(false);
  return true;
}

// --- mushroom ---

COMPONENT(PuzzleGimmickMushroom)
void PuzzleGimmickMushroom::Describe(Description& d) {
  using G = PuzzleGimmickMushroom;
  d.Fields<&G::ObjStone_, &G::AnmStone_, &G::ObjAttackPoint_>();
}

void PuzzleGimmickMushroom::OnFrame(float) {
  constexpr float kSinks = 0.75f;
  if (sinking_.TimeUpdate()) ObjStone_[sinks_]->SetActive(false);
  if (stay_.TimeUpdate()) {
    sinks_ = *std::exchange(up_, std::nullopt);
    AnmStone_[sinks_]->SetNumber("ToFinish", 1);
    sinking_.Set(kSinks);
  }
  if (next_.TimeUpdate()) {
    if (!up_) ComeUp();
    next_.Set(AnyTime(1, 6));
  }
}

void PuzzleGimmickMushroom::ComeUp() {
  std::vector<size_t> hidden;
  for (size_t i = 0; i < ObjStone_.size(); ++i) {
    if (!ObjStone_[i]->IsActiveItself()) hidden.push_back(i);
  }
  up_ = hidden[CRandom::Inst().Below(hidden.size())];
  AnmStone_[*up_]->SetNumber("ToFinish", 0);
  ObjStone_[*up_]->SetActive(true);
  ObjAttackPoint_[*up_]->SetActive(true);
  stay_.Set(10);
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::GimmicMushRoomAppear);
}

bool PuzzleGimmickMushroom::SetBomAttack(const kFood& bom) {
  constexpr float kDistance = 220;
  bool is_hit = false;
  for (size_t i = 0; i < ObjStone_.size(); ++i) {
    if (!IsHit(*ObjAttackPoint_[i], bom, kDistance)) continue;
    is_hit = true;
    ObjAttackPoint_[i]->SetActive(false);
    AnmStone_[i]->SetNumber("ToFinish", 2);
    CueSoundManager::Instance().PlaySE(E_SE_Puzzle::GimmicRockDesappear);
  }
  return is_hit;
}

bool PuzzleGimmickMushroom::GimmickStop(bool, bool) {
  for (Timer* timer : {&next_, &stay_, &sinking_}) timer->Reset();
  for (const auto& mushroom : ObjStone_) mushroom->SetActive(false);
  return true;
}

// --- whirlwind ---

COMPONENT(PuzzleGimmickCyclone)
void PuzzleGimmickCyclone::Describe(Description& d) {
  using G = PuzzleGimmickCyclone;
  d.Fields<&G::ObjCyclone_, &G::TwnNextPos_>();
  d.Handlers<&G::SetNextIndexPos>();
}

void PuzzleGimmickCyclone::SetFirstPos() {
  corner_ = CRandom::Inst().Below(4);
  ObjCyclone_->SetActive(true);
  SetNextIndexPos();
}

void PuzzleGimmickCyclone::SetNextIndexPos() {
  constexpr Vec2 kCorners[] = {{-165, 117}, {-165, -186}, {165, -186}, {165, 117}};
  TwnNextPos_->SetFrom(kCorners[corner_]);
  corner_ = (corner_ + 1) % std::size(kCorners);
  TwnNextPos_->SetTo(kCorners[corner_]);
  TwnNextPos_->Play();
}

void PuzzleGimmickCyclone::OnFrame(float) {
  if (away_.TimeUpdate()) SetFirstPos();
}

bool PuzzleGimmickCyclone::SetBomAttack(const kFood& bom) {
  constexpr float kDistance = 270, kAway = 5;
  if (!IsHit(*ObjCyclone_, bom, kDistance)) return false;
  ShowHit(*ObjCyclone_);
  ObjCyclone_->SetActive(false);
  away_.Set(kAway);
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::GimmicVortexDesappear);
  return true;
}

bool PuzzleGimmickCyclone::GimmickStop(bool, bool) {
  away_.Reset();
  ObjCyclone_->SetActive(false);
  return true;
}

}  // namespace game
