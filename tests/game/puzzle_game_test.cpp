// Complete puzzle games, played by a finger.

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <map>
#include <utility>
#include <vector>

#include "game/puzzle/puzzle_food_pool.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "tests/game/puzzle_play_test.h"
#include "wire/structures/master_puzzle.h"

namespace game {
namespace {

using PuzzleGameTest = PuzzlePlayTest;

TEST_F(PuzzleGameTest, AGameIsPlayedToItsResult) {
  // The argument is the stage, whose high score is read again at the end.
  BeginPlay(1);
  const state::Puzzle& puzzle = game->puzzle();
  EXPECT_THAT(puzzle.pieces, testing::SizeIs(45));
  game->board().AddTime(-45);  // a short one
  PlayUntil([&] { return !puzzle.IsRunning(); });
  EXPECT_GT(puzzle.score, 10'000);
  EXPECT_GT(puzzle.combo_max, 3);
  // The game stops running before the result is there, because the bonuses are still counted in
  // between.
  StepUntil([&] { return played.has_value(); });
  EXPECT_TRUE(TheWorld().Find("Combo")->IsActive()) << "it counts through the bonuses";
  EXPECT_TRUE(played->is_booked);
  EXPECT_TRUE(played->is_high_score);
  EXPECT_EQ(state::ThePlayer().stages->GetStageHighScore(1), played->score);
}

TEST_F(PuzzleGameTest, AnItemAddsToTheFinalScore) {
  constexpr uint64_t kStar = 3;  // 20 % more
  BeginPlay(1, {kStar});
  game->puzzle().score = 10'000;
  // Takes away far more time than is left, so the game ends at once with the score that was set.
  game->board().AddTime(-999);
  StepUntil([&] { return played.has_value(); });
  // 10,000 and 20 % of it.
  EXPECT_EQ(played->score, 12'000);
}

TEST_F(PuzzleGameTest, AFeverBringsTwoMoreSeconds) {
  BeginPlay(1);
  state::Puzzle& puzzle = game->puzzle();
  puzzle.main_food_id = {};  // which fills another gauge
  // One short of the limit, so a single chain starts the fever.
  puzzle.fever_counter = puzzle.fever_max - 1;
  Draw(WayFrom(state::GetLongestChain(puzzle).front()));
  float before = 0;
  StepUntil([&] {
    // Remembers the time of the last frame without fever. Read any later, it would already contain
    // the added seconds. The tolerance below allows for the frame that passes in between.
    if (!puzzle.IsFever()) before = puzzle.seconds_left;
    return puzzle.IsFever();
  });
  EXPECT_NEAR(puzzle.seconds_left, before + 2, 0.1f);
}

TEST_F(PuzzleGameTest, AGameWithCountedChainsEndsWithTheLast) {
  BeginPlay(1);
  state::Puzzle& puzzle = game->puzzle();
  puzzle.game_mode = state::PuzzleRules::PuzzleGameMode::CountDown;
  puzzle.chains_left = 1;
  // Looks up the score that rank 2 of this stage needs.
  const auto* ranks = state::master::Find(&wire::StageScore::_stage_id, 1, &wire::StageScore::_rank, 2);
  // In other games, this score would lead to an offer of more time.
  puzzle.score = ranks->_boundary_score - 1;
  Draw(WayFrom(state::GetLongestChain(puzzle).front()));
  // No button is tapped here, so an offer of more time would let this wait run out and fail.
  StepUntil([&] { return played.has_value(); });
}

TEST_F(PuzzleGameTest, AQuickFingerTakesEveryPiece) {
  BeginPlay(1);
  const state::Puzzle& puzzle = game->puzzle();
  // The finger takes this many frames from one food to the next. At one frame it jumps from food
  // to food, and no frame shows it in between.
  for (const int frames : {6, 3, 1}) {
    // Lets the foods come to rest, so that the way is still right while it is drawn.
    Wait(2);
    const state::Pieces way = WayFrom(state::GetLongestChain(puzzle).front());
    const int combo = puzzle.combo_counter;
    Draw(way, frames);
    // Exactly one more: a food that was missed or a chain that was torn apart would show here or
    // in the comparison of the foods.
    EXPECT_EQ(puzzle.combo_counter, combo + 1);
    // Stops the test before back() is called on an empty list.
    ASSERT_FALSE(puzzle.leaving.empty());
    EXPECT_EQ(puzzle.leaving.back().foods, way) << frames << " frames from food to food";
  }
}

TEST_F(PuzzleGameTest, TwoThumbsPlayInTurn) {
  BeginPlay(1);
  Wait(1);
  const state::Puzzle& puzzle = game->puzzle();
  const auto thumb = [](int finger, Touch::Phase phase, Vec2 place) {
    TheInput().Feed(finger, phase, View::OfScreen().ToPixel(place));
  };
  // This finger is never lifted during the test, and it must not keep the others from playing.
  thumb(1, Touch::Phase::Began, {-310, 420});  // a thumb that holds the phone
  Draw(WayFrom(state::GetLongestChain(puzzle).front()));
  EXPECT_EQ(puzzle.combo_counter, 1);

  // Copies of the two entries, which stay the same even if the list of pieces changes.
  const state::Piece one = puzzle.pieces.front(), other = puzzle.pieces.back();
  thumb(2, Touch::Phase::Began, one->place);
  app->Step();
  EXPECT_EQ(puzzle.chain, state::Pieces{one});
  // One finger leaves and the next arrives without a frame in between, so the board has to handle
  // both in the same step. The chain must then contain just the new food, not both.
  thumb(2, Touch::Phase::Ended, one->place);
  thumb(3, Touch::Phase::Began, other->place);
  app->Step();
  EXPECT_EQ(puzzle.chain, state::Pieces{other}) << "the next finger begins a new chain";
}

TEST_F(PuzzleGameTest, APauseChangesNothing) {
  BeginPlay(1);
  state::Puzzle& puzzle = game->puzzle();
  Draw(WayFrom(state::GetLongestChain(puzzle).front()));
  Wait(0.5f);  // new foods fall
  game->OnButtonStop();
  // Read after the stop, so that the comparison covers nothing but the pause.
  const float time = puzzle.seconds_left;
  const int fever = puzzle.fever_counter, combo = puzzle.combo_counter;
  std::vector<Vec2> places;
  // Places are stored as values, since the pieces themselves would show their later positions.
  for (const state::Piece& food : puzzle.pieces) places.push_back(food->place);
  Wait(3);
  EXPECT_EQ(puzzle.seconds_left, time);
  EXPECT_EQ(puzzle.fever_counter, fever);
  EXPECT_EQ(puzzle.combo_counter, combo);
  for (size_t i = 0; i < places.size(); ++i)
    EXPECT_LT((puzzle.pieces[i]->place - places[i]).Length(), 1) << "falling foods stop during a pause";

  Tap("Button_Resume");
  EXPECT_FALSE(puzzle.IsPaused());
  // The three seconds of the pause must not count. The margin of one second is for the tap, which
  // itself runs the game for 0.7 seconds.
  EXPECT_GT(puzzle.seconds_left, time - 1);
}

TEST_F(PuzzleGameTest, PiecesKeepTheirSpeedThroughAPause) {
  struct Moment {
    float time;
    int fever, combo;
    std::vector<Vec2> places;
  };
  // Plays the same short game with a pause of the given length and tells where it stands
  // afterwards. Two calls that differ only in the pause must agree, which relies on the same seed
  // giving the same game.
  const auto play = [&](bool is_fever, float time, float pause) {
    BeginPlay(1);
    state::Puzzle& puzzle = game->puzzle();
    if (is_fever) {
      puzzle.fever_counter = puzzle.fever_max;
      game->board().FeverStart();
    }
    // Sets the remaining time to the wanted value by adding the difference: with 60 seconds left
    // and 3.5 wanted, it adds -56.5.
    game->board().AddTime(time - puzzle.seconds_left);
    Draw(WayFrom(state::GetLongestChain(puzzle).front()));
    Wait(0.7f);  // new foods fall
    // A copy of the list, so that the same foods are compared later even if the board adds or
    // removes some.
    const state::Pieces there = puzzle.pieces;
    PauseFor(pause);
    Wait(0.1f);
    Moment moment{puzzle.seconds_left, puzzle.fever_counter, puzzle.combo_counter, {}};
    for (const state::Piece& food : there) moment.places.push_back(food->place);
    game->object().Destroy();
    // The destroyed game needs a frame to disappear before the next one begins.
    app->Step();
    return moment;
  };
  // One case is in a fever, the other close to the end of the time.
  for (const auto& [is_fever, time] : {std::pair{true, 50.f}, {false, 3.5f}}) {
    // A pause of 0 gives the measure for the pause of 10.
    const Moment expected = play(is_fever, time, 0), seen = play(is_fever, time, 10);
    // Compared exactly, as a pause must not cost even a part of a frame. Falling foods may differ
    // by a few units.
    EXPECT_EQ(seen.time, expected.time);
    EXPECT_EQ(seen.fever, expected.fever);
    EXPECT_EQ(seen.combo, expected.combo);
    ASSERT_EQ(seen.places.size(), expected.places.size());
    for (size_t i = 0; i < seen.places.size(); ++i)
      EXPECT_LT((seen.places[i] - expected.places[i]).Length(), 5) << "food " << i;
  }
}

TEST_F(PuzzleGameTest, LeavingTheGameOpensThePauseMenu) {
  // Begin and not BeginPlay, because the interruption has to come before play has started.
  Begin(1);
  Wait(1);
  app->SetPaused(true);  // in the middle of よーい
  app->SetPaused(false);
  // The menu may open later than the interruption, so the test waits for it. Nearly all of the 60
  // seconds must then be left.
  StepUntil([&] { return game->puzzle().IsPaused(); });
  EXPECT_GT(game->puzzle().seconds_left, 59.9f);
  Wait(0.5f);
  // Interrupted again with the menu open. A second menu on top would keep the game paused after
  // the single tap on Button_Resume.
  app->SetPaused(true);
  app->SetPaused(false);
  Tap("Button_Resume");
  Wait(0.5f);
  EXPECT_FALSE(game->puzzle().IsPaused()) << "the second interruption found the menu already open";

  // Fills the gauge, so that the skill can run without playing for it.
  game->puzzle().skill_counter = game->puzzle().skill_counter_max;
  game->board().OnSkillRun();
  Wait(0.3f);
  ASSERT_TRUE(game->puzzle().IsPaused()) << "the board waits during the picture of the skill";
  const float time = game->puzzle().seconds_left;
  app->SetPaused(true);
  app->SetPaused(false);
  // The skill has paused the board already, so IsPaused() can't tell whether the menu is open. Its
  // button can.
  StepUntil([] { return TheWorld().Find("Button_Resume") != nullptr; });
  EXPECT_NEAR(game->puzzle().seconds_left, time, 0.1f);
  Wait(0.5f);
  Tap("Button_Resume");
  Tap("Button_Pause");
  Tap("Button_End");
  EXPECT_TRUE(is_given_up);
}

TEST_F(PuzzleGameTest, TheSameSeedGivesTheSameGame) {
  std::vector<Vec2> first;
  for (int time = 0; time < 2; ++time) {
    BeginPlay(1);
    Draw(WayFrom(state::GetLongestChain(game->puzzle()).front()));
    Wait(1.5f);
    std::vector<Vec2> places;
    for (const state::Piece& food : game->puzzle().pieces) places.push_back(food->place);
    // The first game sets the measure, and the second is compared with it. The places must be
    // exactly equal, so nothing in the fall of the foods may depend on anything but the seed and
    // the steps.
    if (time == 0) first = places;
    EXPECT_EQ(places, first);
    game->object().Destroy();
    app->Step();
  }
}

TEST_F(PuzzleGameTest, ShakingTheBoardLosesNoFood) {
  BeginPlay(1);
  // A quarter of a second is too short for the foods to settle, so the shakes add up.
  for (int i = 0; i < 20; ++i) {
    game->board().OnButtonFan();
    Wait(0.25f);
    // Foods above this height have left the board at its top. Of the 45 foods, more than 20 must
    // be below it even in the middle of the shaking.
    const auto is_seen = [](const state::Piece& food) { return food->place.y < 330; };
    EXPECT_GT(std::ranges::count_if(game->puzzle().pieces, is_seen), 20) << "the foods stay on the board";
  }
  // After two quiet seconds each single food must be back between the walls.
  Wait(2);
  for (const state::Piece& food : game->puzzle().pieces) {
    EXPECT_LT(std::abs(food->place.x), 290);
    EXPECT_GT(food->place.y, -331);
    EXPECT_LT(food->place.y, 330);
  }
}

TEST_F(PuzzleGameTest, ATouchSkipsTheBonuses) {
  const auto play_to_end = [&](bool touches) {
    BeginPlay(1);
    // The result of the first run would otherwise end the second one's wait at once.
    played.reset();
    game->board().AddTime(-60);
    Wait(3);
    // By now the time has run out and the bonuses are under way. Frames are counted rather than
    // seconds, because the clock may run faster during a touch.
    const int64_t begin = TheClock().Frame();
    if (touches) Finger(Touch::Phase::Began, {0, 0});
    StepUntil([&] { return played.has_value(); });
    if (touches) Finger(Touch::Phase::Ended, {0, 0});
    // Whatever has hurried the bonuses along must set the clock back to its normal pace.
    EXPECT_EQ(TheClock().Scale(), 1);
    game->object().Destroy();
    return TheClock().Frame() - begin;
  };
  const int64_t whole = play_to_end(false);
  EXPECT_LT(play_to_end(true), whole / 2);
}

// If time runs out shortly before the next rank, the game offers more time.
class PuzzleOfferTest : public PuzzlePlayTest {
 protected:
  void PlayToTheOffer() {
    BeginPlay(1);
    const auto* next = state::master::Find(&wire::StageScore::_stage_id, 1, &wire::StageScore::_rank, 2);
    game->puzzle().score = next->_boundary_score - 1;
    // Takes exactly what is left. With a score one point below rank 2, the offer appears instead
    // of the result.
    game->board().AddTime(-game->puzzle().seconds_left);
    Wait(1);
  }
  int64_t Gems() const { return state::ThePlayer().user->status.Gem(); }
};

TEST_F(PuzzleOfferTest, MoreTimeIsPaidOnce) {
  PlayToTheOffer();
  Picture("puzzle_offer");
  const int64_t gems = Gems();
  Vec2 button;
  // The place is looked up once, so that the taps go on there even after the button has gone.
  ASSERT_TRUE(CanBeTouched("Button_Yes", button));
  // Twelve taps within about 0.6 seconds, many of them before the server can be expected to have
  // answered.
  for (int tap = 0; tap < 12; ++tap) {
    TheInput().Feed(0, Touch::Phase::Began, button);
    TheInput().Feed(0, Touch::Phase::Ended, button);
    Wait(0.05f);
  }
  StepUntil([&] { return !game->puzzle().IsPaused(); });
  // The price is 10 gems. If each tap were to pay, it would be 120.
  EXPECT_EQ(Gems(), gems - 10);
  EXPECT_GT(game->puzzle().seconds_left, 9.9f);
  // The added time is used up as well, and now the result must come without another offer.
  game->board().AddTime(-10);
  StepUntil([&] { return played.has_value(); });
  EXPECT_TRUE(played->is_booked);
}

TEST_F(PuzzleOfferTest, TheOfferCanBeDeclinedWithoutGems) {
  PlayToTheOffer();
  // Nine gems are one too few for the price of 10, so accepting leads to the shop.
  state::ThePlayer().user->status.free_gem = 9;
  state::ThePlayer().user->status.purchased_gem = 0;
  Tap("Button_Yes");
  Tap("Button_Close");  // the shop's offer
  EXPECT_EQ(Gems(), 9);
  // Closing the shop returns to the offer, which still waits for an answer.
  EXPECT_TRUE(game->puzzle().IsPaused());
  Tap("Button_No");
  StepUntil([&] { return played.has_value(); });
  EXPECT_TRUE(played->is_booked);
}

TEST_F(PuzzleGameTest, AnAbortedGameCostsOneHeart) {
  const auto foods = [] {
    // Counts by food, so that two moments can be compared as a whole.
    std::map<wire::Id<wire::Food>, int> all;
    for (const auto& food : state::ThePlayer().foods->All()) all[food->cafe_food_id] = food->count;
    return all;
  };
  const auto before = foods();
  const int hearts = state::ThePlayer().user->puzzle_stamina.value;
  BeginPlay(1);
  // Foods are gathered, but the game is destroyed before its result, so they must not reach the
  // stock.
  Draw(WayFrom(state::GetLongestChain(game->puzzle()).front()));
  game->object().Destroy();
  app->Step();
  // Loads everything again, so the checks below see what the server has kept and not what the game
  // remembers.
  LogIn();
  // The heart is paid when a game begins and isn't given back.
  EXPECT_EQ(state::ThePlayer().user->puzzle_stamina.value, hearts - 1);
  EXPECT_EQ(foods(), before);
  BeginPlay(1);
  EXPECT_TRUE(game->puzzle().IsRunning()) << "the next game starts normally";
}

}  // namespace
}  // namespace game
