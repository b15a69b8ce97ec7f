// What makes trouble on the puzzle board, in a game that runs.

#include "state/puzzle/puzzle_gimmick_base.h"
#include "tests/game/puzzle_play_test.h"

namespace game {
namespace {

class PuzzleGimmicksTest : public PuzzlePlayTest {
 protected:
  // A game on any stage, as if the player had come so far.
  void PlayOn(uint64_t stage) {
    GameDataPuzzleStageInfo& stages = *GameDataInfo::Inst().StageInfo;
    stages.SetStageDataListFromMaster();
    CRandom::Inst().Seed(7);
    game = InstantiateAs<PuzzleController>(PuzzleController::kLayout);
    game->Init(*stages.GetStageData(stage), {});
    StepUntil([] { return !AssetBundleManager::Inst()->isAssetGetNow(); });
    game->AssetBundleLoadComplete();
    StepUntil([&] { return game->model().isGameStart; });
  }
};

// Bombs all over the board; how many of them have hit.
int Bomb(PuzzleGimmickBase& gimmick) {
  int hits = 0;
  for (float x = -250; x <= 250; x += 50) {
    for (float y = -250; y <= 250; y += 50) {
      kFood bom;
      bom.place = {x, y};
      hits += gimmick.SetBomAttack(bom);
    }
  }
  return hits;
}

TEST_F(PuzzleGimmicksTest, StonesBringAMainFoodEachUntilOthersRise) {
  PlayOn(8);
  const PuzzleModel& model = game->model();
  ASSERT_EQ(model.GimmickObject.size(), 1u);
  PuzzleGimmickBase& stones = *model.GimmickObject.front();
  Wait(4);
  Picture("gimmick_stones");
  EXPECT_GT(Bomb(stones), 0);
  EXPECT_EQ(model.SpecialGetMainFoodCount, 2);
  Wait(7);
  EXPECT_GT(Bomb(stones), 0);
  EXPECT_EQ(model.SpecialGetMainFoodCount, 4);
  stones.GimmickStop(true, true);
  EXPECT_EQ(Bomb(stones), 0);
}

TEST_F(PuzzleGimmicksTest, AWhirlwindThatWasHitComesBack) {
  PlayOn(4);
  const PuzzleModel& model = game->model();
  ASSERT_EQ(model.GimmickObject.size(), 1u);
  PuzzleGimmickBase& whirlwind = *model.GimmickObject.front();
  Wait(2);
  Picture("gimmick_whirlwind");
  EXPECT_EQ(Bomb(whirlwind), 1);
  Wait(4);
  EXPECT_EQ(Bomb(whirlwind), 0);
  Wait(1.5f);
  EXPECT_EQ(Bomb(whirlwind), 1);
  EXPECT_EQ(model.SpecialGetMainFoodCount, 2);
}

}  // namespace
}  // namespace game
