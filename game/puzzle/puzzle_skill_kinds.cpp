// What each kind of skill does.

#include <algorithm>

#include "game/puzzle/puzzle_chain_line.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/puzzle_marks.h"
#include "game/puzzle/puzzle_skill.h"
#include "game/puzzle/puzzle_view.h"
#include "game/sound/cue_sound_manager.h"
#include "state/common/random.h"
#include "state/puzzle/puzzle_chain.h"

namespace game {
namespace {

using namespace PuzzleDefine;
using PuzzleSkillDefine::ESkillPosition;
using PuzzleSkillDefine::ESkillTarget;

// Acts when its foods have been seen to be chosen.
class OnChosen : public PuzzleSkill {
 protected:
  bool ActsAfter(Slot slot) const override { return slot == Slot::Range || slot == Slot::Food; }
};

class FoodHarvest : public OnChosen {
  void Act() override {
    PuzzleModel& model = game().model();
    model.SelectFoodData = Reached();
    game().SetRemoveCountView(model.GetSelectPlusCount(), {}, 0.5f);
    game().RemoveSelectFood(true, true, 1, EPuzzleRemoveFoodSpeed::HurryUp);
    game().SetNextUpdateFoodDeleteOn();
  }
};

// All that it reaches become large.
class FoodLevelUp : public OnChosen {
  PuzzleSkillLineFilter MakeFilter() const override { return Filter(Target(), 0); }
  void Act() override {
    if (Count() < 1) return;
    for (const Piece& food : Targets()) game().SetPlusFood(food);
  }
};

// So many become large.
class FoodLevelUpRandom : public OnChosen {
  void Act() override {
    for (const Piece& food : Targets()) game().SetPlusFood(food);
  }
};

// All that it reaches become one food.
class FoodToFood : public OnChosen {
  PuzzleSkillLineFilter MakeFilter() const override { return Filter(ESkillTarget::All, 0); }
  void Begin() override { game().View().SetNextFoodPickUpColor({}); }
  void Act() override {
    const std::optional<int> kind = filter().GetTargetIndex(Target());
    if (!kind) return;
    for (const Piece& food : Targets()) game().ChangeObject(food, *kind);
    CueSoundManager::Instance().PlaySE(E_SE_Puzzle::SkillEffectWrappedInForam);
  }
};

// Makes bombs once it shows how they look. A gimmick may have been faster and have marked the food.
class OnBom : public PuzzleSkill {
  bool ActsAfter(Slot slot) const override { return slot == Slot::Bom; }
  void Act() override {
    for (const Piece& food : Targets()) {
      if (!food->gimmick) Arm(food);
    }
  }
  virtual void Arm(const Piece& food) = 0;
};

class FoodToBom : public OnBom {
  void Arm(const Piece& food) override {
    game().ChangeToBom(food, BlastDistance());
    UIFoodObject& widget = game().Foods().Of(*food);
    if (Object* bom = MakeBom(widget.object())) {
      widget.ShowPicture(PartOf<Sprite>(*bom).picture());
      bom->DestroyNow();
    }
  }
};

// The foods stay what they are; for a time a chain through them sets them off.
class FoodInBom : public OnBom {
  void Arm(const Piece& food) override {
    auto& mark = PuzzleMark::PutOn<PuzzleFoodBomMark>(game(), food);
    mark.Light(Time());
    if (Object* bom = MakeBom(mark.object())) mark.SetBomEffect(*bom);
  }
};

// For a time only few kinds are on the board.
class FoodTypeReduction : public PuzzleSkill {
  bool Lasts() const override { return true; }
  void Act() override {
    kinds_ = filter().GetTargetAndCountApplyIndexList();
    DrawAnew(kinds_);
  }
  void SkillTimeUp() override {
    kinds_.clear();
    game().RemoveSelectFood(true, true);
    std::vector<int> all(game().model().FoodKinds.size());
    for (size_t i = 0; i < all.size(); ++i) all[i] = static_cast<int>(i);
    DrawAnew(all);
  }
  int GetDropFoodIndex(int planned) const override {
    if (kinds_.empty() || std::ranges::count(kinds_, planned) > 0)
      return PuzzleSkill::GetDropFoodIndex(planned);
    return *std::ranges::min_element(kinds_);
  }
  // Marks stay on their foods.
  void DrawAnew(const std::vector<int>& kinds) {
    if (kinds.empty()) return;
    for (const Piece& food : game().model().FoodsData) {
      if (!food->IsFood()) continue;
      const EObjectTypeDetail mark = food->data.ObjTypeDetail;
      game().ChangeObject(food, kinds[CRandom::Inst().Below(kinds.size())]);
      food->data.ObjTypeDetail = mark;
    }
  }

