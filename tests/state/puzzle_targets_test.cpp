// The foods affected by the partners' skills.

#include <algorithm>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "state/cards/card.h"
#include "state/common/random.h"
#include "state/cooking/food.h"
#include "state/puzzle/skill_reach.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"
#include "wire/structures/master_puzzle.h"

namespace state {
namespace {

using enum SkillPosition;

// A board with seven rows, where each food has its own letter.
constexpr std::string_view kBoard =
    "abcdefg"
    "hijklmn"
    "opqrstu"
    "vwxyzAB"
    "CDEFGHI"
    "JKLMNOP"
    "QRSTUVW";

class PuzzleTargetsTest : public ThingsTest {
 protected:
  PuzzleTargetsTest() {
    ReadTables();
    TheRandom().Seed(1);
    const PuzzleStage stage(*master::Find(wire::Id<wire::Stage>(3)));
    puzzle = Puzzle(stage, Card::Create(100, 1), {});
    puzzle.main_food_id = puzzle.food_kinds[0]->puzzle_food_id;
    for (size_t i = 0; i < kBoard.size(); ++i) {
      const Piece food = puzzle.AddFood(0, 0);
      food->place = {-270 + 90 * static_cast<float>(i % 7), 260 - 90 * static_cast<float>(i / 7)};
    }
  }

  // The letters of the foods, with a blank between two groups.
  std::string Letters(const std::vector<Pieces>& groups) const {
    std::string letters;
    for (const Pieces& group : groups) {
      if (&group != &groups.front()) letters += ' ';
      for (const Piece& food : group)
        letters +=
            kBoard[static_cast<size_t>(std::ranges::find(puzzle.pieces, food) - puzzle.pieces.begin())];
    }
    return letters;
  }
  std::string Reached(SkillPosition pattern, int distance = 3, int count = 0,
                      SkillTarget target = SkillTarget::All) const {
    return Letters(SkillReach(puzzle, distance, target, count, pattern).GetPatternBuffer());
  }

