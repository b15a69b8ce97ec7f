// The standard dialogs and the wipes between scenes.

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/menu/ui_dialog_yes_no_stamina.h"
#include "game/purchase/ui_dialog_goto_shop.h"
#include "game/story/ui_dialog_read_story.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/motions/screen_effect.h"

namespace game {

using CafeDefine::DialogSkipView;
using ScreenEffect::EDirection;

class ShowWindows : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&ShowWindows::Said_>();
    d.Handlers<&ShowWindows::OnMessage, &ShowWindows::OnQuestion, &ShowWindows::OnQuestionForGood,
               &ShowWindows::OnTwo, &ShowWindows::OnHearts, &ShowWindows::OnJewels, &ShowWindows::OnStory,
               &ShowWindows::OnMenu>();
    d.Handler("OnSlide", &ShowWindows::OnWipe<ScreenEffect::FadeSlide>);
    d.Handler("OnComb", &ShowWindows::OnWipe<ScreenEffect::FadeComb>);
    d.Handler("OnChequer", &ShowWindows::OnWipe<ScreenEffect::FadeCheck>);
  }

  void OnDestroy() override {
    if (wipe_) wipe_->Destroy();
  }

  void OnMessage() {
    Start([this]() -> Routine {
      co_await Closed(UIDialog_Yes::Open("パンが焼けました。\n冷めないうちに、どうぞ！"));
      Said_->SetText("ごちそうさま");
    });
  }
  void OnQuestion() {
    Start([this]() -> Routine {
      Say(co_await Answer(UIDialog_YesNo::Open("新しいテーブルを\nおきますか？", false)));
    });
  }
  void OnQuestionForGood() {
    Start([this]() -> Routine {
      Say(co_await AnswerForGood(DialogSkipView::SaveAvatar, "この服で出かけますか？", false));
    });
  }
  void OnTwo() {
    Start([this]() -> Routine {
      UIDialog_Yes& below = UIDialog_Yes::Open("こちらが先に開いた窓です。");
      Say(co_await Answer(UIDialog_YesNo::Open("あとの窓が手前にきます。", false)));
      below.Close(nullptr);
    });
  }
  void OnHearts() {
    UIDialog_YesNoStamina& dialog =
        UIDialog_YesNoStamina::Open("ハートを全回復しますか？").SetTextParam(36, 5);
    dialog.OnYes = dialog.OnNo = Bind(&dialog, &UIDialog_YesNoStamina::Close, nullptr);
  }
  void OnJewels() { UIDialog_GotoShop::Open(12, {}, {}); }
  void OnStory() {
    Start([]() -> Routine {
      co_await Ask<UIDialog_ReadStory>("よりみち通りの人びと", "名たんていと丸いしみ",
                                       "カウンターに、まん丸のしみがひとつ。だれが残していったのでしょう？");
    }());
  }
  void OnMenu() { Instantiate("Show/MenuWindow"); }

  // Covers the screen and uncovers it again.
  template <typename Wipe>
  void OnWipe(EDirection direction) {
    constexpr float kSeconds = 0.8f;
    constexpr int kDepth = 1000;
    if (wipe_) return;
    Wipe& closing = Wipe::Create(kSeconds, kDepth, false, direction);
    wipe_ = closing.object();
    closing.OnFinish = Guard(this, [this, direction] {
      wipe_->Destroy();
      Wipe& opening = Wipe::Create(kSeconds, kDepth, true, direction);
      wipe_ = opening.object();
      opening.OnFinish = Bind(&opening.object(), &Object::Destroy);
    });
  }

 private:
  void Say(bool yes) { Said_->SetText(yes ? "はい" : "いいえ"); }

  Ref<Label> Said_;  // what the player has answered
  Ref<Object> wipe_;
};
COMPONENT(ShowWindows)

}  // namespace game
