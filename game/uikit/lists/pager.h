#pragma once
// A list that scrolls page by page.

#include <functional>
#include <map>

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/names.h"

namespace game {

class PageNumber;

// Belongs to a horizontal scroll with pages side by side. After a drag the list springs to the next page or
// to the previous one, or back if the drag was short. Pages are counted from 0. For a single part that is
// refilled for each page, use a SwipeView.
//
//   <panel name="Cards" clip="600,294">
//     <scroll direction="horizontal"/>
//     <Pager Grid="#Pages" Number="#Number"/>
//     <grid name="Pages" cell="600,294"/>
//   </panel>
//   <use part="pager" name="Number" back="#Cards.OnBack" next="#Cards.OnNext"/>
class Pager : public Component {
 public:
  static void Describe(Description& d);

  // Call it after cells of the grid were added or removed. A page has as many cells as fit the window.
  void Refresh();
  // Starts again with this many pages, each as large as the window. Pages are created when they are near, and
  // destroyed when they are far away: at most three exist at a time.
  using MakePage = std::function<Object&(int page)>;
  void Show(int pages, MakePage make);

  int page() const { return page_; }
  int PageCount() const { return count_; }
  // The page of the cell with that number.
  int PageOf(size_t cell) const { return static_cast<int>(cell) / CellsOnPage(); }

  // TurnTo moves with a spring, JumpTo at once. Both clamp `page` to the pages that exist.
  void TurnTo(int page);
  void JumpTo(int page);
  void OnBack() { TurnTo(page_ - 1); }
  void OnNext() { TurnTo(page_ + 1); }
  // Called when the page has changed, for any reason.
  std::function<void(int page)> did_turn;

  void OnLayout() override;

 private:
  int CellsOnPage() const;
  void Settle();
  void SetPage(int page);
  Vec2 PlaceOf(int page) const;
  // Creates the pages that are near, and destroys the others.
  void KeepNear();

  Ref<Grid> Grid_;
  Ref<PageNumber> Number_;
  Ref<Scroll> scroll_;
  Vec2 first_, drag_began_;  // where the scroll stands at page 0, and where it stood before the drag
  int page_ = 0, count_ = 0;
  MakePage make_;
  std::map<int, Ref<Object>> live_;
};

}  // namespace game
