// The first day in the café: a chair, a clerk, a loaf of bread.

#include <cstdint>
#include <memory>

#include "engine/draw/camera.h"
#include "game/cafe/screens.h"
#include "game/frame/scene_change.h"
#include "game/frame/the_game.h"
#include "game/menu/main_menu.h"
#include "game/story/adventure_screen.h"
#include "game/tutorial/commands.h"
#include "game/tutorial/screens.h"
#include "game/tutorial/steps.h"
#include "game/tutorial/tutorial_touch_filter.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_steps.h"

namespace game::Tutorial {
namespace {

using enum TargetMark::Direction;

constexpr float kBreath = 0.5f;  // seconds between two tasks

// Ignores touches that begin on the floor: the player must drag the chair out of the list below.
Routine PlaceChair(state::ChangeCafeLayoutStep& step) {
  constexpr float kFloor = 0.6f;  // of the screen's height, from below
  const TutorialTouchFilter below(
      [](Vec2 pixel) { return pixel.y < kFloor * static_cast<float>(TheScreen().height()); });
  constexpr float kAbove = 11;
  Ref<TargetMark> sign;
  if (Target chair = Target::Named("Item1"); chair.Find()) {
    const Rect box = chair.Box();
    sign = TargetMark::CreateLongSign({box.Center().x, box.y + box.height + kAbove});
  }
  TutorialMessage& words = TutorialMessage::Create(300, "緑のマスにドラッグ＆ドロップしよう。");
  std::shared_ptr<void> square = step.mark_square ? step.mark_square() : nullptr;
  state::Tutorials::FreeButtons();
  state::Tutorials::BeginWait();
  co_await Until([&] { return !state::Tutorials::IsWaiting() || step.is_chair_placed; });
  if (sign) sign->FadeClose();
  co_await Until([&] { return step.is_chair_placed; });
  square.reset();
  words.FadeClose();
  state::Tutorials::HoldButtons();
}

}  // namespace

// --- the chair ---

Routine ChangeCafeLayout() {
  auto& step = *state::Tutorials::Running<state::ChangeCafeLayoutStep>();
  if (!co_await WantsExplanation("もようがえのチュートリアルを見ますか？")) {
    state::ThePlayer().cafe->furniture->TutorialUpdateDeploy(true);
    co_await Open(ShowCafe{});
    co_return;
  }
  co_await Tap({.target = Target::Named("Button_Edit")});
  co_await LockFor(kBreath);  // the view moves to the floor
  co_await Tap({.target = Target::Named("Tab_All"), .text = "イスを配置しよう。", .y = 300});
  co_await Closed(Open(ShowTutorialHelp{ShowTutorialHelp::Topic::Furniture}));
  co_await Script("First/ChangeCafeLayout10");
  co_await PlaceChair(step);
  co_await LockFor(kBreath);
  co_await Script("First/ChangeCafeLayout30");
  co_await Tap({.target = Target::Named("Button_Save"), .arrow = Up});
  co_await LockFor(kBreath);
  co_await Tap({.target = Target::Named("Button_Yes")});  // to save the layout
  co_await LockFor(kBreath);
  co_await Tap({.target = Target::Named("Button_Yes"), .arrow = Up});  // to take the chair, a present
  co_await LockFor(kBreath);
}

// --- the clerk ---

Routine Gacha() {
  auto& step = *state::Tutorials::Running<state::GachaStep>();
  co_await Script("First/Gacha10");
  co_await TapUntilWaitEnds({.target = Target::Named("Button_Shop")});
  {
    // The menu would lead to another scene.
    const TutorialTouchFilter no_menu(
        [](Vec2 pixel) {
          const TouchArea* area = Touches::AreaAt(pixel);
          return !area || !area->object().GetAbove<MainMenu>();
        },
        TutorialTouchFilter::Wheel::Turns);
    co_await Script("First/Gacha20");
    co_await LockFor(kBreath);
    state::Tutorials::FreeButtons();
    co_await Until([&] { return step.has_drawn; });
    // The result may close just as the new clerk's story opens.
    co_await Until([&] { return step.has_closed_result && !AdventureScreen::IsPlaying(); });
  }
  state::Tutorials::HoldButtons();
  co_await Script("First/Gacha30");
  co_await Tap({.target = Target::Named("Button_Cafe")});
  co_await Until([] { return TheGame::CurrentScene() == state::Scene::Cafe && !Curtain::IsChanging(); });
}

// --- the bread ---

Routine CreateDish() {
  state::User::Status& status = state::ThePlayer().user->status;
  const int64_t coins = status.coin + state::CreateDishStep::DishValue();
  co_await Script("First/CreateDish10");
  if (co_await WantsExplanation("料理作成のチュートリアルを見ますか？")) {
    co_await TapUntilWaitEnds({.target = Target::Stove(), .text = "食パンを作ろう。"});
    co_await LockFor(kBreath);
    co_await Tap({.target = Target::Named("Button_Cook"), .arrow = Up});
    co_await LockFor(kBreath);
    co_await Script("First/CreateDish20");
    co_await TapUntilWaitEnds({.target = Target::Stove(), .text = "料理を完成させよう。", .y = 350});
    co_await LockFor(kBreath);
    co_await Tap({.target = Target::Named("OnTheFire")});  // the bread
    co_await LockFor(kBreath);
    co_await Tap({.target = Target::Named("Button_Yes"), .arrow = Up});  // to finish it at once
    co_await LockFor(1.5f);
    co_await Script("First/CreateDish30");
    co_await TapUntilWaitEnds({.target = Target::Stove(), .text = "配膳台に料理をのせよう。"});
    co_await LockFor(kBreath);
    co_await Tap({.target = Target::Named("Button_Tray"), .arrow = Up});
    co_await LockFor(kBreath);
    co_await Tap({.target = Target::Named("Button_Ok"), .arrow = Up});
    co_await LockFor(kBreath);
    co_await Tap({.target = Target::Named("Button_Yes"), .arrow = Up});
    co_await LockFor(kBreath);
    co_await Script("First/CreateDish50");
  }
  // What the bread earns, even if the player has skipped this step: the server's café starts with it.
  status.AddExp(state::CreateDishStep::kExp);
  status.AddCoin(coins - status.coin);
}

}  // namespace game::Tutorial
