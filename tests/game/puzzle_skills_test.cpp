// The partners' skills in a running game.

#include <gmock/gmock.h>

#include <algorithm>
#include <cstdint>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "base/log.h"
#include "engine/app/reach.h"
#include "engine/draw/sprite.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "tests/game/puzzle_play_test.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/user_cards.h"

namespace game {
namespace {

using testing::ElementsAre;

// Plays the first stage with a chosen partner card and checks what its skills do to the pieces,
// the clock, the chains and the pause. PlayWith starts the game, Use fills the gauge and sets off
// the skill, and UseToItsEnd also waits until it is over and the board plays on. Effects are
// downloaded and the effect table is replaced before PlayWith, so that the game starts with them.
// Skills must work without downloaded effects too.
class PuzzleSkillsTest : public PuzzlePlayTest {
 protected:
  // Starts a game on the first stage with this card at its highest level.
  void PlayWith(uint64_t card) {
    // A test may start several games in a row. The old one goes at once, so that two games don't
    // run side by side.
    if (game) game->object().DestroyNow();
    state::PuzzleStages& stages = *state::ThePlayer().stages;
    stages.Load();
    wire::UserCard partner;
    // The card and the choice of partner share one made-up id, 900,100 for card 100. The card must
    // be in the cafe before the game is set up.
    partner._id = stages.puzzle_character_id = 900'000 + card;
    partner._card_id = card;
    partner._lv = 33;
    state::ThePlayer().cafe->cards->Update(partner);
    state::TheRandom().Seed(7);
    game = InstantiateAs<PuzzleGame>(PuzzleGame::kLayout);
    game->Init(*stages.Find(1), {});
    StepUntil([] { return !TheAssetBundles().IsLoading(); });
    game->AssetBundleLoadComplete();
    StepUntil([&] { return game->puzzle().IsRunning(); });
    Wait(2);
  }
  // Fills the gauge and taps the partner.
  void Use() {
    state::Puzzle& puzzle = game->puzzle();
    puzzle.skill_counter = puzzle.skill_counter_max;
    game->board().OnSkillRun();
    // The second condition ends the wait for a skill that is already over or doesn't hold the
    // board.
    StepUntil([&] { return game->board().Skill().IsSkillRunning() || !puzzle.IsPaused(); });
  }
  void UseToItsEnd() {
    Use();
    StepUntil([&] { return !game->board().Skill().IsSkillRunning(); });
    // Half a second later, a skill must have left nothing behind: the game plays, no pause is
    // still held and hints are given again.
    Wait(0.5f);
    EXPECT_TRUE(game->puzzle().IsPlaying());
    EXPECT_FALSE(game->puzzle().IsPaused());
    EXPECT_TRUE(game->board().gives_hints);
  }
  // Downloads effects of a card.
  static void Download(uint64_t card, std::initializer_list<std::string_view> effects) {
    for (const std::string_view effect : effects) {
      // The number is padded to eight digits: card 1800 with "range" gives
      // skill/skill00001800/skill00001800_range. Awaiting each bundle means that it has arrived
      // before the game starts.
      EXPECT_TRUE(Await(TheAssetBundles().GetAssetBundle(
          fmt::format("skill/skill{0:08}/skill{0:08}_{1}", card, effect), ArtKinds::AssetType::Puzzle)));
    }
  }
  size_t MainFoods() const {
    return static_cast<size_t>(std::ranges::count_if(game->puzzle().pieces, [&](const state::Piece& food) {
      return food->rules.drop_id == game->puzzle().main_food_id;
    }));
  }
};

TEST_F(PuzzleSkillsTest, EachSkillWorksWithoutItsEffects) {
  const state::Puzzle* puzzle = nullptr;
  // Each call replaces the game and points puzzle at the new one, so the checks after a call are
  // about that card. The trace puts the card's number into failure messages.
  const auto use = [&](uint64_t card, int main_foods = 4) {
    SCOPED_TRACE(card);
    PlayWith(card);
    puzzle = &game->puzzle();
    UseToItsEnd();
    EXPECT_EQ(puzzle->skill_run_count, 1);
    EXPECT_EQ(puzzle->found_main_foods, main_foods);
  };
  use(100);
  // Everything that the skill takes counts as a single combo.
  EXPECT_EQ(puzzle->combo_max, 1);
  EXPECT_GT(puzzle->score, 0);
  use(200);
  EXPECT_GE(puzzle->GetLargeFoods().size(), 5u);
  use(500);
  EXPECT_EQ(puzzle->GetLargeFoods().size(), 16u);
  use(300);
  EXPECT_GE(MainFoods(), 10u);
  use(900);
  EXPECT_EQ(puzzle->GetBombs().size(), 5u);
  use(1000);
  EXPECT_GE(puzzle->GetBombs().size(), 4u);
  // This card has two skills, and the game ends up with twice the usual 4 main foods. The gauge
  // was still used only once.
  use(1200, 8);
  EXPECT_TRUE(puzzle->IsFever());
  EXPECT_GT(puzzle->GetLargeFoods().size(), 0u) << "the card's second skill runs after the first";
}

TEST_F(PuzzleSkillsTest, LightTakesItsFoodsWhileTheBoardIsStill) {
  Download(1800, {"range", "rangenext"});
  PlayWith(1800);
  const state::Puzzle& puzzle = game->puzzle();
  Use();
  Wait(0.6f);
  EXPECT_TRUE(puzzle.IsPaused());
  // The clock is compared exactly, which works because nothing is subtracted from it while the
  // board is paused. No points may come in this time either.
  const float time = puzzle.seconds_left;
  Wait(0.7f);
  EXPECT_EQ(puzzle.seconds_left, time);
  EXPECT_EQ(puzzle.score, 0);
  // Stops in the frame in which the skill ends, while its foods are still leaving. They go as one
  // group and make one combo.
  StepUntil([&] { return !game->board().Skill().IsSkillRunning(); });
  EXPECT_EQ(puzzle.combo_max, 1);
  EXPECT_GT(puzzle.leaving.front().foods.size(), 8u);
  Wait(2);
  EXPECT_TRUE(puzzle.IsPlaying());
}

TEST_F(PuzzleSkillsTest, NothingFallsBehindThePauseMenu) {
  Download(1000, {"range", "rangenext"});
  PlayWith(1000);
  const state::Puzzle& puzzle = game->puzzle();
  Use();
  // Catches the moment when the skill still runs but no longer pauses the board itself. From here
  // only the menu's pause can hold the bombs back.
  StepUntil([&] { return game->board().Skill().IsSkillRunning() && !puzzle.IsPaused(); });
  const size_t bombs = puzzle.GetBombs().size();
  PauseFor(5);
  EXPECT_EQ(puzzle.GetBombs().size(), bombs);
  StepUntil([&] { return !game->board().Skill().IsSkillRunning(); });
  // The bombs that were held back come after the pause, at least four of them.
  EXPECT_GE(puzzle.GetBombs().size(), bombs + 4);
}

// Records the effects of a card from beginning to end.
class PuzzleEffectsTest : public PuzzleSkillsTest {
 protected:
  std::vector<std::string> Trace(const wire::PuzzleSkillEffect& effect) {
    // Makes this effect the whole table before the game starts. Card 900 then plays it, and the
    // lines that the skill logs are returned in order.
    state::master::Set<wire::PuzzleSkillEffect>({effect});
    PlayWith(900);
    std::vector<std::string> lines;
    const base::LogListener listener([&](base::LogLevel, std::string_view line) {
      // "skill: " has 7 characters, so the rest of the line is kept without it.
      if (line.starts_with("skill: ")) lines.emplace_back(line.substr(7));
    });
    // Debug lines are on only while the skill is used.
    base::ShowDebugLines(true);
    UseToItsEnd();
    base::ShowDebugLines(false);
    // The skill must drop its five bombs whatever effects are set.
    EXPECT_EQ(game->puzzle().GetBombs().size(), 5u);
    return lines;
  }
};

TEST_F(PuzzleEffectsTest, PlayOneAfterTheOther) {
  // Only these two are downloaded, so the other effects are reported as unseen.
  Download(900, {"food", "bom"});
  // Each line names the effect, whether the board pauses for it, and its sound. "acts" marks the
  // point at which the skill does its work: here after the bomb effect and before the removal.
  EXPECT_THAT(Trace({._id = 1,
                     ._puzzle_skill_id = 9,
                     ._whole_effect_action_flag = true,
                     ._whole_effect_flag = true,
                     ._whole_sound_name = "a",
                     ._whole_after_range_effect_flag = true,
                     ._range_start = 0.2f,
                     ._range_end = 1,
                     ._whole_after_sound_name = "b",
                     ._range_end_after_effect_flag = true,
                     ._range_end_after_sound_name = "c",
                     ._target_effect_flag = true,
                     ._target_effect_sound_name = "d",
                     ._target_effect_after_end_effect_flag = true,
                     ._target_effect_after_end_effect_sound_name = "e",
                     ._bom_effect_flag = true,
                     ._bom_effect_sound_name = "f",
                     ._select_delete_effect_flag = true,
                     ._select_delete_effect_sound_name = "g"}),
              ElementsAre("all unseen, goes on, sound \"a\"", "range unseen, paused, sound \"b\"",
                          "rangenext unseen, goes on, sound \"c\"", "food, paused, sound \"d\"",
                          "foodnext unseen, paused, sound \"e\"", "bom, paused, sound \"f\"", "acts",
                          "remove unseen, goes on, sound \"g\""))
      << "effects that aren't downloaded still play their sounds";
  // With no flag set, the sound alone still gives a line, but now the removal pauses the board and
  // comes before the skill acts.
  EXPECT_THAT(Trace({._id = 1, ._puzzle_skill_id = 9, ._select_delete_effect_sound_name = "g"}),
              ElementsAre("remove unseen, paused, sound \"g\"", "acts"));
}

TEST_F(PuzzleSkillsTest, TwoSkillsOnOneCardDontWaitForEachOther) {
  Download(1200, {"all", "none_food"});
  // The first skill acts after "all"; its bomb and the second skill's foods then both pause the board.
  state::master::Set<wire::PuzzleSkillEffect>({{._id = 1,
                                                ._puzzle_skill_id = 12,
                                                ._order_no = 1,
                                                ._whole_effect_flag = true,
                                                ._bom_effect_flag = true},
                                               {._id = 2,
                                                ._puzzle_skill_id = 12,
                                                ._order_no = 2,
                                                ._target_effect_flag = true,
                                                ._bom_effect_flag = true}});
  PlayWith(1200);
  UseToItsEnd();
  // The second use would get stuck if the first had left a pause behind. The count is 2 although
  // the card has two skills, because it counts uses and not skills.
  UseToItsEnd();
  EXPECT_EQ(game->puzzle().skill_run_count, 2);
}

TEST_F(PuzzleSkillsTest, FoodsHideBombsUntilTheirFuseHasBurnt) {
  Download(1100, {"food", "bom"});
  PlayWith(1100);
  const state::Puzzle& puzzle = game->puzzle();
  UseToItsEnd();
  // Collects the pieces that hide a bomb. They are still foods, which the check below confirms.
  const auto hidden = [&] {
    state::Pieces found;
    std::ranges::copy_if(puzzle.pieces, std::back_inserter(found), [](const state::Piece& food) {
      return food->rules.object_type_detail == state::PuzzleRules::ObjectTypeDetail::GimmickBomb;
    });
    return found;
  };
  const state::Pieces bombs = hidden();
  EXPECT_EQ(bombs.size(), 6u);
  EXPECT_TRUE(std::ranges::all_of(bombs, &state::PuzzlePiece::IsFood));
  PauseFor(5);
  // After 7 seconds of play the same six pieces still hide their bombs, and after 8 none does. If
  // the pause counted, 12 seconds would already have passed here.
  Wait(7);
  EXPECT_EQ(hidden(), bombs);
  Wait(1);
  EXPECT_TRUE(hidden().empty());
}

TEST_F(PuzzleSkillsTest, ASkillExtendsChainsForATime) {
  Download(400, {"line"});
  PlayWith(400);
  const state::Puzzle& puzzle = game->puzzle();
  Use();
  const state::Pieces heap = state::GetLongestChain(puzzle);
  const state::Pieces way = WayFrom(heap.front());
  // The finger draws over the first two pieces only. The way must have a third, so that the short
  // chain is a choice and not all there was.
  ASSERT_GE(way.size(), 3u);
  Draw({way.front(), way[1]});
  ASSERT_FALSE(puzzle.leaving.empty()) << "two foods are enough, because the skill adds others";
  EXPECT_GE(puzzle.leaving.front().foods.size(), 3u);
  // Returns the picture of the visible chain line, or null while there is none, so the wait below
  // can poll it.
  const auto line = [] {
    const Object* link = engine::FindVisible("ChainLine(Clone)");
    return link ? link->Get<Sprite>()->picture() : nullptr;
  };
  StepUntil([&] { return line() != nullptr; });
  EXPECT_NE(line(), FindPicture("puzzle/chain_line"))
      << "the chain's line has another picture during the skill";
  StepUntil([&] { return puzzle.leaving.empty(); });
  // The board must take touches again once the foods have left, without waiting for the skill to
  // end.
  EXPECT_TRUE(game->board().CanTouch());
  StepUntil([&] { return !game->board().Skill().IsSkillRunning(); });
}

TEST_F(PuzzleSkillsTest, FewerKindsFallForATimeWithoutPauses) {
  PlayWith(600);
  const state::Puzzle& puzzle = game->puzzle();
  // Counts the different kinds of food on the board. Bombs are left out because they would count
  // as a kind of their own.
  const auto kinds = [&] {
    std::set<int> found;
    for (const state::Piece& food : puzzle.pieces) {
      if (!food->IsBomb()) found.insert(food->kind);
    }
    return found.size();
  };
  EXPECT_GT(kinds(), 3u);
  Use();
  StepUntil([&] { return kinds() <= 2; });  // the effects come first, if they are downloaded
  // The skill must still run after 11.5 seconds of pause, so paused time doesn't use it up.
  PauseFor(11.5f);
  EXPECT_TRUE(game->board().Skill().IsSkillRunning());
  size_t most = 0;
  // Runs before each chain and both measures and decides. It checks for the skill's end first, so
  // kinds that fall afterwards don't raise the maximum.
  PlayUntil([&] {
    if (!game->board().Skill().IsSkillRunning()) return true;
    most = std::max(most, kinds());
    return puzzle.combo_max >= 2;
  });
  EXPECT_LE(most, 2u) << "new foods are of the same two kinds";
  StepUntil([&] { return !game->board().Skill().IsSkillRunning(); });
  // Once the skill is over, other kinds fall again.
  EXPECT_GT(kinds(), 2u);
}

TEST_F(PuzzleSkillsTest, ExtraTimeDoesNotStopTheBoard) {
  Download(800, {"all"});
  PlayWith(800);
  state::Puzzle& puzzle = game->puzzle();
  const float time = puzzle.seconds_left;
  puzzle.skill_counter = puzzle.skill_counter_max;
  // Runs the skill directly instead of through a tap on the partner. No frame passes before the
  // next checks, so the clock is exactly 6 seconds up and the gauge is empty.
  EXPECT_TRUE(game->board().Skill().RunSkill(SkillTiming::Passive));
  EXPECT_EQ(puzzle.seconds_left, time + 6);
  EXPECT_EQ(puzzle.skill_counter, 0);
  Wait(0.2f);
  // Shortly afterwards the board takes touches, although the effect was downloaded and can play.
  EXPECT_TRUE(game->board().CanTouch());
}

}  // namespace
}  // namespace game
