// The kinds of skills.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_chain_line.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/puzzle/puzzle_marks.h"
#include "game/puzzle/puzzle_skill.h"
#include "game/sound/cue_sounds.h"
#include "state/cards/card.h"
#include "state/common/random.h"
#include "state/puzzle/puzzle_chain.h"

namespace game {
namespace {

using namespace state::PuzzleRules;
using state::SkillPosition;
using state::SkillTarget;

// Acts after its targets were shown.
class OnChosen : public PuzzleSkill {
 protected:
  // Two slots are named because the card decides which effects exist. Range plays before Food, and
  // as a use acts only once, Act isn't repeated after the second.
  bool ActsAfter(Slot slot) const override { return slot == Slot::Range || slot == Slot::Food; }
};

// Takes the reached foods as if the player had chained them. The chain has to be filled first,
// because the count shown next to it is computed from it and EndChain then settles it. With
// `shortest` at 1, a harvest of a single food is enough.
class FoodHarvest : public OnChosen {
  void Act() override {
    state::Puzzle& puzzle = board().puzzle();
    puzzle.chain = Reached();
    board().Line().ShowCount(state::CountItems(puzzle.chain), {}, 0.5f);
    board().EndChain({.shortest = 1, .pace = Pace::HurryUp});
    board().RemoveNextFoodNow();
  }
};

// Makes all foods in its reach large.
class FoodLevelUp : public OnChosen {
  // Passes 0 instead of Count(), so the skill's value doesn't limit the number of foods; Act reads
  // it only as a switch.
  state::SkillReach MakeFilter() const override { return Filter(Target(), 0); }
  void Act() override {
    // Count() cuts off fractions, so a value of 0.9 becomes 0 and nothing grows.
    if (Count() < 1) return;
    for (const state::Piece& food : Targets()) board().MakeLarge(food);
  }
};

// Makes a number of foods large.
class FoodLevelUpRandom : public OnChosen {
  void Act() override {
    for (const state::Piece& food : Targets()) board().MakeLarge(food);
  }
};

// Turns all foods in its reach into one kind.
class FoodToFood : public OnChosen {
  // The reach covers foods of all kinds, since Target() has another role here: it selects the kind
  // that they turn into.
  state::SkillReach MakeFilter() const override { return Filter(SkillTarget::All, 0); }
  // An empty list leaves no food bright, so the whole board goes dark before the effects play.
  void Begin() override { board().View().Highlight({}); }
  void Act() override {
    // Without a matching kind the foods stay as they are, and the sound isn't played either.
    const std::optional<int> kind = filter().FindTargetIndex(Target());
    if (!kind) return;
    for (const state::Piece& food : Targets()) board().ChangeFood(food, *kind);
    TheCueSounds().PlaySe(SePuzzle::SkillEffectWrappedInFoam);
  }
};

// Makes bombs after their picture is loaded. Skips foods that a gimmick has marked meanwhile.
class OnBomb : public PuzzleSkill {
  bool ActsAfter(Slot slot) const override { return slot == Slot::Bomb; }
  void Act() override {
    for (const state::Piece& food : Targets()) {
      if (!food->gimmick) Arm(food);
    }
  }
  // Act calls this once for each target that is still on the board and has no gimmick, so a kind
  // needn't check that again.
  virtual void Arm(const state::Piece& food) = 0;
};

// Turns each target into a real bomb. An effect area of 90 gives a blast distance of 90 / 180 =
// 0.5.
class FoodToBomb : public OnBomb {
  void Arm(const state::Piece& food) override {
    board().ChangeToBomb(food, BlastDistance());
    PuzzleFood& widget = board().Foods().Of(*food);
    // The bomb object is made only to borrow the picture of its sprite. The widget must take the
    // picture before the object is destroyed; if there is no bomb, this step is left out.
    if (Object* bomb = MakeBomb(widget.object())) {
      widget.ShowPicture(PartOf<Sprite>(*bomb).picture());
      bomb->DestroyNow();
    }
  }
};

// The foods stay the same, but for some time they explode when a chain goes through them.
class FoodInBomb : public OnBomb {
  void Arm(const state::Piece& food) override {
    auto& mark = PuzzleMark::PutOn<PuzzleFoodBombMark>(board(), food);
    // The time goes to the mark of each food, so the skill itself needn't last and Lasts stays
    // false.
    mark.Light(Time());
    if (Object* bomb = MakeBomb(mark.object())) mark.SetBombEffect(*bomb);
  }
};

// For some time, there are only a few kinds on the board.
class FoodTypeReduction : public PuzzleSkill {
  bool Lasts() const override { return true; }
  void Act() override {
    // Kept after Act, because KindToDrop needs the list for foods that fall while the skill lasts.
    kinds_ = filter().GetTargetAndCountApplyIndexList();
    DrawAnew(kinds_);
  }
  void SkillTimeUp() override {
    // Cleared first, so that KindToDrop stops limiting new foods. The open chain is ended before
    // the redraw, which would otherwise change the kinds of foods already in it.
    kinds_.clear();
    board().EndChain();
    std::vector<int> all(board().puzzle().food_kinds.size());
    // Lists every kind of this game by index: with five kinds, 0 to 4.
    for (size_t i = 0; i < all.size(); ++i) all[i] = static_cast<int>(i);
    DrawAnew(all);
  }
  int KindToDrop(int planned) const override {
    // With kinds 2 and 4 allowed, a planned 4 passes on to the base, while a planned 1 becomes 2,
    // the smallest allowed. The empty test also makes sure that min_element has something to point
    // to.
    if (kinds_.empty() || std::ranges::count(kinds_, planned) > 0) return PuzzleSkill::KindToDrop(planned);
    return *std::ranges::min_element(kinds_);
  }
  // Foods keep their marks.
  void DrawAnew(const std::vector<int>& kinds) {
    // Nothing can be drawn from an empty list, so the board is left unchanged.
    if (kinds.empty()) return;
    for (const state::Piece& food : board().puzzle().pieces) {
      if (!food->IsFood()) continue;
      // Saved before ChangeFood and written back after it, so the mark survives whatever the
      // change does to the rules.
      const ObjectTypeDetail mark = food->rules.object_type_detail;
      board().ChangeFood(food, kinds[state::TheRandom().Below(kinds.size())]);
      food->rules.object_type_detail = mark;
    }
  }

