// The puzzle's rules on boards made by hand.

#include <algorithm>
#include <cstdint>
#include <map>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/object/world.h"
#include "state/cards/card.h"
#include "state/common/random.h"
#include "state/cooking/food.h"
#include "state/puzzle/puzzle_bonus.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_removal.h"
#include "state/puzzle/puzzle_report.h"
#include "state/puzzle/puzzle_score.h"
#include "state/puzzle/stage_items.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"
#include "wire/structures/master_puzzle.h"

namespace state {
namespace {

using namespace PuzzleRules;

// Stage 3, where pumpkins need two hits. The partner is card 100 at level 1.
class PuzzleRulesTest : public ThingsTest {
 protected:
  PuzzleRulesTest() {
    ReadTables();
    TheRandom().Seed(1);
    Play({});
  }

  void Play(std::vector<wire::Id<wire::ItemPuzzle>> items, int stage = 3) {
    const PuzzleStage data(*master::Find(wire::Id<wire::Stage>(stage)));
    puzzle = Puzzle(data, Card::Create(100, 1), std::move(items));
    puzzle.phase = Puzzle::Phase::Running;
  }

  int KindOf(wire::Id<wire::Vege> food) const {
    for (size_t i = 0; i < puzzle.food_kinds.size(); ++i) {
      if (puzzle.food_kinds[i]->puzzle_food_id == food) return static_cast<int>(i);
    }
    return -1;
  }

  // Places cabbages, pumpkins and lemons 80 apart; upper case means large, * is a bomb, a dot is a gap.
  void Lay(std::vector<std::string_view> rows) {
    puzzle.pieces.clear();
    puzzle.chain.clear();
    puzzle.leaving.clear();
    for (size_t y = 0; y < rows.size(); ++y) {
      for (size_t x = 0; x < rows[y].size(); ++x) {
        const char letter = rows[y][x];
        if (letter == '.') continue;
        const Piece food =
            letter == '*' ? puzzle.AddBomb(kNeighbourDistance, 0) : puzzle.AddFood(KindOf(Food(letter)), 0);
        food->place = {80 * static_cast<float>(x), -80 * static_cast<float>(y)};
        food->plus = std::isupper(letter) ? 1 : 0;
      }
    }
  }
  static uint64_t Food(char letter) {
    static const std::map<int, uint64_t> kFoods{{'c', 1004}, {'p', 1008}, {'l', 1009}};
    return kFoods.at(std::tolower(letter));
  }

  // Draws a chain over the pieces with these numbers; returns its length.
  size_t Draw(std::initializer_list<size_t> pieces) {
    for (const size_t i : pieces) {
      if (CanJoinChain(puzzle, puzzle.pieces[i])) puzzle.AddToChain(puzzle.pieces[i]);
    }
    return puzzle.chain.size();
  }
  // The numbers of pieces on the board.
  std::vector<size_t> Numbers(const Pieces& foods) const {
    std::vector<size_t> numbers;
    for (const Piece& food : foods)
      numbers.push_back(static_cast<size_t>(std::ranges::find(puzzle.pieces, food) - puzzle.pieces.begin()));
    return numbers;
  }

