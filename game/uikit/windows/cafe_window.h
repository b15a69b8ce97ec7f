#pragma once
// A window for a sequence of pages, with a way back: recipes, dishes in stock, orders.

#include <concepts>
#include <functional>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "game/uikit/windows/window_with_message.h"

namespace game {

class PageBase;

// The layout of a page in it.
struct PageLayout {
  std::string_view path;
};

// Keeps the records of the pages that were opened, and shows the page of the last one; see PageFor. The
// window pops in again for each new page, once the page is ready.
class CafeWindow : public WindowBase<WindowPanel> {
 public:
  // Only puts the window in front; it appears with its first page.
  void Init() override { SetOverlay(); }

  template <typename What>
  void Show(What what) {
    AddPage([this, what = std::move(what)] { Build(what); });
  }
  // Replaces the current page's record, from which it is rebuilt when the player comes back to it.
  template <typename What>
  void Remember(What what) {
    if (!pages_.empty()) pages_.back() = [this, what = std::move(what)] { Build(what); };
  }
  // Shows the previous page, or closes the window if there is none.
  void GoBack();
  // Called when the player goes back from the first page.
  std::function<void()> did_go_back;

  Outcome Close() override;

  void OnDestroy() override { SetLoading(false); }

 private:
  using Page = std::function<void()>;  // builds it

  template <typename What>
  void Build(const What& what);
  void AddPage(Page page);
  void RemovePage();
  void Place(PageBase& page, Routine filling);
  Routine Fill(Routine filling);
  // Shows the loading cup while a page isn't ready.
  void SetLoading(bool on);

  FIELDS(Ref<Object>, ObjectPanel_);  // the parent of the pages
  std::vector<Page> pages_;
  Ref<PageBase> shown_;
  bool loading_ = false, closing_ = false;
};

// The base of all pages.
class PageBase : public Component {
 public:
  static void Describe(Description& d);

  // The back button.
  virtual void OnClose();
  // Lifts a sort list that is about to open above the window.
  void DropDownListWait();

 protected:
  Ref<CafeWindow> window_;

 private:
  friend class CafeWindow;
};

// The root component of the page for a record:
//
//   struct ShowOrder {
//     static constexpr PageLayout kLayout{"orders/OrderPage"};  // whose root is this component
//     StepOrderPtr order;
//   };
//   class OrderPage : public PageFor<ShowOrder> {
//     Routine Show(ShowOrder what) override;
//
//   Open(ShowOrder{order});             // in a window of its own
//   window_->Show(ShowOrder{order});   // from another page
template <typename What>
class PageFor : public PageBase {
 public:
  // Fills the page. May take several frames.
  virtual Routine Show(What what) = 0;
};

template <typename What>
void CafeWindow::Build(const What& what) {
  auto* page = InstantiateFor<PageFor<What>>(what, ObjectPanel_.get());
  page ? Place(*page, page->Show(what)) : GoBack();
}

template <typename What>
  requires std::same_as<std::remove_const_t<decltype(What::kLayout)>, PageLayout>
CafeWindow& Open(What what) {
  auto& window = *InstantiateAs<CafeWindow>("uikit/CafeWindow");
  window.Init();
  window.Show(std::move(what));
  return window;
}

}  // namespace game