  std::vector<int> kinds_;
};

// For a time each chain goes on by itself, as far as it can.
class FoodAutoChain : public PuzzleSkill {
  bool Lasts() const override { return true; }
  bool Aims() const override { return false; }
  bool isTouchPlayOk() const override { return !way_; }
  // What it takes counts for the fever.
  bool CheckSkillGaugeUp() const override {
    return !isRunning() && !has_finger_ && PuzzleSkill::CheckSkillGaugeUp();
  }

  bool RunSkill(ESkillTiming timing, const Piece& touched) override {
    if (timing == ESkillTiming::TouchStartCall) {
      has_finger_ = isRunning();
      return false;
    }
    if (timing == ESkillTiming::TouchReleaseCall)
      return std::exchange(has_finger_, false) && !touched->IsBom() && Complete(touched);
    return PuzzleSkill::RunSkill(timing, touched);
  }

  bool Complete(const Piece& last) {
    PuzzleModel& model = game().model();
    Pieces chain;
    GetPickUpStartPointRange(model, chain);
    if (Count() > 0)
      chain.resize(
          std::min(chain.size(), std::max(model.SelectFoodData.size(), static_cast<size_t>(Count()))));
    for (const Piece& food : chain) model.AddSelectFood(food);
    if (game().RemoveSelectFood(true, true, DFoodDelLowestCount, EPuzzleRemoveFoodSpeed::Stop).pieces == 0)
      return true;
    game().View().SetNextFoodPickUpColor(chain);
    std::erase(chain, last);
    way_ = std::make_unique<kLineFoodArray>(last);
    GetLineConnectPath(*way_, chain);
    level_ = {way_.get()};
    step_.Set(kStep);
    return true;
  }

 public:
  // The line grows from food to food. What was taken goes when it is whole, also after the skill's time.
  void OnFrame(float delta) override {
    PuzzleSkill::OnFrame(delta);
    if (!way_ || !step_.TimeUpdate()) return;
    step_.Set(kStep);
    if (level_.empty()) {
      way_ = nullptr;
      game().model().ChangeRemoveFoodSpeedToStopFirst(EPuzzleRemoveFoodSpeed::HurryUp);
      game().Line().Remove();
      game().View().ResetNonPicUpColor();
      return;
    }
    std::vector<kLineFoodArray*> next;
    for (const kLineFoodArray* from : level_) {
      for (const auto& to : from->Child) {
        game().Line().Join(from->Food, to->Food);
        next.push_back(to.get());
      }
    }
    level_ = std::move(next);
  }

 private:
  static constexpr float kStep = 0.01f;
  bool has_finger_ = false;
  std::unique_ptr<kLineFoodArray> way_;
  std::vector<kLineFoodArray*> level_;  // as far as the line has come
  Timer step_;
};

// More time, as soon as the gauge is full.
class PassiveTimePlus : public PuzzleSkill {
  bool isPassiveSkill() const override { return true; }
  bool Aims() const override { return false; }
  void Begin() override {
    game().AddGameTimer(static_cast<float>(Count()));
    game().AutoSkillRun();
  }
};

class BomAddFall : public PuzzleSkill {
  bool Aims() const override { return false; }
  bool ActsAfter(Slot slot) const override { return slot == Slot::RangeNext || slot == Slot::FoodNext; }
  void Act() override {
    for (int i = 0; i < Count(); ++i) game().AddDropBom(BlastDistance());
  }
};

// A whole fever, also in the middle of one.
class Fever : public PuzzleSkill {
  bool Aims() const override { return false; }
  bool ActsAfter(Slot slot) const override { return slot == Slot::All; }
  void Begin() override { game().AddGameTimer(game().model().FeverAddTime); }
  void Act() override {
    PuzzleModel& model = game().model();
    if (!model.isGameStart) return;
    model.FeverCounter = model.FeverMax;
    game().FeverStart(false);
  }
};

}  // namespace

PuzzleSkill* AddSkillKind(Object& object, int skillPattern) {
  switch (static_cast<ESkillClassName>(skillPattern)) {
    case ESkillClassName::FoodToBom:
      return &object.Add<FoodToBom>();
    case ESkillClassName::FoodInBom:
      return &object.Add<FoodInBom>();
    case ESkillClassName::FoodHarvest:
      return &object.Add<FoodHarvest>();
    case ESkillClassName::FoodLevelUp:
      return &object.Add<FoodLevelUp>();
    case ESkillClassName::FoodToFood:
      return &object.Add<FoodToFood>();
    case ESkillClassName::FoodAutoChain:
      return &object.Add<FoodAutoChain>();
    case ESkillClassName::FoodTypeReduction:
      return &object.Add<FoodTypeReduction>();
    case ESkillClassName::PassiveTimePlus:
      return &object.Add<PassiveTimePlus>();
    case ESkillClassName::FoodLevelUpRandom:
      return &object.Add<FoodLevelUpRandom>();
    case ESkillClassName::BomAddFall:
      return &object.Add<BomAddFall>();
    case ESkillClassName::Fever:
      return &object.Add<Fever>();
    default:
      return nullptr;
  }
}

}  // namespace game