  Puzzle puzzle;
};

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

TEST_F(PuzzleRulesTest, CombosGetShorterAndBombsRarer) {
  EXPECT_EQ(ComboTime(0), 3);
  EXPECT_EQ(ComboTime(50), 3);
  EXPECT_EQ(ComboTime(51), 2);
  EXPECT_EQ(ComboTime(101), 1.3f);

  std::vector<int> at;
  for (int combo = NextComboBomb(0); combo <= 308; combo = NextComboBomb(combo)) at.push_back(combo);
  EXPECT_THAT(std::vector(at.begin(), at.begin() + 13),
              ElementsAre(10, 20, 30, 40, 50, 59, 68, 77, 86, 95, 100, 108, 116));
  EXPECT_EQ(NextComboBomb(196), 200);
  EXPECT_EQ(NextComboBomb(200), 204);
  EXPECT_EQ(NextComboBomb(292), 300);
}

TEST_F(PuzzleRulesTest, AChainIsOfOneKindAndGoesFromNeighbourToNeighbour) {
  Lay({"cclc", "c..."});
  EXPECT_EQ(Draw({0, 2}), 1u) << "a piece of another kind doesn't join";
  EXPECT_EQ(Draw({3}), 1u) << "the piece is too far away";
  EXPECT_EQ(Draw({1, 0, 4}), 3u) << "a piece joins only once, and diagonal neighbours can be linked";

  Lay({"c.c"});
  EXPECT_EQ(Draw({0, 1}), 1u);
  Lay({"C.c"});
  EXPECT_EQ(Draw({0, 1}), 2u) << "large pieces reach farther";

  Lay({"*c", "c."});
  EXPECT_EQ(Draw({0, 1}), 1u) << "nothing joins a bomb";
  Lay({"c*"});
  EXPECT_EQ(Draw({0, 1}), 1u) << "a bomb doesn't join a chain";

  puzzle.phase = Puzzle::Phase::GettingReady;
  Lay({"cc"});
  EXPECT_EQ(Draw({0, 1}), 0u) << "chains can't begin before the game";
}

TEST_F(PuzzleRulesTest, ReachablePiecesStayBright) {
  Lay({"cccl", "l.cl", "c..c"});
  Draw({0, 1});
  Pieces bright;
  GetReachablePieces(puzzle, bright);
  EXPECT_THAT(Numbers(bright), ElementsAre(1, 0, 2, 5, 8))
      << "the chain from its end, then the pieces that can follow";

  Lay({"*cl", "l.."});
  Draw({0});
  GetReachablePieces(puzzle, bright);
  EXPECT_THAT(Numbers(bright), ElementsAre(0, 1, 3)) << "all neighbours of the bomb";
}

TEST_F(PuzzleRulesTest, AFingerPrefersThePieceThatFitsTheChain) {
  Lay({"clc"});
  const auto at = [&](float x, float y) {
    const Piece food = FindTouchedPiece(puzzle, {x, y});
    return food ? food->place.x / 80 : -1;
  };
  EXPECT_EQ(at(75, 0), 1) << "the piece under the finger";
  EXPECT_EQ(at(0, 105), 0) << "the nearest piece if the finger is in a gap";
  EXPECT_EQ(at(0, 115), -1);
  Draw({0});
  EXPECT_EQ(at(85, 0), 2) << "a near piece that fits is preferred to one that doesn't";
  EXPECT_EQ(at(5, 0), 0) << "the finger can go back to the chain";
}

TEST_F(PuzzleRulesTest, TheHintIsTheLongestChain) {
  Lay({"cc.lll.cc"});
  EXPECT_THAT(Numbers(GetLongestChain(puzzle)), ElementsAre(2, 3, 4));
  Lay({"cc.lll.ccc"});
  EXPECT_THAT(Numbers(GetLongestChain(puzzle)), ElementsAre(2, 3, 4))
      << "the first of two equally long chains";
  // A cross of nine: no chain can contain all of them.
  Lay({"..c..", "..c..", "ccccc", "..c..", "..c.."});
  EXPECT_THAT(GetLongestChain(puzzle), SizeIs(7));
  Lay({"cc*"});
  EXPECT_THAT(GetLongestChain(puzzle), SizeIs(3)) << "the hint may end at a bomb";
  Lay({"cc.ll"});
  EXPECT_THAT(GetLongestChain(puzzle), IsEmpty());
  Lay({"cccccc", "c.c.c.", "ccccc."});
  EXPECT_THAT(GetLongestChain(puzzle), SizeIs(14))
      << "more than twelve connected pieces are returned as a whole";
}

TEST_F(PuzzleRulesTest, AChainNeedsThreePieces) {
  Lay({"cccc"});
  Draw({0, 1});
  EXPECT_EQ(EndChain(puzzle).pieces, 0);
  EXPECT_THAT(puzzle.pieces, SizeIs(4));
  EXPECT_EQ(puzzle.combo_counter, 0);

  Draw({0, 1, 2});
  EXPECT_EQ(EndChain(puzzle).count, 3);
  EXPECT_THAT(puzzle.pieces, SizeIs(1));
  ASSERT_THAT(puzzle.leaving, SizeIs(1));
  EXPECT_EQ(puzzle.combo_counter, 1);
  EXPECT_EQ(puzzle.score, 3 * puzzle.base_score * (puzzle.IsSpecialtyId(1004) ? 2 : 1));
}

TEST_F(PuzzleRulesTest, PumpkinsNeedTwoHits) {
  Lay({"pppp"});
  Draw({0, 1, 2});
  EXPECT_EQ(EndChain(puzzle).pieces, 0);
  EXPECT_THAT(puzzle.pieces, SizeIs(4)) << "after the first hit, all pumpkins stay";
  Draw({0, 1, 2, 3});
  EXPECT_EQ(EndChain(puzzle).pieces, 3) << "the fourth was hit for the first time";
  ASSERT_THAT(puzzle.pieces, SizeIs(1));
  EXPECT_EQ(puzzle.pieces[0]->rules.food_hp, 1);

  // Two damaged ones and a whole one aren't enough: earlier damage stays, and nothing else changes.
  Lay({"ppp"});
  puzzle.pieces[0]->rules.food_hp = puzzle.pieces[1]->rules.food_hp = 1;
  Draw({0, 1, 2});
  EXPECT_EQ(EndChain(puzzle).pieces, 0);
  for (const Piece& food : puzzle.pieces) EXPECT_EQ(food->rules.food_hp, 1);
}

TEST_F(PuzzleRulesTest, ABombTakesItsNeighbours) {
  Lay({"c*l", "p*.", "c.c"});
  Draw({1});
  EXPECT_EQ(EndChain(puzzle, {.is_on_last = false}).pieces, 0) << "the finger was lifted beside the bomb";
  Draw({1});
  const Taken taken = EndChain(puzzle);
  EXPECT_TRUE(taken.has_blast);
  EXPECT_EQ(taken.pieces, 3) << "the bomb and two neighbours";
  EXPECT_THAT(puzzle.pieces, SizeIs(4)) << "the other bomb, the pumpkin, and the pieces farther away";
  EXPECT_EQ(puzzle.leaving.back().pace, Pace::HurryUp);
}

TEST_F(PuzzleRulesTest, AMarkedPieceExplodesOnlyInAChain) {
  Lay({"cccl", "...c"});
  puzzle.pieces[2]->rules.object_type_detail = ObjectTypeDetail::GimmickBomb;
  Draw({0, 1, 2});
  EXPECT_TRUE(EndChain(puzzle).has_blast);
  EXPECT_THAT(puzzle.pieces, IsEmpty()) << "the explosion takes its neighbours";
  EXPECT_EQ(puzzle.combo_counter, 2);

  Lay({"*l.", "..c"});
  puzzle.pieces[1]->rules.object_type_detail = ObjectTypeDetail::GimmickBomb;
  Draw({0});
  EndChain(puzzle);
  EXPECT_THAT(puzzle.pieces, SizeIs(1)) << "the marked piece doesn't explode, too";
}

TEST_F(PuzzleRulesTest, ALongChainMakesItsNeighboursLarge) {
  Lay({"ccccccc", "......l", "l......"});
  Draw({0, 1, 2, 3, 4, 5, 6});
  EXPECT_THAT(EndChain(puzzle).grown, SizeIs(1));
  EXPECT_EQ(puzzle.pieces[0]->plus, 1);
  EXPECT_EQ(puzzle.pieces[1]->plus, 0);
}

TEST_F(PuzzleRulesTest, EachChainCountsInAGameWithCountedChains) {
  Play({}, 5);
  ASSERT_TRUE(puzzle.CountsChains());
  puzzle.chains_left = 1;
  puzzle.pieces.clear();
  for (int i = 0; i < 6; ++i) puzzle.AddFood(0, 0)->place = {80.f * static_cast<float>(i), 0};
  Draw({0, 1, 2});
  EndChain(puzzle);
  EXPECT_TRUE(puzzle.IsTimeUp());
  EXPECT_EQ(Draw({0, 1, 2}), 0u);
}

// A gimmick whose piece joins every chain.
class Seed : public PuzzleGimmickBase {
 public:
  bool IsReachedByChain() override { return true; }
  int64_t GetGimmickScore() const override { return 10'000; }
  int GetGimmickPlus() const override { return 2; }
};

TEST_F(PuzzleRulesTest, APieceMayJoinThroughItsGimmick) {
  Lay({"ccc", "..l"});
  puzzle.pieces[3]->gimmick = engine::Object::Make("Seed").Add<Seed>();
  Draw({0, 1, 2});
  const Piece last = puzzle.pieces[2];
  const Taken taken = EndChain(puzzle);
  EXPECT_EQ(taken.pieces, 4);
  EXPECT_EQ(taken.last, last);
  EXPECT_GT(puzzle.score, 10'000);
  engine::TheWorld().EndAll();
}

TEST_F(PuzzleRulesTest, ScoresMatchKnownGames) {
  EXPECT_EQ(GetChainBonus(2), 0);
  EXPECT_EQ(GetChainBonus(4), 300);
  EXPECT_EQ(GetChainBonus(8), 3100);
  EXPECT_EQ(GetChainBonus(70), 273'600);
  EXPECT_EQ(GetChainBonus(135), 886'600);
  EXPECT_EQ(GetChainBonus(139), 999'999);
  EXPECT_EQ(GetChainBonus(500), 999'999);

  EXPECT_EQ(GetScore(500, 5, 0, 5, 1, false), 2200);
  EXPECT_EQ(GetScore(500, 5, 0, 5, 2, false), 2233);
  EXPECT_EQ(GetScore(500, 5, 0, 5, 3, false), 2236);
  EXPECT_EQ(GetScore(500, 5, 0, 5, 3, true), 4472);
  EXPECT_EQ(GetScore(8 * 260, 8, 0, 8, 1, false), 15'580);
}

TEST_F(PuzzleRulesTest, FoodsFillTheGauges) {
  Lay({"ccc"});
  constexpr uint64_t kCabbage = 1004;
  puzzle.card->specialty_foods_id = {kCabbage};
  puzzle.main_food_id = kCabbage;
  puzzle.skill_counter_max = 3;
  puzzle.fever_max = 40;
  puzzle.pieces[1]->plus = 1;
  Draw({0, 1, 2});
  EndChain(puzzle);
  EXPECT_FALSE(puzzle.TakeNextOff(true).fills_skill);
  EXPECT_TRUE(puzzle.TakeNextOff(true).fills_skill) << "a large piece counts twice";
  const auto harvest = puzzle.TakeNextOff(false);
  EXPECT_TRUE(harvest.is_last_of_batch);
  EXPECT_EQ(puzzle.fever_counter, 10) << "pieces that don't fill the skill's gauge fill the fever's";
  EXPECT_EQ(puzzle.foods_won.at(kCabbage), 4 * 2) << "the partner's specialty counts twice";

  // During a fever everything counts twice.
  puzzle.fever_counter = 30;
  Lay({"lll"});
  Draw({0, 1, 2});
  EndChain(puzzle);
  EXPECT_TRUE(puzzle.TakeNextOff(true).begins_fever);
  EXPECT_FALSE(puzzle.TakeNextOff(true).begins_fever);
  EXPECT_EQ(puzzle.fever_counter, 40);
  EXPECT_EQ(puzzle.foods_won.at(1009), 1 + 2);
}

TEST_F(PuzzleRulesTest, ALargePieceCountsAsTwo) {
  Lay({"C"});
  int more = 0;
  for (; puzzle.HasRoom(); ++more) puzzle.AddFood(0, 0);
  EXPECT_EQ(more, 43);
}

TEST_F(PuzzleRulesTest, MoreTimeIsOfferedOnlyIfItMayRaiseTheRank) {
  const auto* next = master::Find(&wire::StageScore::_stage_id, 3, &wire::StageScore::_rank, 2);
  puzzle.main_food_id = 1004;
  Lay({"ccccl"});
  puzzle.score = next->_boundary_score * 3 / 4;
  EXPECT_FALSE(IsMoreTimeWorthwhile(puzzle)) << "the next rank is too far away";
  puzzle.score = next->_boundary_score - 100;
  EXPECT_TRUE(IsMoreTimeWorthwhile(puzzle));
  puzzle.skill_counter = puzzle.skill_counter_max;
  EXPECT_THAT(Numbers(GetPartnerBonus(puzzle)), ElementsAre(0, 1, 2, 3));
  EXPECT_FALSE(IsMoreTimeWorthwhile(puzzle)) << "the partner's skill alone reaches the next rank";
  puzzle.skill_counter = 0;
  Lay({"lc*cl"});
  EXPECT_FALSE(IsMoreTimeWorthwhile(puzzle)) << "the bomb alone reaches the next rank";
}

TEST_F(PuzzleRulesTest, ItemsGiveTimeAndLeaveAFoodOut) {
  EXPECT_THAT(puzzle.food_kinds, SizeIs(5));
  EXPECT_EQ(puzzle.seconds_left, 60);
  for (uint32_t seed = 0; seed < 20; ++seed) {
    TheRandom().Seed(seed);
    Play({1, 2});
    EXPECT_EQ(puzzle.seconds_left, 70);
    EXPECT_THAT(puzzle.food_kinds, SizeIs(4));
    EXPECT_NE(KindOf(puzzle.main_food_id), -1);
    EXPECT_TRUE(puzzle.IsSpecialtyId(1002)) << "a specialty of the partner is never left out";
  }
  constexpr uint64_t kMoreTime = 1, kCountsChains = 5;
  const auto items = [](uint64_t stage) {
    return StageItems(PuzzleStage(*master::Find(wire::Id<wire::Stage>(stage))));
  };
  EXPECT_TRUE(items(1).IsOfUse(kMoreTime));
  EXPECT_FALSE(items(kCountsChains).IsOfUse(kMoreTime));
}

TEST_F(PuzzleRulesTest, TheResultListsWhatWasWon) {
  Play({1, 3}, 1);
  puzzle.main_food_id = 1002;
  puzzle.score = 5'000'000'000;
  puzzle.foods_won[1001] = 7;
  puzzle.bomb_attack_count = 4;
  puzzle.skill_run_count = 5;
  puzzle.AddFoundMainFood(2);
  const wire::RequestPuzzleResult report = ReportOf(puzzle, 12);
  EXPECT_EQ(report._score, 2'147'483'647);
  EXPECT_EQ(report._main_food_id, 1002);
  EXPECT_EQ(report._main_food_num, 2);
  EXPECT_EQ(report._item_list, "[1,3]");
  EXPECT_EQ(report._bom_play_count, 4);
  EXPECT_EQ(report._skill_play_count, 5);
  EXPECT_TRUE(
      report._play_data_list.starts_with(R"([["get_food":{"vege_id":1001,"num":7},{"vege_id":1002,"num":)"))
      << report._play_data_list;
  EXPECT_TRUE(report._play_data_list.ends_with("}]]"));
}

}  // namespace
}  // namespace state
