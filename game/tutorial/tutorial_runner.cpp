/*
 * Decides when a tutorial starts and plays it to the end. TryStartFromScene starts at most one
 * coroutine at a time; this sets the current step, holds the buttons, waits until the curtain is
 * still, plays the step and sees that it is reported to the server. The first tutorial repeats
 * this until no steps are left and then goes on to the download and the café. A reboot breaks off
 * whatever is running.
 */
#include "game/tutorial/tutorial_runner.h"

#include <fmt/format.h>

#include <array>

#include "engine/draw/panel.h"
#include "engine/object/global_data.h"
#include "engine/ui/touch_area.h"
#include "game/api/tutorial_api.h"
#include "game/cafe/screens.h"
#include "game/frame/the_game.h"
#include "game/login_bonus/screens.h"
#include "game/startup/game_login.h"
#include "game/startup/loading_screen.h"
#include "game/tutorial/steps.h"
#include "game/tutorial/tutorial_touch_filter.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cooking/cafe_dishes.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorial_steps.h"

namespace game {
namespace {

// A row of the table: how to make the step's state and which routine plays it. With tells_server,
// PlayFirst leaves out its own report, so the step isn't reported twice.
struct FirstStep {
  std::shared_ptr<state::TutorialStep> (*make)();
  Routine (*play)();
  bool tells_server = false;  // the step's screen does it
};

template <typename Step>
std::shared_ptr<state::TutorialStep> Make() {
  return std::make_shared<Step>();
}

// By FirstTutorialStep.
constexpr std::array<FirstStep, 8> kFirstSteps{
    {{Make<state::TutorialStep>, Tutorial::OpeningScenario},
     {Make<state::TutorialStep>, Tutorial::PlayerName},
     {Make<state::CreateUserAvatarStep>, Tutorial::CreateUserAvatar, true},
     {Make<state::ChangeCafeLayoutStep>, Tutorial::ChangeCafeLayout},
     {Make<state::GachaStep>, Tutorial::Gacha, true},
     {Make<state::CreateDishStep>, Tutorial::CreateDish},
     {Make<state::TutorialStep>, Tutorial::Mission},
     {Make<state::TutorialStep>, Tutorial::EndingScenario}}};

// Without a heart the first game couldn't start, and the player would be stuck at its button.
bool HasHeart() {
  return state::ThePlayer().user->puzzle_stamina.value > 0;
}

// Windows and stories can always be touched, the screen behind them only while the buttons are free: a tap
// between two steps could otherwise lead to another scene.
bool MayTouch(Vec2 pixel) {
  const TouchArea* area = Touches::AreaAt(pixel);
  const Panel* panel = area ? Panel::Of(area->object()) : nullptr;
  // Where there is no touch area, or one without a panel, the answer depends on the buttons alone.
  return state::Tutorials::AreButtonsFree() || (panel && panel->layer() != Layer::Default);
}

WaitFor FullView() {
  return Until([] { return !Curtain::IsChanging(); });
}

}  // namespace

TutorialRunner& TheTutorialRunner() {
  return GlobalData<TutorialRunner>();
}

void TutorialRunner::TryStartFromScene(state::Scene scene) {
  // A scene that opens during a tutorial doesn't start a second one.
  if (playing_.IsRunning()) return;
  if (state::ThePlayer().tutorial->AreFirstStepsLeft()) {
    if (scene == state::Scene::Cafe && state::ThePlayer().tutorial->KnowsFirstSteps())
      playing_ = Start(PlayFirst());
  } else if (scene == state::Scene::Puzzle && HasHeart() &&
             !state::ThePlayer().tutorial->IsAchieved(state::AchievedTutorial::FoodAndPuzzle)) {
    playing_ = Start(PlayFoodAndPuzzle());
  }
}

void TutorialRunner::OnCreate() {
  hears_reboot_ = TheGame::will_reboot.Hear(Bind(this, &TutorialRunner::Break));
}

void TutorialRunner::Break() {
  // The routines stop first, so that EndWait can't let one of them run on with no step set.
  StopRoutines();
  state::Tutorials::SetStep(nullptr);
  state::Tutorials::EndWait();
}

Routine TutorialRunner::PlayFirst() {
  // Lives as long as the coroutine, and so also covers FinishedTutorial.
  const TutorialTouchFilter guard(MayTouch, TutorialTouchFilter::Wheel::Turns);
  while (state::ThePlayer().tutorial->AreFirstStepsLeft()) {
    // Read anew in each round: the same step would play again if the progress hadn't moved on.
    const FirstStep& next = kFirstSteps[static_cast<size_t>(state::ThePlayer().tutorial->NextStep())];
    state::Tutorials::SetStep(next.make());
    state::Tutorials::HoldButtons();
    co_await FullView();
    co_await next.play();
    if (!next.tells_server) co_await TutorialApi::NextFirst();
  }
  state::Tutorials::SetStep(nullptr);
  co_await FinishedTutorial();
}

Routine TutorialRunner::PlayFoodAndPuzzle() {
  const TutorialTouchFilter guard(MayTouch, TutorialTouchFilter::Wheel::Turns);
  state::Tutorials::SetStep(std::make_shared<state::FoodAndPuzzleStep>());
  state::Tutorials::HoldButtons();
  co_await FullView();
  co_await Tutorial::FoodAndPuzzle();
  // Also reached when the player declines the explanation.
  co_await TutorialApi::Achieve(state::AchievedTutorial::FoodAndPuzzle);
  state::Tutorials::SetStep(nullptr);
}

Routine TutorialRunner::FinishedTutorial() {
  const TutorialTouchFilter nothing;
  state::ThePlayer().cafe->dishes->ClearTrays();  // the tutorial's bread isn't real
  // Made before the question, because its list gives the size to show. The loading screen gets the
  // same object later.
  const Ref<GameLogin> login = Object::Make("Downloads").Add<GameLogin>();
  const float size = co_await login->ListDownloads();
  co_await Closed(OkWindow::Open(
      fmt::format("残りのデータのダウンロードを開始します。\nWi-Fiでのダウンロードを推奨いたします。\n"
                  "ダウンロードサイズ:約{:.2f}MB",
                  size)));
  co_await TutorialApi::FirstFinished(Cup::Shown);

  Curtain& curtain = Curtain::Create();
  // The screen is dark before the loading screen is made, and is uncovered once that has appeared,
  // so the change isn't seen.
  co_await curtain.Darken(state::kSceneFadeTime);
  LoadingScreen& loading = LoadingScreen::CreateFirst(login.get());
  co_await loading.Appeared();
  curtain.Uncover(0);
  const auto bonuses = co_await loading.LoadAll();
  if (bonuses) {
    Open(ShowLoginBonuses{bonuses});
  } else {
    Open(ShowCafe{});
  }
}

}  // namespace game
