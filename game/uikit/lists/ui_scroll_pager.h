#pragma once
// Lists that stop page by page.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "state/names.h"

namespace game {

// What both pagers share: after a drag the list springs to the next page or the one before, or back if the
// drag was short. Pages are counted from 0 inside, from 1 for others.
class ScrollPagerBase : public Component {
 public:
  static void Describe(Description& d);

  int Page() const { return page_ + 1; }
  void SetPage(int page) { ChangePage(page - 1, true); }
  int MaxPage() const { return max_page_; }
  // Brings a page (from 0) into the window, by a spring or at once.
  virtual void ChangePage(int page_no, bool spring_on) = 0;

  void OnStart() override;

 protected:
  // Whether the pages lie beside each other instead of below each other.
  virtual bool IsSideways() const = 0;
  // Where the scroll stands when it shows a page, and how many whole cells fit the window.
  Vec2 GetPagePos(int page_no) const;
  int GetViewCount() const;
  void MoveTo(int page_no, bool spring_on);

  Ref<Grid> Grid_;
  Ref<Scroll> ScrollView_;
  Vec2 first_view_pos_;  // of page 0
  int page_ = 0, max_page_ = 0;

 private:
  void OnDragEnd();

  float SpringStrength_ = 8;
  float NextPageThreshold_ = 0;  // units
  Vec2 drag_start_;
};

// Pages over a grid that holds all its children: a page is what fits the window.
class UIScrollPager : public ScrollPagerBase {
 public:
  static void Describe(Description& d);

  Event<> PageChanged_, MaxPageChanged_;

  void ChangePage(int page_no, bool spring_on) override;
  // Counts the pages anew after children came or went.
  void RefreshMaxPage();
  // The page, from 0, of the cell with that number.
  int PageOf(size_t cell) const { return static_cast<int>(cell) / CellsInPage(); }
  void Reset();

  void OnStart() override;

 protected:
  bool IsSideways() const override { return Grid_->flow() == Grid::Flow::Columns; }

 private:
  int CellsInPage() const { return GetViewCount() * std::max(Grid_->across(), 1); }
};

// Pages that are made when they come near and destroyed when they are far: never more than three live.
class UIScrollSplitPager : public ScrollPagerBase {
 public:
  static void Describe(Description& d);

  // Makes the object of a page, from 0. The pager places it in its grid.
  using RequestObject = std::function<Object&(int page)>;
  // Begins anew with so many pages. Without a function the one from before goes on.
  void Init(int max_page, RequestObject request);
  void ChangePage(int page_no, bool spring_on) override;
  void RemovePanel();

 protected:
  bool IsSideways() const override { return true; }

 private:
  void AddPage(int page);
  void SetPageNo();

  int MaxLoadSize_ = 3;
  Ref<Label> LabelPageNo_;
  RequestObject request_;
  std::map<int, Ref<Object>> live_;
};

}  // namespace game
