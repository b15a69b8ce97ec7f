// The first day in the café: a chair, a friend, a loaf of bread.

#include "engine/draw/camera.h"
#include "game/cafe/screens.h"
#include "game/frame/app_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/story/adventure_controller.h"
#include "game/tutorial/commands.h"
#include "game/tutorial/screens.h"
#include "game/tutorial/steps.h"
#include "game/tutorial/tutorial_touch_filter.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/change_cafe_layout.h"
#include "state/story/create_dish.h"
#include "state/story/gacha.h"

namespace game::Tutorial {
namespace {

using Manager = state::TutorialManager::Util;
using enum RectTarget::Direction;

constexpr float kBreath = 0.5f;  // between two things to do

// The list below the floor may be touched, the floor itself may not: there the chair is let go.
Routine PlaceChair(state::ChangeCafeLayout& step) {
  constexpr float kFloor = 0.6f;  // of the screen's height, from below
  const TutorialTouchFilter below(
      [](Vec2 pixel) { return pixel.y < kFloor * static_cast<float>(TheScreen().height()); });
  constexpr float kAbove = 11;
  Ref<RectTarget> sign;
  if (Target chair = Target::Named("Item1"); chair.Find()) {
    const Rect box = chair.Box();
    sign = RectTarget::CreateLongSign({box.Center().x, box.y + box.height + kAbove});
  }
  TutorialMessage& words = TutorialMessage::Create(300, "緑のマスにドラッグ＆ドロップしよう。");
  if (step.how_to_furniture_highlight) step.how_to_furniture_highlight();
  Manager::SetButtonExEnable(true);
  Manager::SetStopper(true);
  step.is_furniture_wait_place = true;
  co_await Until([&] { return !Manager::IsStopperEnable() || !step.is_furniture_wait_place; });
  if (sign) sign->FadeClose();
  co_await Until([&] { return !step.is_furniture_wait_place; });
  if (step.how_to_furniture_highlight_off) step.how_to_furniture_highlight_off();
  words.FadeClose();
  Manager::SetButtonExEnable(false);
}

}  // namespace

// --- the chair ---

Routine ChangeCafeLayout() {
  auto& step = *Manager::Running<state::ChangeCafeLayout>();
  if (!co_await Verification("もようがえのチュートリアルを見ますか？")) {
    state::GameDataInfo::Inst().cafe_info->furniture->TutorialUpdateDeploy(true);
    co_await Open(ShowCafe{});
    co_return;
  }
  co_await Tap({.target = Target::Named("Button_Edit")});
  co_await LockSecond(kBreath);  // the view glides to the floor
  co_await Tap({.target = Target::Named("Tab_All"), .text = "イスを配置しよう。", .y = 300});
  co_await Closed(Open(ShowTutorialHelp{ShowTutorialHelp::Topic::Furniture}));
  co_await Script("First/ChangeCafeLayout10");
  co_await PlaceChair(step);
  co_await LockSecond(kBreath);
  co_await Script("First/ChangeCafeLayout30");
  co_await Tap({.target = Target::Named("Button_Save"), .arrow = Up});
  co_await LockSecond(kBreath);
  co_await Tap({.target = Target::Named("Button_Yes")});  // whether to keep the layout
  co_await LockSecond(kBreath);
  co_await Tap({.target = Target::Named("Button_Yes"), .arrow = Up});  // whether to buy the chair
  co_await LockSecond(kBreath);
}

// --- the friend ---

Routine Gacha() {
  auto& step = *Manager::Running<state::Gacha>();
  co_await Script("First/Gacha10");
  co_await TapUntilStopper({.target = Target::Named("Button_Shop")});
  {
    // The menu would lead away.
    const TutorialTouchFilter no_menu(
        [](Vec2 pixel) {
          const TouchArea* area = Touches::AreaAt(pixel);
          return !area || !area->object().GetAbove<UIMainMenuController>();
        },
        TutorialTouchFilter::Wheel::Turns);
    co_await Script("First/Gacha20");
    co_await LockSecond(kBreath);
    Manager::SetButtonExEnable(true);
    co_await Until([&] { return !step.is_not_play_gacha; });
    // The result may close just as the new friend's story opens.
    co_await Until([&] {
      return !step.is_not_watch_first && !step.is_not_close_result && !AdventureController::IsPlaying();
    });
  }
  Manager::SetButtonExEnable(false);
  co_await Script("First/Gacha30");
  co_await Tap({.target = Target::Named("Button_Cafe")});
  co_await Until(
      [] { return AppManager::CurrentScene() == state::Scene::Cafe && !SceneFadeManager::IsChanging(); });
}

// --- the bread ---

Routine CreateDish() {
  state::UserInfo::Status& status = state::GameDataInfo::Inst().user->user_status;
  const int64_t coins = status.coin + state::CreateDish::DishValue();
  co_await Script("First/CreateDish10");
  if (co_await Verification("料理作成のチュートリアルを見ますか？")) {
    co_await TapUntilStopper({.target = Target::Stove(), .text = "食パンを作ろう。"});
    co_await LockSecond(kBreath);
    co_await Tap({.target = Target::Named("Button_Cook"), .arrow = Up});
    co_await LockSecond(kBreath);
    co_await Script("First/CreateDish20");
    co_await TapUntilStopper({.target = Target::Stove(), .text = "料理を完成させよう。", .y = 350});
    co_await LockSecond(kBreath);
    co_await Tap({.target = Target::Named("First")});  // the bread on the fire
    co_await LockSecond(kBreath);
    co_await Tap({.target = Target::Named("Button_Yes"), .arrow = Up});  // whether to ring the bell for it
    co_await LockSecond(1.5f);
    co_await Script("First/CreateDish30");
    co_await TapUntilStopper({.target = Target::Stove(), .text = "配膳台に料理をのせよう。"});
    co_await LockSecond(kBreath);
    co_await Tap({.target = Target::Named("Button_Tray"), .arrow = Up});
    co_await LockSecond(kBreath);
    co_await Tap({.target = Target::Named("Button_Ok"), .arrow = Up});
    co_await LockSecond(kBreath);
    co_await Tap({.target = Target::Named("Button_Yes"), .arrow = Up});
    co_await LockSecond(kBreath);
    co_await Script("First/CreateDish50");
  }
  // What the bread brings, whoever has baked it: the server's café begins with it.
  status.AddExp(state::CreateDish::kExp);
  status.AddCoin(coins - status.coin);
}

}  // namespace game::Tutorial