  std::vector<int> kinds_;
};

// For some time, each chain continues by itself, as far as it can, with a line of its own.
class FoodAutoChain : public PuzzleSkill {
  void OnStart() override { Start(LoadLook()); }
  Routine LoadLook() {
    // The lambda captures nothing and takes the name by value, so the coroutine owns all it needs
    // across the wait. The result is the first picture of the bundle, or null if there is no
    // bundle or no picture in it.
    const auto load = [](std::string bundle) -> OutcomeOf<PicturePtr> {
      const AssetRef asset =
          co_await TheAssetBundles().GetDownloadedAssetBundle(bundle, ArtKinds::AssetType::Puzzle);
      co_return asset && !asset->pictures().empty() ? asset->pictures().begin()->second : nullptr;
    };
    look_.line = co_await load(BundleOf("line"));
    // The card's number is padded to seven digits: 123 gives "atlas/at_skill0000123_line".
    look_.dot = co_await load(
        fmt::format("atlas/at_skill{:07}_line", static_cast<uint64_t>(board().puzzle().card->card_id)));
  }

  bool Lasts() const override { return true; }
  bool Aims() const override { return false; }
  // Touches are held back while the line grows, as a new chain would interfere with the one being
  // shown.
  bool MayTouch() const override { return !way_; }
  // The foods that it takes count for the fever.
  bool FillsGauge() const override { return !IsRunning() && !has_finger_ && PuzzleSkill::FillsGauge(); }

  bool RunSkill(SkillTiming timing, const state::Piece& touched) override {
    if (timing == SkillTiming::TouchStartCall) {
      // Remembers that the skill was running at the touch, so the chain is still completed if the
      // time ends before the release. False leaves the touch itself to the board.
      has_finger_ = IsRunning();
      return false;
    }
    if (timing == SkillTiming::TouchReleaseCall)
      return std::exchange(has_finger_, false) && !touched->IsBomb() && Complete(touched);
    return PuzzleSkill::RunSkill(timing, touched);
  }

  bool Complete(const state::Piece& last) {
    state::Puzzle& puzzle = board().puzzle();
    state::Pieces chain;
    state::GetReachablePieces(puzzle, chain);
    // Limits the chain to Count(), but never below what the player has chained. With 12 reachable
    // and a count of 8, a chain of 3 grows to 8, while one of 10 stays at 10. A count of 0 sets no
    // limit.
    if (Count() > 0)
      chain.resize(std::min(chain.size(), std::max(puzzle.chain.size(), static_cast<size_t>(Count()))));
    for (const state::Piece& food : chain) puzzle.AddToChain(food);
    // True even if no pieces were taken: the release has been handled, and there is just no line
    // to draw.
    if (board().EndChain({.pace = Pace::Stop}).pieces == 0) return true;
    board().View().Highlight(chain);
    // The last piece becomes the root of the tree, so it must not appear again among the foods to
    // attach.
    std::erase(chain, last);
    way_ = std::make_unique<state::PieceTree>(last);
    state::GrowTree(*way_, chain);
    level_ = {way_.get()};
    step_.Set(kStep);
    return true;
  }