  Puzzle puzzle;
};

TEST_F(PuzzleTargetsTest, EachPatternReachesItsFoodsInItsOrder) {
  const std::pair<SkillPosition, std::string_view> kPatterns[] = {
      {None, ""},
      {Center, "y"},
      {UpperLeft, "a"},
      {Up, "d"},
      {UpperRight, "g"},
      {Left, "v"},
      {Right, "B"},
      {LowerLeft, "Q"},
      {Down, "T"},
      {LowerRight, "W"},
      {UpToDown, "dkryFMT"},
      {DownToUp, "TMFyrkd"},
      {LeftToRight, "vwxyzAB"},
      {RightToLeft, "BAzyxwv"},
      {UpperLeftToLowerRight, "aiqyGOW"},
      {UpperRightToLowerLeft, "gmsyEKQ"},
      {LowerLeftToUpperRight, "QKEysmg"},
      {LowerRightToUpperLeft, "WOGyqia"},
      {LeftToRightEqual, "hCiDjEkFlGmHnI"},
      {RightToLeftEqual, "nImHlGkFjEiDhC"},
      {UpToDownEqual, "bfimptwADHKORV"},
      {DownToUpEqual, "RVKODHwAptimbf"},
      {LeftToRightUpToDownCross, "vwxyzAB dkrFMT"},
      {UpperRightToLowerLeftUpperLeftToDownRightSlantingCross, "gmsyEKQ aiqGOW"},
      {UpperRightToLeftLowerLeftToRightEqual, "nmlkjih CDEFGHI"},
      {UpperToLowerRightToLeftCross, "dkryFMT BAzxwv"},
      {RightToLeftLowerToUpperCross, "BAzyxwv TMFrkd"},
      {UpperLeftToLowerRightUpperRightToLowerLeftSlantingCross, "aiqyGOW gmsEKQ"},
      {CenterToOutSideCross, "yrzxFkAwMdBvT"},
      {RightToLeftUpperToLowerCross, "BAzyxwv dkrFMT"},
  };
  for (const auto& [pattern, foods] : kPatterns)
    EXPECT_EQ(Reached(pattern), foods) << static_cast<int>(pattern);
}

TEST_F(PuzzleTargetsTest, ALimitCutsTheLastLine) {
  EXPECT_EQ(Reached(LeftToRightUpToDownCross, 3, 9), "vwxyzAB dk");
  EXPECT_EQ(Reached(LeftToRightUpToDownCross, 3, 3), "vwx ");
}

TEST_F(PuzzleTargetsTest, ChanceDrawsEachFoodOnce) {
  std::string drawn = Reached(Random, 100);
  EXPECT_NE(drawn, kBoard);
  std::ranges::sort(drawn);
  std::string all(kBoard);
  std::ranges::sort(all);
  EXPECT_EQ(drawn, all);
  EXPECT_EQ(Reached(Random, 4).size(), 4u);
}

TEST_F(PuzzleTargetsTest, EachTargetChoosesItsKinds) {
  // The middle row has two main foods, three of the next kind, one of the last, and a bomb.
  const int kinds[] = {0, 1, 1, 0, 2, 1};
  for (size_t i = 0; i < std::size(kinds); ++i) puzzle.ChangeFood(*puzzle.pieces[21 + i], kinds[i]);
  puzzle.pieces[27]->rules = PieceRules::Bomb();

  const std::pair<SkillTarget, std::string_view> kTargets[] = {
      {SkillTarget::All, "vwxyzA"},
      {SkillTarget::MainFoodOnly, "vy"},
      {SkillTarget::NoMainFoodOnly, "wxzA"},
      {SkillTarget::NoMainFoodOnlyAndMany, "wxA"},
      {SkillTarget::NoMainFoodOnlyAndFew, "z"},
  };
  puzzle.food_kinds.resize(3);
  for (const auto& [target, foods] : kTargets) EXPECT_EQ(Reached(LeftToRight, 3, 0, target), foods);

  const auto kinds_of = [&](SkillTarget target, int count) {
    return SkillReach(puzzle, 1, target, count, None).GetTargetAndCountApplyIndexList();
  };
  using testing::ElementsAre;
  EXPECT_THAT(kinds_of(SkillTarget::MainFoodOnly, 0), ElementsAre(0));
  EXPECT_THAT(kinds_of(SkillTarget::NoMainFoodOnlyAndMany, 5), ElementsAre(1, 2));
  EXPECT_THAT(kinds_of(SkillTarget::NoMainFoodOnlyAndFew, 1), ElementsAre(2));
  EXPECT_THAT(kinds_of(SkillTarget::All, 2), testing::SizeIs(2));

  // If only the main food is left, there is nothing to choose.
  puzzle.food_kinds.resize(1);
  for (const Piece& food : puzzle.pieces) food->kind = 0;
  EXPECT_EQ(Reached(LeftToRight, 3, 0, SkillTarget::NoMainFoodOnlyAndFew), "");
  EXPECT_EQ(SkillReach(puzzle, 1, SkillTarget::All, 0, None).FindTargetIndex(SkillTarget::NoMainFoodOnly),
            std::nullopt);
}

TEST_F(PuzzleTargetsTest, LightRunsAlongItsLine) {
  SkillReach cross(puzzle, 5, SkillTarget::All, 0, LeftToRightUpToDownCross);
  ASSERT_TRUE(cross.IsDoubleLine());
  const auto& groups = cross.GetPatternBuffer();
  const std::vector<float> across = cross.GetLineEffectTiming(groups[0], 0, 1.8f, 0.2f, 0.7f);
  const std::vector<float> down = cross.GetLineEffectTiming(groups[1], 1, 1.8f, 1.1f, 0.7f);
  EXPECT_TRUE(std::ranges::is_sorted(across));
  EXPECT_TRUE(std::ranges::is_sorted(down));
  EXPECT_NEAR(across.front(), 0.2f, 0.02f);
  EXPECT_NEAR(across.back(), 0.9f, 0.02f);
  EXPECT_NEAR(down.front(), 1.1f, 0.03f);
  EXPECT_NEAR(down.back(), 1.8f, 0.03f);
  EXPECT_EQ(cross.GetLineEffectTiming(groups[1], 1, 1.5f, 1.1f, 0.7f).back(), 1.5f)
      << "no effect is later than the last moment";
}

}  // namespace
}  // namespace state
