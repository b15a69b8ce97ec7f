#pragma once
// What every window does.

#include <concepts>
#include <functional>
#include <string_view>
#include <type_traits>
#include <utility>

#include "base/log.h"
#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/uikit/windows/window_panel.h"

namespace game {

// A window that pops in, pops out and then destroys itself. `View` is its panel, a WindowPanel.
// Most windows are a WindowFor, which is opened with a record. The others have a static function that creates
// their layout, then calls Init() and SetOverlay().
template <typename View>
class WindowBase : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&WindowBase::View_>();
    d.Optionals<&WindowBase::SpriteTitle_>();
    d.Handlers<&WindowBase::OnClose>();
  }

  // Pops the window in, then enables its buttons and calls `on_opened`.
  virtual void Init() {
    View_->ChangeButtonList(object());
    View_->SetEnabled(false);
    Start([this]() -> Routine {
      co_await View_->PopIn();
      View_->SetEnabled(true);
      if (on_opened) on_opened();
    });
  }
  std::function<void()> on_opened;
  // Puts it in front of everything on the screen.
  virtual void SetOverlay() { View_->SetHighPriority(); }
  // Pops the window out and destroys it a frame later. A routine of this window that has awaited Close may
  // open the next window, but must not wait for anything else.
  virtual Outcome Close() {
    co_await Hide();
    Start([this]() -> Routine {
      co_await NextFrame();
      object().Destroy();
    });
    co_return true;
  }
  // For the layout's closing button. A window that gives an answer overrides it.
  virtual void OnClose() { Close(); }
  // Pops it out only: the object stays, at scale 0.
  Outcome Hide() {
    View_->SetEnabled(false);
    return View_->PopOut();
  }
  void SetEnabled(bool on) override {
    if (View_) View_->SetEnabled(on);
  }
  // The title picture, at its own size.
  void SetTitleSprite(std::string_view sprite_name) {
    SpriteTitle_->SetPicture(sprite_name);
    SpriteTitle_->UseNaturalSize();
  }

 protected:
  Ref<View> View_;
  Ref<Sprite> SpriteTitle_;
};

// --- windows that are opened with a record ---

// The layout of a separate window. Pages and scenes have types of their own, to tell Open apart.
struct WindowLayout {
  std::string_view path;
};

// Creates the layout of a record, and finds the component at its root that shows such records. Logs an error
// and returns null if there is none.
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

// The window for a record. To open it, only the record is needed:
//
//   struct AskWhereTo {
//     static constexpr WindowLayout kLayout{"cooking/WhereToWindow"};
//     using Answer = StockChoice;  // if it gives any
//     wire::Id<wire::Dish> dish;
//   };
//   class WhereToWindow : public WindowFor<AskWhereTo> {  // at the root of that layout
//     void Show(AskWhereTo what) override;
//     HANDLER(OnTray) { Answer(StockChoice::Tray); }
//
//   const StockChoice choice = co_await Ask(AskWhereTo{dish});
template <typename What, typename View = WindowPanel>
class WindowFor : public WindowBase<View>, public ShowsInWindow<What> {
 public:
  void Appear(What what) final {
    Show(std::move(what));
    this->Init();
    this->SetOverlay();
  }

 protected:
  // Fills the window before it pops in.
  virtual void Show(What what) = 0;
  // Closes the window and gives the answer to the caller. Only the first answer counts.
  template <typename Result>
  void Answer(Result result) {
    if (this->tell) CloseAndTell(std::exchange(this->tell, nullptr), std::move(result));
  }

 private:
  template <typename Listener, typename Result>
  Outcome CloseAndTell(Listener listener, Result result) {
    co_await this->Close();
    listener(std::move(result));
    co_return true;
  }
};

template <typename What>
  requires std::same_as<std::remove_const_t<decltype(What::kLayout)>, WindowLayout>
Ref<Component> Open(What what) {
  auto* window = InstantiateFor<ShowsInWindow<What>>(what);
  if (window) window->Appear(std::move(what));
  return dynamic_cast<Component*>(window);
}

// Opens a window. The routine continues with the answer once the window has closed.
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
