// The first steps of the first tutorial: a letter, a name, a face.

#include <fmt/format.h>

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "game/api/user_api.h"
#include "game/avatar/screens.h"
#include "game/cafe/screens.h"
#include "game/tutorial/commands.h"
#include "game/tutorial/screens.h"
#include "game/tutorial/steps.h"
#include "state/player/player.h"
#include "state/player/string_checker.h"
#include "state/player/user.h"
#include "state/story/tutorial_steps.h"

namespace game::Tutorial {
namespace {

using enum AskPlayerName::Mode;

constexpr int kShortest = 1, kLongest = 15;

// The message about a mistake in a name; empty if it is valid.
std::string FaultOf(const std::string& name) {
  // Tested before the length, so a name with both mistakes gets the message about the word.
  if (state::StringChecker::ContainsNgWord(name)) {
    return "使用できない単語が含まれています。他の名前を入力してください。";
  }
  if (state::StringChecker::HasLength(name, kLongest, kShortest)) return "";
  return fmt::format("名前は{}文字以上、\n{}文字以内にしてください。", kShortest, kLongest);
}

// Disables a button for the rest of the scene.
void SwitchOff(std::string_view name) {
  if (Object* object = TheWorld().Find(name)) PartOf<Button>(*object).SetEnabled(false);
}

}  // namespace

Routine OpeningScenario() {
  co_await Script("First/OpeningScenario10");
}

// Asks, checks, confirms and sends in a loop that ends only when the request is accepted. A
// mistake, a no or a refusal leads back to the input.
Routine PlayerName() {
  co_await Script("First/PlayerName10");
  state::User::Status& status = state::ThePlayer().user->status;
  std::string name;
  for (;;) {
    // The last name is passed in again, so the player can correct it instead of typing it anew.
    name = *co_await Ask(AskPlayerName{Input, name});
    if (const std::string fault = FaultOf(name); !fault.empty()) {
      co_await Ask(AskPlayerName{Error, fault});
    } else if (co_await Ask(AskPlayerName{Confirm, name})) {
      // Remembered before the request, whose answer can change the status. The difference is then
      // taken back: 100 coins before and 150 after give AddCoin(-50), so the player still has 100.
      const int64_t coins = status.coin;
      const bool is_accepted = co_await UserApi::ProfileUpdate(name, "", "");
      // The server already includes what the first dish will earn.
      status.AddCoin(coins - status.coin);
      if (is_accepted) co_return;
    }
  }
}

Routine CreateUserAvatar() {
  // The step that is running now; its is_saved is what the routine waits for further down.
  auto& step = *state::Tutorials::Running<state::CreateUserAvatarStep>();
  co_await Script("First/CreateUserAvator10");
  co_await Open(ShowDressingRoom{});
  co_await Explain(
      "あなたのアバターを作成しましょう。\nアバターの顔と服装は、\nゲーム中いつでも変更することができます。",
      100);
  co_await Tap({.target = Target::Named("Button_Parts"),
                .arrow = TargetMark::Direction::Up,
                .text = "顔を編集するには、\n「顔の変更ボタン」をタップします。",
                .y = 100});
  // The tabs may not be there right after the tap, and the next explanation points at them.
  co_await Until([tabs = Target::Seen("Box_Tabs")]() mutable { return tabs.Find(); });
  co_await Explain(
      "顔はパーツを選んで編集します。\nカテゴリのタブをタップすると、\n選択するパーツを切り替えます。", 100,
      Target::Seen("Box_Tabs"));
  co_await Explain("パーツは一覧からアイコンをタップすると\n選択されます。", 100, Target::Seen("Box_Parts"));
  co_await Explain("パーツ色はパレットから\n変更することができます。", -200, Target::Seen("Palette"));
  co_await Explain("保存ボタンをタップすると、\n編集中のアバターを保存します。", -200,
                   Target::Seen("ButtonSave"));

  // From here the player edits freely. The back button is switched off first, since the routine
  // goes on only after a save.
  SwitchOff("ButtonBack");
  // Lets the player use the buttons until HoldButtons takes them back after the save.
  state::Tutorials::FreeButtons();
  // Measured from the centre, 68 below the upper edge: an area 640 high gives 252.
  const float title = TheScreen().Area().y / 2 - 68;  // the text covers it, but nothing that can be edited
  TutorialMessage& words = TutorialMessage::Create(title, "完成したら保存ボタンをタップ。");
  co_await Until([&] { return step.is_saved; });
  words.FadeClose();
  state::Tutorials::HoldButtons();
  // Longer than the 0.2 seconds in which the text fades out, so it has gone before the café opens.
  co_await LockFor(0.5f);
  co_await Open(ShowCafe{});
  co_await Script("First/CreateUserAvator20");
}

}  // namespace game::Tutorial