 public:
  // The line grows from food to food. The foods are taken when it is complete, even after the skill's time.
  void OnFrame(float delta) override {
    PuzzleSkill::OnFrame(delta);
    // At most one level grows in a frame, however long the frame was.
    if (!way_ || !step_.Tick()) return;
    step_.Set(kStep);
    // The level is empty one step after the outermost foods. A root with two children, one of
    // which has a child, takes four steps: two lines, one line, none, then this end. Only now do
    // the stopped foods go on, and dropping the tree lets touches through again.
    if (level_.empty()) {
      way_ = nullptr;
      board().puzzle().SetPaceOfStopped(Pace::HurryUp);
      board().Line().Remove();
      board().View().EndHighlight();
      return;
    }
    std::vector<state::PieceTree*> next;
    for (const state::PieceTree* from : level_) {
      for (const auto& to : from->child) {
        board().Line().Join(from->food, to->food, look_);
        next.push_back(to.get());
      }
    }
    level_ = std::move(next);
  }

 private:
  static constexpr float kStep = 0.01f;
  bool has_finger_ = false;
  std::unique_ptr<state::PieceTree> way_;
  // Points into the tree that `way_` owns, so the tree may only be dropped when this is empty.
  std::vector<state::PieceTree*> level_;  // the last pieces that the line has reached
  state::Timer step_;
  PuzzleChainLine::Look look_;
};

// Adds time as soon as the gauge is full.
class PassiveTimePlus : public PuzzleSkill {
  bool IsPassiveSkill() const override { return true; }
  bool Aims() const override { return false; }
  void Begin() override {
    board().AddTime(static_cast<float>(Count()));
    board().AutoSkillRun();
  }
};

// Lets Count() bombs fall onto the board, all with the same blast distance. It has no targets, so
// it doesn't pause the board.
class BombAddFall : public PuzzleSkill {
  bool Aims() const override { return false; }
  bool ActsAfter(Slot slot) const override { return slot == Slot::RangeNext || slot == Slot::FoodNext; }
  void Act() override {
    for (int i = 0; i < Count(); ++i) board().DropBomb(BlastDistance());
  }
};

// Starts a full fever, even during another one.
class Fever : public PuzzleSkill {
  bool Aims() const override { return false; }
  bool ActsAfter(Slot slot) const override { return slot == Slot::All; }
  void Begin() override { board().AddTime(board().puzzle().fever_add_time); }
  void Act() override {
    state::Puzzle& puzzle = board().puzzle();
    // The board isn't paused during the effects, so the game may have ended before Act comes.
    if (!puzzle.IsRunning()) return;
    // The counter is filled before the start, so the fever begins as if the player had earned it.
    puzzle.fever_counter = puzzle.fever_max;
    board().FeverStart();
  }
};

}  // namespace

// A new kind needs its class above and a case here; a number without a case adds nothing to the
// object.
PuzzleSkill* AddSkillKind(Object& object, int skill_pattern) {
  switch (static_cast<state::SkillKind>(skill_pattern)) {
    case state::SkillKind::FoodToBomb:
      return &object.Add<FoodToBomb>();
    case state::SkillKind::FoodInBomb:
      return &object.Add<FoodInBomb>();
    case state::SkillKind::FoodHarvest:
      return &object.Add<FoodHarvest>();
    case state::SkillKind::FoodLevelUp:
      return &object.Add<FoodLevelUp>();
    case state::SkillKind::FoodToFood:
      return &object.Add<FoodToFood>();
    case state::SkillKind::FoodAutoChain:
      return &object.Add<FoodAutoChain>();
    case state::SkillKind::FoodTypeReduction:
      return &object.Add<FoodTypeReduction>();
    case state::SkillKind::PassiveTimePlus:
      return &object.Add<PassiveTimePlus>();
    case state::SkillKind::FoodLevelUpRandom:
      return &object.Add<FoodLevelUpRandom>();
    case state::SkillKind::BombAddFall:
      return &object.Add<BombAddFall>();
    case state::SkillKind::Fever:
      return &object.Add<Fever>();
    default:
      return nullptr;
  }
}

}  // namespace game
