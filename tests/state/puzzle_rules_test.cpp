// The puzzle's rules on boards that are laid by hand.

#include "engine/object/world.h"
#include "state/cards/character_data.h"
#include "state/common/random.h"
#include "state/cooking/food_data.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_removal.h"
#include "state/puzzle/puzzle_report.h"
#include "state/puzzle/puzzle_score.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"
#include "wire/structures/master_puzzle.h"

namespace game {
namespace {

using namespace PuzzleDefine;

// Stage 3, where pumpkins stand two hits; the partner is card 100 at level 1.
class PuzzleRulesTest : public ThingsTest {
 protected:
  PuzzleRulesTest() {
    ReadTables();
    CRandom::Inst().Seed(1);
    Play({});
  }

  void Play(std::vector<uint64_t> items, int stage = 3) {
    const PuzzleStageMasterData data(*master::Get(wire::Id<wire::Stage>(stage)));
    model = PuzzleModel(data, CharacterData::CreateCharacter(100, 1), std::move(items));
    model.isGameStart = true;
  }

  int KindOf(uint64_t food) const {
    for (size_t i = 0; i < model.FoodKinds.size(); ++i) {
      if (model.FoodKinds[i]->PuzzleFoodId == food) return static_cast<int>(i);
    }
    return -1;
  }

  // Cabbages, pumpkins and lemons that lie 80 apart, in capitals if they are large; * is a bomb, a dot a gap.
  void Lay(std::vector<std::string_view> rows) {
    model.FoodsData.clear();
    model.SelectFoodData.clear();
    model.RemoveNowFood.clear();
    for (size_t y = 0; y < rows.size(); ++y) {
      for (size_t x = 0; x < rows[y].size(); ++x) {
        const char letter = rows[y][x];
        if (letter == '.') continue;
        const Piece food =
            letter == '*' ? model.AddBom(DFoodDistance, 0) : model.AddFood(KindOf(Food(letter)), 0);
        food->place = {80 * static_cast<float>(x), -80 * static_cast<float>(y)};
        food->plus = std::isupper(letter) ? 1 : 0;
      }
    }
  }
  static uint64_t Food(char letter) {
    static const std::map<int, uint64_t> kFoods{{'c', 1004}, {'p', 1008}, {'l', 1009}};
    return kFoods.at(std::tolower(letter));
  }

