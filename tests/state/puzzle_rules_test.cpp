// The puzzle's rules on boards made by hand.

#include "engine/object/world.h"
#include "state/cards/card_data.h"
#include "state/common/random.h"
#include "state/cooking/food_data.h"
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

using namespace PuzzleDefine;

// Stage 3, where pumpkins need two hits. The partner is card 100 at level 1.
class PuzzleRulesTest : public ThingsTest {
 protected:
  PuzzleRulesTest() {
    ReadTables();
    Random::Inst().Seed(1);
    Play({});
  }

  void Play(std::vector<wire::Id<wire::ItemPuzzle>> items, int stage = 3) {
    const PuzzleStageMasterData data(*master::Get(wire::Id<wire::Stage>(stage)));
    model = PuzzleModel(data, CardData::Create(100, 1), std::move(items));
    model.phase = PuzzleModel::Phase::Running;
  }

  int KindOf(uint64_t food) const {
    for (size_t i = 0; i < model.food_kinds.size(); ++i) {
      if (model.food_kinds[i]->puzzle_food_id == food) return static_cast<int>(i);
    }
    return -1;
  }

  // Places cabbages, pumpkins and lemons 80 apart; upper case means large, * is a bomb, a dot is a gap.
  void Lay(std::vector<std::string_view> rows) {
    model.pieces.clear();
    model.chain.clear();
    model.leaving.clear();
    for (size_t y = 0; y < rows.size(); ++y) {
      for (size_t x = 0; x < rows[y].size(); ++x) {
        const char letter = rows[y][x];
        if (letter == '.') continue;
        const Piece food =
            letter == '*' ? model.AddBomb(kNeighbourDistance, 0) : model.AddFood(KindOf(Food(letter)), 0);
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
      if (CanJoinChain(model, model.pieces[i])) model.AddToChain(model.pieces[i]);
    }
    return model.chain.size();
  }
  // The numbers of pieces on the board.
  std::vector<size_t> Numbers(const Pieces& foods) const {
    std::vector<size_t> numbers;
    for (const Piece& food : foods)
      numbers.push_back(static_cast<size_t>(std::ranges::find(model.pieces, food) - model.pieces.begin()));
    return numbers;
  }

  PuzzleModel model;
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
  EXPECT_EQ(Draw({0, 2}), 1u) << "another kind";
  EXPECT_EQ(Draw({3}), 1u) << "too far away";
  EXPECT_EQ(Draw({1, 0, 4}), 3u) << "a piece joins once, and reaches round a corner";

  Lay({"c.c"});
  EXPECT_EQ(Draw({0, 1}), 1u);
  Lay({"C.c"});
  EXPECT_EQ(Draw({0, 1}), 2u) << "large ones reach farther";

  Lay({"*c", "c."});
  EXPECT_EQ(Draw({0, 1}), 1u) << "a bomb stays alone";
  Lay({"c*"});
  EXPECT_EQ(Draw({0, 1}), 1u) << "and joins nothing";

  model.phase = PuzzleModel::Phase::GettingReady;
  Lay({"cc"});
  EXPECT_EQ(Draw({0, 1}), 0u) << "before the start";
}

TEST_F(PuzzleRulesTest, WhatCanStillBeReachedIsBright) {
  Lay({"cccl", "l.cl", "c..c"});
  Draw({0, 1});
  Pieces bright;
  GetReachablePieces(model, bright);
  EXPECT_THAT(Numbers(bright), ElementsAre(1, 0, 2, 5, 8))
      << "the chain from its end, then the heap behind it";

  Lay({"*cl", "l.."});
  Draw({0});
  GetReachablePieces(model, bright);
  EXPECT_THAT(Numbers(bright), ElementsAre(0, 1, 3)) << "whatever touches a bomb";
}

TEST_F(PuzzleRulesTest, AFingerMeansThePieceThatFitsTheChain) {
  Lay({"clc"});
  const auto at = [&](float x, float y) {
    const Piece food = GetTouchedPiece(model, {x, y});
    return food ? food->place.x / 80 : -1;
  };
  EXPECT_EQ(at(75, 0), 1) << "the one under it";
  EXPECT_EQ(at(0, 105), 0) << "in a gap, the nearest";
  EXPECT_EQ(at(0, 115), -1);
  Draw({0});
  EXPECT_EQ(at(85, 0), 2) << "on a wrong one, the right one beside it";
  EXPECT_EQ(at(5, 0), 0) << "back to the chain";
}

TEST_F(PuzzleRulesTest, TheHintIsTheLongestChain) {
  Lay({"cc.lll.cc"});
  EXPECT_THAT(Numbers(GetLongestChain(model)), ElementsAre(2, 3, 4));
  Lay({"cc.lll.ccc"});
  EXPECT_THAT(Numbers(GetLongestChain(model)), ElementsAre(2, 3, 4)) << "the first of equal ones";
  // A cross of nine: no chain can contain all of them.
  Lay({"..c..", "..c..", "ccccc", "..c..", "..c.."});
  EXPECT_THAT(GetLongestChain(model), SizeIs(7));
  Lay({"cc*"});
  EXPECT_THAT(GetLongestChain(model), SizeIs(3)) << "a bomb may end it";
  Lay({"cc.ll"});
  EXPECT_THAT(GetLongestChain(model), IsEmpty());
  Lay({"cccccc", "c.c.c.", "ccccc."});
  EXPECT_THAT(GetLongestChain(model), SizeIs(14)) << "a large heap comes whole";
}

TEST_F(PuzzleRulesTest, ThreeAreTakenAndTwoStay) {
  Lay({"cccc"});
  Draw({0, 1});
  EXPECT_EQ(EndChain(model).pieces, 0);
  EXPECT_THAT(model.pieces, SizeIs(4));
  EXPECT_EQ(model.combo_counter, 0);

  Draw({0, 1, 2});
  EXPECT_EQ(EndChain(model).count, 3);
  EXPECT_THAT(model.pieces, SizeIs(1));
  ASSERT_THAT(model.leaving, SizeIs(1));
  EXPECT_EQ(model.combo_counter, 1);
  EXPECT_EQ(model.score, 3 * model.base_score * (model.IsSpecialtyId(1004) ? 2 : 1));
}

TEST_F(PuzzleRulesTest, PumpkinsAreDentedFirst) {
  Lay({"pppp"});
  Draw({0, 1, 2});
  EXPECT_EQ(EndChain(model).pieces, 0);
  EXPECT_THAT(model.pieces, SizeIs(4)) << "all stay";
  Draw({0, 1, 2, 3});
  EXPECT_EQ(EndChain(model).pieces, 3) << "the fourth was whole";
  ASSERT_THAT(model.pieces, SizeIs(1));
  EXPECT_EQ(model.pieces[0]->data.food_hp, 1);

  // Two damaged ones and a whole one aren't enough: earlier damage stays, and nothing else changes.
  Lay({"ppp"});
  model.pieces[0]->data.food_hp = model.pieces[1]->data.food_hp = 1;
  Draw({0, 1, 2});
  EXPECT_EQ(EndChain(model).pieces, 0);
  for (const Piece& food : model.pieces) EXPECT_EQ(food->data.food_hp, 1);
}

TEST_F(PuzzleRulesTest, ABombTakesWhatOneHitTakesAround) {
  Lay({"c*l", "p*.", "c.c"});
  Draw({1});
  EXPECT_EQ(EndChain(model, {.is_on_last = false}).pieces, 0) << "the finger left it";
  Draw({1});
  const Taken taken = EndChain(model);
  EXPECT_TRUE(taken.has_blast);
  EXPECT_EQ(taken.pieces, 3) << "itself and both neighbours";
  EXPECT_THAT(model.pieces, SizeIs(4)) << "the other bomb, a whole pumpkin, and what lies farther away";
  EXPECT_EQ(model.leaving.back().pace, Pace::HurryUp);
}

TEST_F(PuzzleRulesTest, AMarkedPieceExplodesInItsChainButNotInABlast) {
  Lay({"cccl", "...c"});
  model.pieces[2]->data.object_type_detail = ObjectTypeDetail::GimmickBomb;
  Draw({0, 1, 2});
  EXPECT_TRUE(EndChain(model).has_blast);
  EXPECT_THAT(model.pieces, IsEmpty()) << "its neighbours went with it";
  EXPECT_EQ(model.combo_counter, 2);

  Lay({"*l.", "..c"});
  model.pieces[1]->data.object_type_detail = ObjectTypeDetail::GimmickBomb;
  Draw({0});
  EndChain(model);
  EXPECT_THAT(model.pieces, SizeIs(1)) << "only the bomb's own blast";
}

TEST_F(PuzzleRulesTest, ALongChainMakesItsNeighboursLarge) {
  Lay({"ccccccc", "......l", "l......"});
  Draw({0, 1, 2, 3, 4, 5, 6});
  EXPECT_THAT(EndChain(model).grown, SizeIs(1));
  EXPECT_EQ(model.pieces[0]->plus, 1);
  EXPECT_EQ(model.pieces[1]->plus, 0);
}

TEST_F(PuzzleRulesTest, WhereChainsAreCountedEachTakesOne) {
  Play({}, 5);
  ASSERT_TRUE(model.CountsChains());
  model.chains_left = 1;
  model.pieces.clear();
  for (int i = 0; i < 6; ++i) model.AddFood(0, 0)->place = {80.f * static_cast<float>(i), 0};
  Draw({0, 1, 2});
  EndChain(model);
  EXPECT_TRUE(model.IsTimeUp());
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
  model.pieces[3]->gimmick = engine::Object::Make("Seed").Add<Seed>();
  Draw({0, 1, 2});
  const Piece last = model.pieces[2];
  const Taken taken = EndChain(model);
  EXPECT_EQ(taken.pieces, 4);
  EXPECT_EQ(taken.last, last);
  EXPECT_GT(model.score, 10'000);
  engine::World::Inst().EndAll();
}

TEST_F(PuzzleRulesTest, ScoresAreAsTheyAre) {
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
  model.card->specialty_foods_id = {kCabbage};
  model.main_food_id = kCabbage;
  model.skill_counter_max = 3;
  model.fever_max = 40;
  model.pieces[1]->plus = 1;
  Draw({0, 1, 2});
  EndChain(model);
  EXPECT_FALSE(model.TakeNextOff(true).fills_skill);
  EXPECT_TRUE(model.TakeNextOff(true).fills_skill) << "a large one counts twice";
  const auto harvest = model.TakeNextOff(false);
  EXPECT_TRUE(harvest.is_last_of_batch);
  EXPECT_EQ(model.fever_counter, 10) << "the skill wanted none";
  EXPECT_EQ(model.foods_won.at(kCabbage), 4 * 2) << "the partner's own food";

  // During a fever everything counts twice.
  model.fever_counter = 30;
  Lay({"lll"});
  Draw({0, 1, 2});
  EndChain(model);
  EXPECT_TRUE(model.TakeNextOff(true).begins_fever);
  EXPECT_FALSE(model.TakeNextOff(true).begins_fever);
  EXPECT_EQ(model.fever_counter, 40);
  EXPECT_EQ(model.foods_won.at(1009), 1 + 2);
}

TEST_F(PuzzleRulesTest, ALargePieceTakesTheRoomOfTwo) {
  Lay({"C"});
  int more = 0;
  for (; model.HasRoom(); ++more) model.AddFood(0, 0);
  EXPECT_EQ(more, 43);
}

TEST_F(PuzzleRulesTest, MoreTimeIsOfferedOnlyForARankThatDoesntComeAnyway) {
  const auto* next = master::First(&wire::StageScore::_stage_id, 3, &wire::StageScore::_rank, 2);
  model.main_food_id = 1004;
  Lay({"ccccl"});
  model.score = next->_boundary_score * 3 / 4;
  EXPECT_FALSE(IsMoreTimeWorthwhile(model)) << "too far away";
  model.score = next->_boundary_score - 100;
  EXPECT_TRUE(IsMoreTimeWorthwhile(model));
  model.skill_counter = model.skill_counter_max;
  EXPECT_THAT(Numbers(GetPartnerBonus(model)), ElementsAre(0, 1, 2, 3));
  EXPECT_FALSE(IsMoreTimeWorthwhile(model)) << "the partner brings it";
  model.skill_counter = 0;
  Lay({"lc*cl"});
  EXPECT_FALSE(IsMoreTimeWorthwhile(model)) << "a bomb does";
}

TEST_F(PuzzleRulesTest, ItemsGiveTimeAndLeaveAFoodOut) {
  EXPECT_THAT(model.food_kinds, SizeIs(5));
  EXPECT_EQ(model.seconds_left, 60);
  for (uint32_t seed = 0; seed < 20; ++seed) {
    Random::Inst().Seed(seed);
    Play({1, 2});
    EXPECT_EQ(model.seconds_left, 70);
    EXPECT_THAT(model.food_kinds, SizeIs(4));
    EXPECT_NE(KindOf(model.main_food_id), -1);
    EXPECT_TRUE(model.IsSpecialtyId(1002)) << "never a specialty";
  }
  constexpr uint64_t kMoreTime = 1, kCountsChains = 5;
  const auto items = [](uint64_t stage) {
    return StageItems(PuzzleStageMasterData(*master::Get(wire::Id<wire::Stage>(stage))));
  };
  EXPECT_TRUE(items(1).IsOfUse(kMoreTime));
  EXPECT_FALSE(items(kCountsChains).IsOfUse(kMoreTime));
}

TEST_F(PuzzleRulesTest, TheServerIsToldWhatWasWon) {
  Play({1, 3}, 1);
  model.main_food_id = 1002;
  model.score = 5'000'000'000;
  model.foods_won[1001] = 7;
  model.bomb_attack_count = 4;
  model.skill_run_count = 5;
  model.FindMainFood(2);
  const wire::RequestPuzzleResult report = ReportOf(model, 12);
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
