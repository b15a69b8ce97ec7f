#pragma once
// A list that stops page by page.

#include <map>

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/names.h"

namespace game {

class PageNumber;

// Stands on a sideways scroll, whose pages lie side by side. After a drag the list springs to the next page
// or to the one before, or back if the drag was short. Pages are counted from 0. One part that is filled anew
// for each page is turned by a SwipeView.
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

  // The cells of the grid have come or gone: a page is as many as fit the window.
  void Refresh();
  // Begins anew with so many pages, each of which fills the window. They are made when they come near and
  // destroyed when they are far: never more than three live.
  using MakePage = std::function<Object&(int page)>;
  void Show(int pages, MakePage make);

  int page() const { return page_; }
  int PageCount() const { return count_; }
  // The page of the cell with that number.
  int PageOf(size_t cell) const { return static_cast<int>(cell) / CellsOnPage(); }

  // By a spring, or at once. Beyond the ends they go to the last page and to the first.
  void TurnTo(int page);
  void JumpTo(int page);
  void OnBack() { TurnTo(page_ - 1); }
  void OnNext() { TurnTo(page_ + 1); }
  // Another page has been chosen, by whomever.
  std::function<void(int page)> did_turn;

  void OnLayout() override;

 private:
  int CellsOnPage() const;
  void Settle();
  void SetPage(int page);
  Vec2 PlaceOf(int page) const;
  // Makes what is near, destroys what is far.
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
