#include "game/tutorial/tutorial_runner.h"

#include <fmt/format.h>

#include <array>

#include "engine/draw/panel.h"
#include "engine/object/global_data.h"
#include "engine/ui/touch_area.h"
#include "game/api/tutorial_api.h"
#include "game/cafe/screens.h"
#include "game/frame/app_manager.h"
#include "game/login_bonus/screens.h"
#include "game/startup/login_manager.h"
#include "game/startup/ui_loading_controller.h"
#include "game/tutorial/steps.h"
#include "game/tutorial/tutorial_touch_filter.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_steps.h"

namespace game {
namespace {

using Manager = state::TutorialManager;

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

state::TutorialInfo& Tutorials() {
  return *state::GameDataInfo::Inst().tutorial;
}

// Without a heart the first game couldn't start, and the player would be stuck at its button.
bool HasHeart() {
  return state::GameDataInfo::Inst().user->puzzle_stamina.value > 0;
}

// Windows and stories can always be touched, the screen behind them only while the buttons are free: a tap
// between two steps could otherwise lead to another scene.
bool MayTouch(Vec2 pixel) {
  const TouchArea* area = Touches::AreaAt(pixel);
  const Panel* panel = area ? Panel::Of(area->object()) : nullptr;
  return Manager::AreButtonsFree() || (panel && panel->layer() != Layer::Default);
}

WaitFor FullView() {
  return Until([] { return !SceneFadeManager::IsChanging(); });
}

}  // namespace

TutorialRunner& TutorialRunner::Inst() {
  return GlobalData<TutorialRunner>();
}

void TutorialRunner::TryStartFromScene(state::Scene scene) {
  if (playing_.IsRunning()) return;
  if (Tutorials().AreFirstStepsLeft()) {
    if (scene == state::Scene::Cafe && Tutorials().KnowsFirstSteps()) playing_ = Start(PlayFirst());
  } else if (scene == state::Scene::Puzzle && HasHeart() &&
             !Tutorials().IsAchieved(state::AchievedTutorial::FoodAndPuzzle)) {
    playing_ = Start(PlayFoodAndPuzzle());
  }
}

void TutorialRunner::OnCreate() {
  hears_reboot_ = AppManager::will_reboot.Hear(Bind(this, &TutorialRunner::Break));
}

void TutorialRunner::Break() {
  StopRoutines();
  Manager::SetStep(nullptr);
  Manager::EndWait();
}

Routine TutorialRunner::PlayFirst() {
  const TutorialTouchFilter guard(MayTouch, TutorialTouchFilter::Wheel::Turns);
  while (Tutorials().AreFirstStepsLeft()) {
    const FirstStep& next = kFirstSteps[static_cast<size_t>(Tutorials().NextStep())];
    Manager::SetStep(next.make());
    Manager::HoldButtons();
    co_await FullView();
    co_await next.play();
    if (!next.tells_server) co_await TutorialApi::NextFirst();
  }
  Manager::SetStep(nullptr);
  co_await FinishedTutorial();
}

Routine TutorialRunner::PlayFoodAndPuzzle() {
  const TutorialTouchFilter guard(MayTouch, TutorialTouchFilter::Wheel::Turns);
  Manager::SetStep(std::make_shared<state::FoodAndPuzzleStep>());
  Manager::HoldButtons();
  co_await FullView();
  co_await Tutorial::FoodAndPuzzle();
  co_await TutorialApi::Achieve(state::AchievedTutorial::FoodAndPuzzle);
  Manager::SetStep(nullptr);
}

Routine TutorialRunner::FinishedTutorial() {
  const TutorialTouchFilter nothing;
  state::GameDataInfo::Inst().cafe_info->dishes->ClearTrays();  // the tutorial's bread isn't real
  const Ref<LoginManager> login = Object::Make("Downloads").Add<LoginManager>();
  const float size = co_await login->ListDownloads();
  co_await Closed(UIDialogYes::Open(
      fmt::format("残りのデータのダウンロードを開始します。\nWi-Fiでのダウンロードを推奨いたします。\n"
                  "ダウンロードサイズ:約{:.2f}MB",
                  size)));
  co_await TutorialApi::FirstFinished(Cup::Shown);

  SceneFadeManager& curtain = SceneFadeManager::Create();
  co_await curtain.FadeOut(state::CommonDefine::kSceneFadeTime);
  UILoadingController& loading = UILoadingController::CreateFirst(login.get());
  co_await loading.Appeared();
  curtain.FadeIn(0);
  const auto bonuses = co_await loading.LoadAll();
  if (bonuses) {
    Open(ShowLoginBonuses{bonuses});
  } else {
    Open(ShowCafe{});
  }
}

}  // namespace game
