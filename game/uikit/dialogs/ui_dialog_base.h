#pragma once
// The controller half of every dialog.

#include "base/log.h"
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
    d.Optionals<&UIDialogBase::SpriteTitle_>();
  }

  // Pops the window in; its buttons work when it stands, then `on_opened` runs.
  virtual void Init() {
    View_->ChangeButtonList(object());
    View_->SetEnabled(false);
    View_->PlayWindow(true, Bind(this, &UIDialogBase::WhenOpened));
  }
  // In front of everything that is on the screen.
  virtual void SetOverlay() { View_->SetHighPriority(); }
  // Pops the window out; `did_end` runs when it is gone from the screen, its object in the same frame.
  virtual void Close(std::function<void()> did_end) {
    CloseNoDestroy(Guard(this, [this, did_end] {
      object().Destroy();
      if (did_end) did_end();
    }));
  }
  // The same without the end of the object, which stays at scale 0.
  void CloseNoDestroy(std::function<void()> did_end) {
    View_->SetEnabled(false);
    View_->PlayWindow(false, std::move(did_end));
  }
  void SetEnabled(bool on) override {
    if (View_) View_->SetEnabled(on);
  }
  // The title picture, at its own size.
  void SetTitleSprite(std::string_view sprite_name) {
    SpriteTitle_->SetPicture(sprite_name);
    SpriteTitle_->UseNaturalSize();
  }

  std::function<void()> on_opened;

 protected:
  Ref<View> View_;
  Ref<Sprite> SpriteTitle_;

 private:
  void WhenOpened() {
    View_->SetEnabled(true);
    if (on_opened) on_opened();
  }
};

// A window that ends with an answer. It names its layout and fills itself:
//
//   class UIDialogTraySelectCount : public Question<int> {
//    public:
//     static constexpr std::string_view kLayout = "cooking/DialogTraySelectCount";
//     void Show(std::string message, int most);
//     void OnClickOk() { Answer(count_); }
//
//   const int count = co_await Ask<UIDialogTraySelectCount>(message, 5);
//
// The routine goes on once the window has gone. The first answer counts. WindowFor, below, does the same
// without its header.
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
  friend OutcomeOf<typename Window::Answered> Ask(Args... args);
  std::function<void(Result)> tell_;
};

template <typename Window, typename... Args>
OutcomeOf<typename Window::Answered> Ask(Args... args) {
  return Called<typename Window::Answered>([&](auto tell) {
    Window& window = *InstantiateAs<Window>(Window::kLayout);
    window.tell_ = tell;
    window.Show(std::move(args)...);
    window.Init();
    window.SetOverlay();
  });
}

// --- windows that are opened with a record ---

// The layout of a window of its own. Pages and scenes have other types, so that Open knows where they belong.
struct WindowLayout {
  std::string_view path;
};

// Makes the layout of a record, and finds the component at its root that shows such records. Null after a
// line in the log.
template <typename Screen, typename What>
Screen* InstantiateFor(const What& what, Object* parent = nullptr) {
  Object& made = Instantiate(what.kLayout.path, parent);
  auto* screen = made.Get<Screen>();
  if (!screen) base::LogError("{} shows something else", what.kLayout.path), made.Destroy();
  return screen;
}

template <typename What>
struct ShowsInWindow {
  virtual void Appear(What what) = 0;
};
template <typename What>
  requires requires { typename What::Answer; }
struct ShowsInWindow<What> {
  virtual void Appear(What what) = 0;
  std::function<void(typename What::Answer)> tell;
};

// The window that stands for a record. Whoever opens it needs the record only:
//
//   struct AskWhereTo {
//     static constexpr WindowLayout kLayout{"cooking/DialogStockTray"};
//     using Answer = StockChoice;  // if it gives any
//     wire::Id<wire::Dish> dish;
//   };
//   class UIDialogStockTray : public WindowFor<AskWhereTo> {  // at the root of that layout
//     void Show(AskWhereTo what) override;
//     HANDLER(OnClickTray) { Answer(StockChoice::Tray); }
//
//   const StockChoice choice = co_await Ask(AskWhereTo{dish});
template <typename What, typename View = UIDialogViewBase>
class WindowFor : public UIDialogBase<View>, public ShowsInWindow<What> {
 public:
  void Appear(What what) final {
    Show(std::move(what));
    this->Init();
    this->SetOverlay();
  }

 protected:
  // Fills the window before it pops in.
  virtual void Show(What what) = 0;
  // Closes it. The first answer counts.
  template <typename Result>
  void Answer(Result result) {
    if (auto tell = std::exchange(this->tell, nullptr)) this->Close([=] { tell(result); });
  }
};

template <typename What>
  requires std::same_as<std::remove_const_t<decltype(What::kLayout)>, WindowLayout>
Ref<Component> Open(What what) {
  auto* window = InstantiateFor<ShowsInWindow<What>>(what);
  if (window) window->Appear(std::move(what));
  return dynamic_cast<Component*>(window);
}

// The routine goes on once the window has gone.
template <typename What>
OutcomeOf<typename What::Answer> Ask(What what) {
  return Called<typename What::Answer>([&](auto tell) {
    auto* window = InstantiateFor<ShowsInWindow<What>>(what);
    if (!window) return;
    window->tell = tell;
    window->Appear(std::move(what));
  });
}

}  // namespace game
