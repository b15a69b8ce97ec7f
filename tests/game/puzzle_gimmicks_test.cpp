// Gimmicks in a running puzzle game.

#include <algorithm>
#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "game/puzzle/puzzle_hud.h"
#include "game/puzzle/puzzle_marks.h"
#include "state/puzzle/puzzle_gimmick_target.h"
#include "tests/game/puzzle_play_test.h"
#include "wire/values.h"

namespace game {
namespace {

// Plays real games on stages with gimmicks and checks what bombs, chains, pauses and the end of
// the game do to them. Tests of a running game call PlayOn first, because it fills the game that
// the other helpers read. They then step frames until a state is reached or wait for some seconds,
// and strike a gimmick directly through Bomb or through a chain that the board ends. The last test
// needs no game: it draws targets from a puzzle built by hand.
class PuzzleGimmicksTest : public PuzzlePlayTest {
 protected:
  // Starts a game on any stage, even if it isn't unlocked.
  void PlayOn(uint64_t stage) {
    state::PuzzleStages& stages = *state::ThePlayer().stages;
    stages.Load();
    // Seeding before the game exists makes its random draws start from the same state in every
    // run.
    state::TheRandom().Seed(7);
    game = InstantiateAs<PuzzleGame>(PuzzleGame::kLayout);
    game->Init(*stages.Find(stage), {});
    // The game is told that its assets are complete only once nothing is loading, and the helper
    // returns only when the puzzle runs, so waits in a test count from the start of play.
    StepUntil([] { return !TheAssetBundles().IsLoading(); });
    game->AssetBundleLoadComplete();
    StepUntil([&] { return game->puzzle().IsRunning(); });
  }
  // The first marked piece.
  state::Piece Marked() const {
    const state::Pieces& board = game->puzzle().pieces;
    // A piece counts as marked while its gimmick is set. Without one the result is null, which
    // WaitForMark takes as a reason to go on stepping.
    const auto marked = std::ranges::find_if(
        board, [](const state::Piece& food) { return static_cast<bool>(food->gimmick); });
    return marked == board.end() ? nullptr : *marked;
  }
  state::Piece WaitForMark() {
    state::Piece marked;
    StepUntil([&] { return (marked = Marked()) != nullptr; });
    return marked;
  }
  // The points for a chain of this piece and two more, wherever they are.
  int64_t Chain(const state::Piece& food) {
    state::Puzzle& puzzle = game->puzzle();
    // Writes the chain directly instead of drawing it with a finger. Marked pieces are passed over
    // as companions, so that no second gimmick adds its points.
    puzzle.chain = {food};
    for (const state::Piece& other : puzzle.GetSmallFoods()) {
      if (puzzle.chain.size() < 3 && !other->gimmick) puzzle.AddToChain(other);
    }
    // The score is read right before and after EndChain, so points that come in later frames, such
    // as those of a delayed explosion, are not in the result.
    const int64_t before = puzzle.score;
    game->board().EndChain();
    return puzzle.score - before;
  }
  int Foods() const {
    int count = 0;
    for (const auto& [id, won] : game->puzzle().foods_won) count += won;
    return count;
  }
};

// Explodes bombs all over the board; returns how many have hit.
int Bomb(state::PuzzleGimmickBase& gimmick) {
  int hits = 0;
  // Both axes run from -250 to 250 in steps of 50, which makes 11 x 11 = 121 bombs. Asking a
  // gimmick about a hit can change it, so a target that vanishes at its first hit adds 1, however
  // many bombs lie near it.
  for (float x = -250; x <= 250; x += 50) {
    for (float y = -250; y <= 250; y += 50) {
      state::PuzzlePiece bomb;
      bomb.place = {x, y};
      hits += gimmick.IsHitByBomb(bomb);
    }
  }
  return hits;
}

// Follows the stones through a round: hit, gone, back again, stopped. Each round of hits brings
// two main foods, so the count goes from 2 to 4.
TEST_F(PuzzleGimmicksTest, EachStoneHoldsAMainFood) {
  PlayOn(8);
  const state::Puzzle& puzzle = game->puzzle();
  ASSERT_EQ(puzzle.gimmicks.size(), 1u);
  state::PuzzleGimmickBase& stones = *puzzle.gimmicks.front();
  EXPECT_GT(Bomb(stones), 0) << "they can be hit before they have risen";
  EXPECT_EQ(puzzle.found_main_foods, 2);
  // Nine seconds after the hits there is still nothing to strike; two more, 11 in all, and the
  // next stones are there.
  Wait(9);
  EXPECT_EQ(Bomb(stones), 0) << "there are no stones until the next ones come";
  Wait(2);
  EXPECT_GT(Bomb(stones), 0);
  EXPECT_EQ(puzzle.found_main_foods, 4);
  stones.GimmickStop(state::GimmickEnd::TimeUp);
  EXPECT_EQ(Bomb(stones), 0);
}

TEST_F(PuzzleGimmicksTest, ABlastHitsTwoStonesOnce) {
  PlayOn(8);
  state::Puzzle& puzzle = game->puzzle();
  // A piece's place is relative to the board, so the panel's position is subtracted from the
  // stones' world positions below.
  const Vec2 board = game->board().View().GamePanel().WorldPosition().xy();
  std::vector<Vec2> stones;
  // The list is rebuilt in every step because stones come and go. The wait ends with exactly two
  // stones less than 290 apart, so a bomb halfway between them is less than 145 from either.
  StepUntil([&] {
    stones.clear();
    for (const int i : {1, 2, 3, 4, 5}) {
      const Object& target = *TheWorld().Find(fmt::format("Stone{}", i))->Find("Target");
      if (target.IsActive()) stones.push_back(target.WorldPosition().xy() - board);
    }
    return stones.size() == 2 && (stones[0] - stones[1]).Length() < 290;
  });
  const state::Piece bomb = game->board().DropBomb();
  bomb->place = (stones[0] + stones[1]) * 0.5f;
  puzzle.chain = {bomb};
  game->board().EndChain();
  EXPECT_EQ(puzzle.found_main_foods, 2);
  // Both stones give their food, but if each also brought more than 70,000 points, the score would
  // pass the upper limit of 140,000.
  EXPECT_GT(puzzle.score, 70'000);
  EXPECT_LT(puzzle.score, 140'000);
}

TEST_F(PuzzleGimmicksTest, AHitWhirlwindReturns) {
  PlayOn(4);
  const state::Puzzle& puzzle = game->puzzle();
  ASSERT_EQ(puzzle.gimmicks.size(), 1u);
  state::PuzzleGimmickBase& whirlwind = *puzzle.gimmicks.front();
  Wait(2);
  // One hit out of 121 bombs: the whirlwind can't be struck again until it returns. It is still
  // away 4 seconds later and back after 5.5.
  EXPECT_EQ(Bomb(whirlwind), 1);
  Wait(4);
  EXPECT_EQ(Bomb(whirlwind), 0);
  Wait(1.5f);
  EXPECT_EQ(Bomb(whirlwind), 1);
  EXPECT_EQ(puzzle.found_main_foods, 2);
}

TEST_F(PuzzleGimmicksTest, AMushroomSleepsForTenSecondsUnlessABombWakesIt) {
  PlayOn(16);
  const state::Puzzle& puzzle = game->puzzle();
  state::PuzzleGimmickBase& mushroom = *puzzle.gimmicks.front();
  // The mushroom appears between 4.8 and 5.8 seconds of play. If the pause counted, 9.8 seconds
  // would have passed at the second check and it could be hit there.
  Wait(4.8f);
  EXPECT_EQ(Bomb(mushroom), 0);
  PauseFor(5);
  EXPECT_EQ(Bomb(mushroom), 0) << "no time passes for the mushroom during a pause";
  Wait(1);
  EXPECT_EQ(Bomb(mushroom), 1);
  EXPECT_EQ(puzzle.found_main_foods, 1);
  Wait(8);
  EXPECT_EQ(Bomb(mushroom), 0) << "the next mushroom comes only after a while";
  Wait(8);
  EXPECT_EQ(Bomb(mushroom), 1);
}

TEST_F(PuzzleGimmicksTest, AFireBurnsItsFoodUnlessAChainIsFaster) {
  PlayOn(7);
  const state::Puzzle& puzzle = game->puzzle();
  const state::Piece saved = WaitForMark();
  state::Pieces burning;
  // The other marked foods are kept by pointer, so they can be recognised after they have left the
  // board. Three fires burn at once: the saved one and these two.
  std::ranges::copy_if(puzzle.pieces, std::back_inserter(burning),
                       [&](const state::Piece& food) { return food->gimmick && food != saved; });
  ASSERT_EQ(burning.size(), 2u);
  const size_t board = puzzle.pieces.size();
  // This is 7.8 seconds of play, shortly before the fires are done. The 10 seconds of pause must
  // not burn anything, or the chain would come too late.
  Wait(5);
  PauseFor(10);
  Wait(2.8f);
  EXPECT_GT(Chain(saved), wire::values::PuzzleGimmickAttackScore::FoodFireScore);
  StepUntil([&] { return puzzle.leaving.empty(); });
  const int foods = Foods();
  EXPECT_GT(foods, 0);
  // Compares the pieces themselves and their order: exactly the two foods that no chain saved are
  // held.
  EXPECT_EQ(puzzle.held_by_gimmicks, burning);
  StepUntil([&] { return puzzle.held_by_gimmicks.empty(); });
  Wait(0.5f);
  // Burnt foods are not won, so the count stays as it was after the chain, while the board fills
  // up to its old size.
  EXPECT_EQ(Foods(), foods);
  EXPECT_EQ(puzzle.pieces.size(), board);
}

TEST_F(PuzzleGimmicksTest, AFoodBombGoesOffInAChainAsLongAsItsFuseBurns) {
  PlayOn(10);
  const state::Puzzle& puzzle = game->puzzle();
  const state::Piece first = WaitForMark();
  // After 6.2 seconds in no chain, the mark is gone and the piece is an ordinary food again.
  Wait(1);
  Wait(5.2f);
  EXPECT_FALSE(first->gimmick);
  EXPECT_EQ(first->rules.object_type_detail, state::PuzzleRules::ObjectTypeDetail::None);

  const state::Piece second = WaitForMark();
  EXPECT_GT(Chain(second), wire::values::PuzzleGimmickAttackScore::FoodBombScore);
  EXPECT_EQ(puzzle.combo_counter, 2) << "the chain and its explosion count as two";
  PauseFor(1);  // it still explodes afterwards
  StepUntil([&] { return !second->gimmick; });
  // Gives the explosion a few frames to send its foods off; otherwise the next wait could find
  // nothing leaving and end at once.
  Wait(0.1f);
  StepUntil([&] { return puzzle.leaving.empty(); });
  // The chain itself has three pieces, so anything above 3 comes from the explosion.
  EXPECT_GT(Foods(), 3);
}

TEST_F(PuzzleGimmicksTest, AChainTakesSeedsOnItsWay) {
  PlayOn(3);
  const state::Puzzle& puzzle = game->puzzle();
  const auto seeds = [&] {
    return std::ranges::count_if(puzzle.pieces, [](const state::Piece& food) { return food->IsSeed(); });
  };
  StepUntil([&] { return seeds() == 1; });
  Wait(9);
  EXPECT_EQ(seeds(), 1) << "there is never more than one seed";
  const state::Piece seed = Marked();
  state::Pieces near = puzzle.GetSmallFoods();
  // Sorts by distance to the seed, so that the chain starts at the nearest small food.
  std::ranges::sort(near, {}, [&](const state::Piece& food) { return (food->place - seed->place).Length(); });
  EXPECT_GT(Chain(near.front()), wire::values::PuzzleGimmickAttackScore::RainScore);
  EXPECT_EQ(puzzle.found_main_foods, 1);
  EXPECT_EQ(seeds(), 0);
}

// Three gimmicks at once, until the end of the game.
TEST_F(PuzzleGimmicksTest, DisappearWithTheGame) {
  PlayOn(20);
  state::Puzzle& puzzle = game->puzzle();
  const auto ends = [&] { return puzzle.phase == state::Puzzle::Phase::Over; };
  // Takes 25 seconds off the clock to shorten the test.
  puzzle.AddTime(-25);
  PlayUntil(ends);
  // PlayUntil gives up after 500 chains, so this wait makes sure that the game is really over
  // before the checks.
  StepUntil(ends);
  EXPECT_TRUE(puzzle.gimmicks.empty());
  EXPECT_FALSE(Marked());
  EXPECT_TRUE(puzzle.held_by_gimmicks.empty());
}

TEST_F(PuzzleGimmicksTest, FiresPreferBombsAndSpareMarkedPieces) {
  state::Puzzle puzzle;
  for (size_t slot = 0; slot < 3; ++slot) {
    puzzle.pieces.push_back(
        std::make_shared<state::PuzzlePiece>(state::PuzzlePiece{.kind = 0, .slot = slot}));
  }
  // Slot 0 stays a plain food, slot 1 gets a plus, slot 2 becomes a bomb, and a seed is added to
  // them.
  puzzle.pieces[1]->plus = 1;
  puzzle.pieces[2]->rules = state::PieceRules::Bomb();
  puzzle.pieces[2]->kind = -1;
  puzzle.AddSeed(3);
  state::TheRandom().Seed(1);
  const auto count = [&](auto draw) {
    std::array<int, 4> drawn{};
    for (int i = 0; i < 10'100; ++i) {
      if (const state::Piece food = draw(puzzle)) ++drawn[food->slot];
    }
    return drawn;
  };
  const auto fires = count(state::DrawFireTarget), bombs = count(state::DrawFoodBombTarget);
  // The expected shares, 6100 + 3000 + 1000, make up all 10,100 draws, which leaves nothing for
  // the seed.
  EXPECT_NEAR(fires[2], 6100, 200);
  EXPECT_NEAR(fires[1], 3000, 200);
  EXPECT_NEAR(fires[0], 1000, 200);
  EXPECT_NEAR(bombs[1], 1100, 150);
  // Food bombs go to slots 0 and 1 alone. With about 1100 draws for the plus, some 9000 are left
  // for the plain food.
  EXPECT_EQ(bombs[0] + bombs[1], 10'100);

  // Once every piece carries a gimmick there is no target left, and the draw returns null.
  for (const state::Piece& food : puzzle.pieces)
    food->gimmick = Object::Make("Mark").Add<state::PuzzleGimmickBase>();
  EXPECT_FALSE(state::DrawFireTarget(puzzle));
}

}  // namespace
}  // namespace game
