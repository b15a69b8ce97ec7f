// The standard windows and the wipes between scenes.

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/menu/screens.h"
#include "game/purchase/screens.h"
#include "game/story/screen_effect.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"

namespace game {

using ScreenEffect::Direction;
using state::SkippableQuestion;

// Opens sample windows and wipes at the tap of a button. Most handlers start a routine that opens
// a window, waits for it without blocking the game, and then writes the outcome into the label
// Said_. The wipes run through one shared reference, wipe_, which both keeps a second wipe from
// starting and lets OnDestroy remove one that is still there.
class WindowsShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&WindowsShow::Said_>();
    d.Handlers<&WindowsShow::OnMessage, &WindowsShow::OnQuestion, &WindowsShow::OnSkippableQuestion,
               &WindowsShow::OnTwo, &WindowsShow::OnHearts, &WindowsShow::OnGems, &WindowsShow::OnStory,
               &WindowsShow::OnMenu>();
    d.Handler("OnSlide", &WindowsShow::OnWipe<ScreenEffect::FadeSlide>);
    d.Handler("OnComb", &WindowsShow::OnWipe<ScreenEffect::FadeComb>);
    d.Handler("OnChequer", &WindowsShow::OnWipe<ScreenEffect::FadeCheck>);
  }

  // A wipe is an object of its own, so one that is cut off halfway has to be removed here.
  void OnDestroy() override {
    if (wipe_) wipe_->Destroy();
  }

  void OnMessage() {
    Start([this]() -> Routine {
      co_await Closed(OkWindow::Open("パンが焼けました。\n冷めないうちに、どうぞ！"));
      Said_->SetText("ごちそうさま");
    });
  }
  void OnQuestion() {
    Start(
        [this]() -> Routine { Say(co_await SaysYes(YesNoWindow::Open("新しいテーブルを\nおきますか？"))); });
  }
  void OnSkippableQuestion() {
    Start([this]() -> Routine {
      Say(co_await AskUnlessTurnedOff(SkippableQuestion::SaveAvatar, "この服で出かけますか？", Tick::Off));
    });
  }
  void OnTwo() {
    Start([this]() -> Routine {
      // This window isn't awaited, so it stays open under the question and is closed by code once
      // that is answered.
      OkWindow& below = OkWindow::Open("こちらが先に開いた窓です。");
      Say(co_await SaysYes(YesNoWindow::Open("あとの窓が手前にきます。")));
      below.Close();
    });
  }
  void OnHearts() {
    Start([this]() -> Routine { Say(co_await Ask(AskForHearts{36, 100})); });
  }
  void OnGems() { Open(ShowLackOfGems{12}); }
  void OnStory() {
    Start([]() -> Routine {
      co_await Ask(AskToReadAdventure{"よりみち通りの人びと", "名たんていと丸いしみ",
                                      "カウンターに、まん丸のしみがひとつ。だれが残していったのでしょう？"});
    });
  }
  void OnMenu() { Instantiate("show/MenuWindow"); }

  // Covers the screen and uncovers it again.
  template <typename Wipe>
  void OnWipe(Direction direction) {
    // While wipe_ refers to a wipe, further taps are ignored; a second routine would overwrite the
    // reference.
    if (!wipe_) Start(PlayWipe<Wipe>(direction));
  }

 private:
  template <typename Wipe>
  Routine PlayWipe(Direction direction) {
    constexpr float kSeconds = 0.8f;
    constexpr int kDepth = 1000;
    // False covers the screen, true uncovers it: twice 0.8 seconds, 1.6 in all. There is no wait
    // between destroying the first wipe and creating the second.
    for (const bool is_open : {false, true}) {
      wipe_ = Wipe::Create(kSeconds, kDepth, is_open, direction).object();
      co_await Seconds(kSeconds);
      wipe_->Destroy();
    }
  }
  void Say(bool yes) { Said_->SetText(yes ? "はい" : "いいえ"); }

  Ref<Label> Said_;  // what the player has answered
  Ref<Object> wipe_;
};
COMPONENT(WindowsShow)

}  // namespace game
