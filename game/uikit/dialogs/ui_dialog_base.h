#pragma once
// The controller half of every dialog.

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"

namespace game {

// A window that pops in, pops out and then ends itself. `View` is its window half, a UIDialogViewBase.
// There is no manager and no stack: each dialog class has a static opening operation that makes its layout,
// calls Init() and then SetOverlay().
template <typename View>
class UIDialogBase : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&UIDialogBase::View_>();
    d.Optionals<&UIDialogBase::SpTitle_>();
  }

  // Pops the window in; its buttons work when it stands, then `OnOpened` runs.
  virtual void Init() {
    View_->ChangeButtonList(object());
    View_->SetEnabled(false);
    View_->PlayWindow(true, Bind(this, &UIDialogBase::WhenOpened));
  }
  // In front of everything that is on the screen.
  virtual void SetOverlay() { View_->SetHighPriority(); }
  // Pops the window out; `didEnd` runs when it is gone from the screen, its object in the same frame.
  virtual void Close(std::function<void()> didEnd) {
    CloseNoDestroy(Guard(this, [this, didEnd] {
      object().Destroy();
      if (didEnd) didEnd();
    }));
  }
  // The same without the end of the object, which stays at scale 0.
  void CloseNoDestroy(std::function<void()> didEnd) {
    View_->SetEnabled(false);
    View_->PlayWindow(false, std::move(didEnd));
  }
  void SetEnabled(bool on) override {
    if (View_) View_->SetEnabled(on);
  }
  // The title picture, at its own size.
  void SetTitleSprite(std::string_view spriteName) {
    SpTitle_->SetPicture(spriteName);
    SpTitle_->UseNaturalSize();
  }

  std::function<void()> OnOpened;

 protected:
  Ref<View> View_;
  Ref<Sprite> SpTitle_;

 private:
  void WhenOpened() {
    View_->SetEnabled(true);
    if (OnOpened) OnOpened();
  }
};

// A window that ends with an answer. It names its layout and fills itself:
//
//   class UIDialog_StockTray : public Question<StockChoice> {
//    public:
//     static constexpr std::string_view kLayout = "Common/Dialog_StockTrayService";
//     void Show(uint64_t dishId, int count);
//     void OnClickTray() { Answer(StockChoice::Tray); }
//
//   const StockChoice choice = co_await Ask<UIDialog_StockTray>(dishId, count);
//
// The routine goes on once the window has gone. The first answer counts.
template <typename Result, typename View = UIDialogViewBase>
class Question : public UIDialogBase<View> {
 public:
  using Answered = Result;

 protected:
  void Answer(Result result) {
    if (auto tell = std::exchange(tell_, nullptr)) this->Close([=] { tell(result); });
  }

 private:
  template <typename Window, typename... Args>
  friend WaitForCall<typename Window::Answered> Ask(Args... args);
  std::function<void(Result)> tell_;
};

template <typename Window, typename... Args>
WaitForCall<typename Window::Answered> Ask(Args... args) {
  return Called<typename Window::Answered>([&](auto tell) {
    Window& window = *InstantiateAs<Window>(Window::kLayout);
    window.tell_ = tell;
    window.Show(std::move(args)...);
    window.Init();
    window.SetOverlay();
  });
}

}  // namespace game
