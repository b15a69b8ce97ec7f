// Whole games of the puzzle, played by a finger.

#include "game/puzzle/puzzle_food_creator.h"
#include "state/cooking/food_data.h"
#include "state/cooking/game_data_food_info.h"
#include "tests/game/puzzle_play_test.h"
#include "wire/structures/master_puzzle.h"

namespace game {
namespace {

using PuzzleGameTest = PuzzlePlayTest;

TEST_F(PuzzleGameTest, AGameIsPlayedToItsResult) {
  BeginPlay(1);
  const PuzzleModel& model = game->model();
  EXPECT_THAT(model.FoodsData, testing::SizeIs(45));
  game->AddGameTimer(-45);  // a short one
  PlayUntil([&] { return !model.isGameStart; });
  EXPECT_GT(model.Score, 10'000);
  EXPECT_GT(model.ComboMax, 3);
  StepUntil([&] { return played.has_value(); });
  EXPECT_TRUE(played->IsBooked);
  EXPECT_TRUE(played->IsHighScore);
  EXPECT_EQ(GameDataInfo::Inst().StageInfo->GetStageHiScore(1), played->Score);
}

TEST_F(PuzzleGameTest, WhereChainsAreCountedTheLastOneEndsTheGame) {
  BeginPlay(1);
  PuzzleModel& model = game->model();
  model.GameMode = PuzzleDefine::EPuzzleGameMode::CountDown;
  model.GameModeCount = 1;
  const auto* ranks = master::First(&wire::StageScore::_stage_id, 1, &wire::StageScore::_rank, 2);
  model.Score = ranks->_boundary_score - 1;  // so near the next rank that others are offered more time
  Draw(WayFrom(GetGuidePickUp(model).front()));
  StepUntil([&] { return played.has_value(); });
  EXPECT_FALSE(model.isExtended);
}

TEST_F(PuzzleGameTest, AQuickFingerMissesNothing) {
  BeginPlay(1);
  const PuzzleModel& model = game->model();
  for (const int frames : {6, 3, 1}) {
    Wait(2);
    const Pieces way = WayFrom(GetGuidePickUp(model).front());
    const int combo = model.ComboCounter;
    Draw(way, frames);
    EXPECT_EQ(model.ComboCounter, combo + 1);
    ASSERT_FALSE(model.RemoveNowFood.empty());
    EXPECT_EQ(model.RemoveNowFood.back().foods, way) << frames << " frames from food to food";
  }
}

TEST_F(PuzzleGameTest, TwoThumbsPlayInTurn) {
  BeginPlay(1);
  Wait(1);
  const PuzzleModel& model = game->model();
  const auto thumb = [](int finger, Touch::Phase phase, Vec2 place) {
    TheInput().Feed(finger, phase, View::OfScreen().ToPixel(place));
  };
  thumb(1, Touch::Phase::Began, {-310, 420});  // holds the phone
  Draw(WayFrom(GetGuidePickUp(model).front()));
  EXPECT_EQ(model.ComboCounter, 1);

  const Piece one = model.FoodsData.front(), other = model.FoodsData.back();
  thumb(2, Touch::Phase::Began, one->place);
  app->Step();
  EXPECT_EQ(model.SelectFoodData, Pieces{one});
  thumb(2, Touch::Phase::Ended, one->place);
  thumb(3, Touch::Phase::Began, other->place);
  app->Step();
  EXPECT_EQ(model.SelectFoodData, Pieces{other}) << "it came as the other left";
}

TEST_F(PuzzleGameTest, APauseChangesNothing) {
  BeginPlay(1);
  PuzzleModel& model = game->model();
  Draw(WayFrom(GetGuidePickUp(model).front()));
  Wait(0.5f);  // new foods fall
  game->OnButtonStop();
  const float time = model.LastGameTime;
  const int fever = model.FeverCounter, combo = model.ComboCounter;
  std::vector<Vec2> places;
  for (const Piece& food : model.FoodsData) places.push_back(food->place);
  Wait(3);
  EXPECT_EQ(model.LastGameTime, time);
  EXPECT_EQ(model.FeverCounter, fever);
  EXPECT_EQ(model.ComboCounter, combo);
  for (size_t i = 0; i < places.size(); ++i)
    EXPECT_LT((model.FoodsData[i]->place - places[i]).Length(), 1) << "a food that falls stands still";

  Tap("Button_Resume");
  EXPECT_FALSE(model.isStop);
  EXPECT_GT(model.LastGameTime, time - 1);
}

TEST_F(PuzzleGameTest, WhatMovedBeforeAPauseMovesOnAfterIt) {
  struct Moment {
    float time;
    int fever, combo;
    std::vector<Vec2> places;
  };
  const auto play = [&](bool is_fever, float time, float pause) {
    BeginPlay(1);
    PuzzleModel& model = game->model();
    if (is_fever) {
      model.FeverCounter = model.FeverMax;
      game->FeverStart(false);
    }
    game->AddGameTimer(time - model.LastGameTime);
    Draw(WayFrom(GetGuidePickUp(model).front()));
    Wait(0.7f);  // new foods fall
    const Pieces there = model.FoodsData;
    game->Stop();
    Wait(pause);
    game->Stop();
    Wait(0.1f);
    Moment moment{model.LastGameTime, model.FeverCounter, model.ComboCounter, {}};
    for (const Piece& food : there) moment.places.push_back(food->place);
    game->object().Destroy();
    app->Step();
    return moment;
  };
  for (const auto& [is_fever, time] : {std::pair{true, 50.f}, {false, 3.5f}}) {
    const Moment expected = play(is_fever, time, 0), seen = play(is_fever, time, 10);
    EXPECT_EQ(seen.time, expected.time);
    EXPECT_EQ(seen.fever, expected.fever);
    EXPECT_EQ(seen.combo, expected.combo);
    ASSERT_EQ(seen.places.size(), expected.places.size());
    for (size_t i = 0; i < seen.places.size(); ++i)
      EXPECT_LT((seen.places[i] - expected.places[i]).Length(), 5) << "food " << i;
  }
}

TEST_F(PuzzleGameTest, WhoLeavesComesBackToThePauseMenu) {
  Begin(1);
  Wait(1);
  app->SetPaused(true);  // in the middle of よーい
  app->SetPaused(false);
  StepUntil([&] { return game->model().isStop; });
  EXPECT_GT(game->model().LastGameTime, 59.9f);
  Wait(0.5f);
  app->SetPaused(true);
  app->SetPaused(false);
  Tap("Button_Resume");
  Wait(0.5f);
  EXPECT_FALSE(game->model().isStop) << "once is enough";

  game->model().SkillCounter = game->model().SkillCounterMax;
  game->OnSkillRun();
  Wait(0.3f);
  ASSERT_TRUE(game->model().isWait) << "the cut-in";
  const float time = game->model().LastGameTime;
  app->SetPaused(true);
  app->SetPaused(false);
  StepUntil([&] { return game->model().isStop; });
  EXPECT_NEAR(game->model().LastGameTime, time, 0.1f);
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
    Draw(WayFrom(GetGuidePickUp(game->model()).front()));
    Wait(1.5f);
    std::vector<Vec2> places;
    for (const Piece& food : game->model().FoodsData) places.push_back(food->place);
    if (time == 0) first = places;
    EXPECT_EQ(places, first);
    game->object().Destroy();
    app->Step();
  }
}

TEST_F(PuzzleGameTest, StirringLosesNoFood) {
  BeginPlay(1);
  for (int i = 0; i < 20; ++i) {
    game->OnButtonFan();
    Wait(0.25f);
  }
  Wait(2);
  for (const Piece& food : game->model().FoodsData) {
    EXPECT_LT(std::abs(food->place.x), 290);
    EXPECT_GT(food->place.y, -331);
    EXPECT_LT(food->place.y, 330);
  }
}

// Time is up so near the next rank that more of it is offered.
class PuzzleOfferTest : public PuzzlePlayTest {
 protected:
  void PlayToTheOffer() {
    BeginPlay(1);
    const auto* next = master::First(&wire::StageScore::_stage_id, 1, &wire::StageScore::_rank, 2);
    game->model().Score = next->_boundary_score - 1;
    game->AddGameTimer(-game->model().LastGameTime);
    Wait(1);
  }
  int64_t Gems() const { return GameDataInfo::Inst().User->UserStatus.Gem(); }
};

TEST_F(PuzzleOfferTest, MoreTimeIsPaidOnce) {
  PlayToTheOffer();
  Picture("puzzle_offer");
  const int64_t gems = Gems();
  Vec2 button;
  ASSERT_TRUE(CanBeTouched("Button_Yes", button));
  for (int tap = 0; tap < 12; ++tap) {
    TheInput().Feed(0, Touch::Phase::Began, button);
    TheInput().Feed(0, Touch::Phase::Ended, button);
    Wait(0.05f);
  }
  StepUntil([&] { return !game->model().isStop; });
  EXPECT_EQ(Gems(), gems - 10);
  EXPECT_GT(game->model().LastGameTime, 9.9f);
  game->AddGameTimer(-10);
  StepUntil([&] { return played.has_value(); });
  EXPECT_TRUE(played->IsBooked);
}

TEST_F(PuzzleOfferTest, WhoLacksAJewelMayStillSayNo) {
  PlayToTheOffer();
  GameDataInfo::Inst().User->UserStatus.FreeGem = 9;
  GameDataInfo::Inst().User->UserStatus.PurchasedGem = 0;
  Tap("Button_Yes");
  Tap("Button_Close");  // the shop's offer
  EXPECT_EQ(Gems(), 9);
  EXPECT_TRUE(game->model().isStop);
  Tap("Button_No");
  StepUntil([&] { return played.has_value(); });
  EXPECT_TRUE(played->IsBooked);
}

TEST_F(PuzzleGameTest, AGameThatIsTornOffCostsItsHeartAndNoMore) {
  const auto foods = [] {
    std::map<uint64_t, int> all;
    for (const auto& food : GameDataInfo::Inst().FoodInfo->Food()) all[food->CafeFoodId] = food->Count;
    return all;
  };
  const auto before = foods();
  const int hearts = GameDataInfo::Inst().User->PuzzleStamina.Value;
  BeginPlay(1);
  Draw(WayFrom(GetGuidePickUp(game->model()).front()));
  game->object().Destroy();
  app->Step();
  LogIn();
  EXPECT_EQ(GameDataInfo::Inst().User->PuzzleStamina.Value, hearts - 1);
  EXPECT_EQ(foods(), before);
  BeginPlay(1);
  EXPECT_TRUE(game->model().isGameStart) << "the next one begins as ever";
}

}  // namespace
}  // namespace game