  // Draws over the pieces of these numbers; tells how many joined.
  size_t Draw(std::initializer_list<size_t> pieces) {
    for (const size_t i : pieces) {
      if (CanSelect(model, model.FoodsData[i])) model.AddSelectFood(model.FoodsData[i]);
    }
    return model.SelectFoodData.size();
  }
  // Where pieces lie on the board, as numbers.
  std::vector<size_t> Numbers(const Pieces& foods) const {
    std::vector<size_t> numbers;
    for (const Piece& food : foods)
      numbers.push_back(
          static_cast<size_t>(std::ranges::find(model.FoodsData, food) - model.FoodsData.begin()));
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
  for (int combo = NextComboBom(0); combo <= 308; combo = NextComboBom(combo)) at.push_back(combo);
  EXPECT_THAT(std::vector(at.begin(), at.begin() + 13),
              ElementsAre(10, 20, 30, 40, 50, 59, 68, 77, 86, 95, 100, 108, 116));
  EXPECT_EQ(NextComboBom(196), 200);
  EXPECT_EQ(NextComboBom(200), 204);
  EXPECT_EQ(NextComboBom(292), 300);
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

  model.isGameStart = false;
  Lay({"cc"});
  EXPECT_EQ(Draw({0, 1}), 0u) << "before the start";
}

TEST_F(PuzzleRulesTest, WhatCanStillBeReachedIsBright) {
  Lay({"cccl", "l.cl", "c..c"});
  Draw({0, 1});
  Pieces bright;
  GetPickUpStartPointRange(model, bright);
  EXPECT_THAT(Numbers(bright), ElementsAre(1, 0, 2, 5, 8))
      << "the chain from its end, then the heap behind it";

  Lay({"*cl", "l.."});
  Draw({0});
  GetPickUpStartPointRange(model, bright);
  EXPECT_THAT(Numbers(bright), ElementsAre(0, 1, 3)) << "whatever touches a bomb";
}

TEST_F(PuzzleRulesTest, AFingerMeansThePieceThatFitsTheChain) {
  Lay({"clc"});
  const auto at = [&](float x, float y) {
    const Piece food = GetTouchKouhoObject(model, {x, y});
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
  EXPECT_THAT(Numbers(GetGuidePickUp(model)), ElementsAre(2, 3, 4));
  Lay({"cc.lll.ccc"});
  EXPECT_THAT(Numbers(GetGuidePickUp(model)), ElementsAre(2, 3, 4)) << "the first of equal ones";
  // A cross of nine: no way leads through all of it.
  Lay({"..c..", "..c..", "ccccc", "..c..", "..c.."});
  EXPECT_THAT(GetGuidePickUp(model), SizeIs(7));
  Lay({"cc*"});
  EXPECT_THAT(GetGuidePickUp(model), SizeIs(3)) << "a bomb may end it";
  Lay({"cc.ll"});
  EXPECT_THAT(GetGuidePickUp(model), IsEmpty());
  Lay({"cccccc", "c.c.c.", "ccccc."});
  EXPECT_THAT(GetGuidePickUp(model), SizeIs(14)) << "a large heap comes whole";
}

TEST_F(PuzzleRulesTest, ThreeAreTakenAndTwoStay) {
  Lay({"cccc"});
  Draw({0, 1});
  EXPECT_EQ(RemoveSelectFood(model, true).pieces, 0);
  EXPECT_THAT(model.FoodsData, SizeIs(4));
  EXPECT_EQ(model.ComboCounter, 0);

  Draw({0, 1, 2});
  EXPECT_EQ(RemoveSelectFood(model, true).count, 3);
  EXPECT_THAT(model.FoodsData, SizeIs(1));
  ASSERT_THAT(model.RemoveNowFood, SizeIs(1));
  EXPECT_EQ(model.ComboCounter, 1);
  EXPECT_EQ(model.Score, 3 * model.BaseScore * (model.CheckForteId(1004) ? 2 : 1));
}

TEST_F(PuzzleRulesTest, PumpkinsAreDentedFirst) {
  Lay({"pppp"});
  Draw({0, 1, 2});
  EXPECT_EQ(RemoveSelectFood(model, true).pieces, 0);
  EXPECT_THAT(model.FoodsData, SizeIs(4)) << "all stay";
  Draw({0, 1, 2, 3});
  EXPECT_EQ(RemoveSelectFood(model, true).pieces, 3) << "the fourth was whole";
  ASSERT_THAT(model.FoodsData, SizeIs(1));
  EXPECT_EQ(model.FoodsData[0]->data.FoodHp, 1);

  // Two dented ones and a whole one are too few: the dents of before stay, and nothing more is lost.
  Lay({"ppp"});
  model.FoodsData[0]->data.FoodHp = model.FoodsData[1]->data.FoodHp = 1;
  Draw({0, 1, 2});
  EXPECT_EQ(RemoveSelectFood(model, true).pieces, 0);
  for (const Piece& food : model.FoodsData) EXPECT_EQ(food->data.FoodHp, 1);
}

TEST_F(PuzzleRulesTest, ABombTakesWhatOneHitTakesAround) {
  Lay({"c*l", "p*.", "c.c"});
  Draw({1});
  EXPECT_EQ(RemoveSelectFood(model, false).pieces, 0) << "the finger left it";
  Draw({1});
  const Taken taken = RemoveSelectFood(model, true);
  EXPECT_TRUE(taken.hasBlast);
  EXPECT_EQ(taken.pieces, 3) << "itself and both neighbours";
  EXPECT_THAT(model.FoodsData, SizeIs(4)) << "the other bomb, a whole pumpkin, and what lies farther away";
  EXPECT_EQ(model.RemoveNowFood.back().speed, EPuzzleRemoveFoodSpeed::HurryUp);
}

TEST_F(PuzzleRulesTest, AMarkedPieceExplodesInItsChainButNotInABlast) {
  Lay({"cccl", "...c"});
  model.FoodsData[2]->data.ObjTypeDetail = EObjectTypeDetail::GimmickBom;
  Draw({0, 1, 2});
  EXPECT_TRUE(RemoveSelectFood(model, true).hasBlast);
  EXPECT_THAT(model.FoodsData, IsEmpty()) << "its neighbours went with it";
  EXPECT_EQ(model.ComboCounter, 2);

  Lay({"*l.", "..c"});
  model.FoodsData[1]->data.ObjTypeDetail = EObjectTypeDetail::GimmickBom;
  Draw({0});
  RemoveSelectFood(model, true);
  EXPECT_THAT(model.FoodsData, SizeIs(1)) << "only the bomb's own blast";
}

TEST_F(PuzzleRulesTest, ALongChainMakesItsNeighboursLarge) {
  Lay({"ccccccc", "......l", "l......"});
  Draw({0, 1, 2, 3, 4, 5, 6});
  EXPECT_THAT(RemoveSelectFood(model, true).grown, SizeIs(1));
  EXPECT_EQ(model.FoodsData[0]->plus, 1);
  EXPECT_EQ(model.FoodsData[1]->plus, 0);
}

TEST_F(PuzzleRulesTest, WhereChainsAreCountedEachTakesOne) {
  Play({}, 5);
  ASSERT_TRUE(model.CountsChains());
  model.GameModeCount = 1;
  model.FoodsData.clear();
  for (int i = 0; i < 6; ++i) model.AddFood(0, 0)->place = {80.f * static_cast<float>(i), 0};
  Draw({0, 1, 2});
  RemoveSelectFood(model, true);
  EXPECT_TRUE(model.IsTimeUp());
  EXPECT_EQ(Draw({0, 1, 2}), 0u);
}

// A gimmick whose piece joins each chain.
class Seed : public PuzzleGimmickBase {
 public:
  bool CheckGimmickSelect() override { return true; }
  int64_t GetGimmickScore() const override { return 10'000; }
  int GetGimmickPlus() const override { return 2; }
};

TEST_F(PuzzleRulesTest, APieceMayJoinThroughItsGimmick) {
  Lay({"ccc", "..l"});
  model.FoodsData[3]->gimmick = Object::Make("Seed").Add<Seed>();
  Draw({0, 1, 2});
  const Piece last = model.FoodsData[2];
  const Taken taken = RemoveSelectFood(model, true);
  EXPECT_EQ(taken.pieces, 4);
  EXPECT_EQ(taken.last, last);
  EXPECT_GT(model.Score, 10'000);
  World::Inst().EndAll();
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
  EXPECT_EQ(GetScore(500, 5, 0, 5, 3, false), 2236);
  EXPECT_EQ(GetScore(500, 5, 0, 5, 3, true), 4472);
  EXPECT_EQ(GetScore(8 * 260, 8, 0, 8, 1, false), 15'580);
}

TEST_F(PuzzleRulesTest, FoodsFillTheGauges) {
  Lay({"ccc"});
  constexpr uint64_t kCabbage = 1004;
  const int each = model.CheckForteId(kCabbage) ? 2 : 1;
  model.MainFoodId = kCabbage;
  model.SkillCounterMax = 3;
  model.FeverMax = 40;
  model.FoodsData[1]->plus = 1;
  Draw({0, 1, 2});
  RemoveSelectFood(model, true);
  EXPECT_FALSE(model.RemoveOneFood(true).fillsSkill);
  EXPECT_TRUE(model.RemoveOneFood(true).fillsSkill) << "a large one counts twice";
  const auto harvest = model.RemoveOneFood(false);
  EXPECT_TRUE(harvest.isLastOfBatch);
  EXPECT_EQ(model.FeverCounter, 10) << "the skill wanted none";
  EXPECT_EQ(model.GetFoodAll.at(kCabbage), 4 * each);

  // In a fever everything counts double.
  model.FeverCounter = 30;
  Lay({"lll"});
  Draw({0, 1, 2});
  RemoveSelectFood(model, true);
  EXPECT_TRUE(model.RemoveOneFood(true).beginsFever);
  EXPECT_FALSE(model.RemoveOneFood(true).beginsFever);
  EXPECT_EQ(model.FeverCounter, 40);
  EXPECT_EQ(model.GetFoodAll.at(1009), (1 + 2) * (model.CheckForteId(1009) ? 2 : 1));
}

TEST_F(PuzzleRulesTest, ALargePieceTakesTheRoomOfTwo) {
  Lay({"C"});
  int more = 0;
  for (; model.HasRoom(); ++more) model.AddFood(0, 0);
  EXPECT_EQ(more, 43);
}

TEST_F(PuzzleRulesTest, ItemsGiveTimeAndLeaveAFoodOut) {
  EXPECT_THAT(model.FoodKinds, SizeIs(5));
  EXPECT_EQ(model.LastGameTime, 60);
  for (uint32_t seed = 0; seed < 20; ++seed) {
    CRandom::Inst().Seed(seed);
    Play({1, 2});
    EXPECT_EQ(model.LastGameTime, 70);
    EXPECT_THAT(model.FoodKinds, SizeIs(4));
    EXPECT_NE(KindOf(model.MainFoodId), -1);
    EXPECT_TRUE(model.CheckForteId(1002)) << "never a specialty";
  }
}

TEST_F(PuzzleRulesTest, TheServerIsToldWhatWasWon) {
  Play({1, 3}, 1);
  model.MainFoodId = 1002;
  model.Score = 5'000'000'000;
  model.GetFoodAll[1001] = 7;
  model.GetMainFood(2);
  const wire::RequestPuzzleResult report = ReportOf(model, 12);
  EXPECT_EQ(report._score, 2'147'483'647);
  EXPECT_EQ(report._main_food_id, 1002);
  EXPECT_EQ(report._main_food_num, 2);
  EXPECT_EQ(report._item_list, "[1,3]");
  EXPECT_TRUE(
      report._play_data_list.starts_with(R"([["get_food":{"vege_id":1001,"num":7},{"vege_id":1002,"num":)"))
      << report._play_data_list;
  EXPECT_TRUE(report._play_data_list.ends_with("}]]"));
}

}  // namespace
}  // namespace game
