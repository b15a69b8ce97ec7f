/*
 * Makes a free scroll rest on pages. The start of a drag stores where the scroll stood, and its
 * end compares the way with a threshold and calls ChangePage: one pager then moves and tells of
 * the change, the other also makes and destroys pages around the new one. Places are measured from
 * first_view_pos_, so it must be taken while page 0 is on show.
 */
#include "game/uikit/lists/ui_scroll_pager.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

// --- both ---

void ScrollPagerBase::Describe(Description& d) {
  d.Fields<&ScrollPagerBase::Grid_, &ScrollPagerBase::ScrollView_, &ScrollPagerBase::SpringStrength_,
           &ScrollPagerBase::NextPageThreshold_>();
}

void ScrollPagerBase::OnStart() {
  ScrollView_->start.Set(Guard(this, [this] { drag_start_ = ScrollView_->object().position().xy(); }));
  ScrollView_->end.Set(Bind(this, &ScrollPagerBase::OnDragEnd));
  first_view_pos_ = ScrollView_->object().position().xy();
}

// Forward means that the strip moved left or up: from x 0 to -120 gives 120. ChangePage is called
// even if the page stays, as that springs the list back after a short drag.
void ScrollPagerBase::OnDragEnd() {
  const Vec2 way = ScrollView_->object().position().xy() - drag_start_;
  const float forward = IsSideways() ? -way.x : way.y;
  int page = page_;
  if (forward > NextPageThreshold_ && page + 1 != max_page_) ++page;
  if (-forward > NextPageThreshold_ && page > 0) --page;
  ChangePage(std::max(page, 0), true);
}

// Only whole cells count: a window 500 wide with cells of 120 shows 4. The least is 1, so that
// CellsInPage, by which others divide, can't be 0.
int ScrollPagerBase::GetViewCount() const {
  const Rect window = ScrollView_->Window();
  const Vec2 cell = Grid_->cell();
  return std::max(static_cast<int>(IsSideways() ? window.width / cell.x : window.height / cell.y), 1);
}

// With 4 cells of 120 in view, page 2 of a sideways list stands 960 to the left of page 0.
Vec2 ScrollPagerBase::GetPagePos(int page_no) const {
  const float cells = static_cast<float>(page_no * GetViewCount());
  return first_view_pos_ +
         (IsSideways() ? Vec2(-cells * Grid_->cell().x, 0) : Vec2(0, cells * Grid_->cell().y));
}

void ScrollPagerBase::MoveTo(int page_no, bool spring_on) {
  if (spring_on) {
    ScrollView_->SpringTo(GetPagePos(page_no), SpringStrength_);
  } else {
    ScrollView_->MoveTo(GetPagePos(page_no));
  }
}

// --- all children there ---

COMPONENT(UIScrollPager)

void UIScrollPager::Describe(Description& d) {
  ScrollPagerBase::Describe(d);
  d.Fields<&UIScrollPager::PageChanged_, &UIScrollPager::MaxPageChanged_>();
}

void UIScrollPager::OnStart() {
  ScrollPagerBase::OnStart();
  RefreshMaxPage();
}

void UIScrollPager::RefreshMaxPage() {
  const int children = static_cast<int>(Grid_->Cells().size());
  // Rounds up, so a page that is partly filled counts: 9 children at 4 a page make 3, none make 0.
  const int before = std::exchange(max_page_, (children + CellsInPage() - 1) / CellsInPage());
  // Without pages page_ is -1, which Page() reports as 0.
  if (max_page_ == 0) ChangePage(-1, true);
  if (max_page_ != before) MaxPageChanged_();
}

void UIScrollPager::ChangePage(int page_no, bool spring_on) {
  MoveTo(page_no, spring_on);
  // page_ is already the new one when the listeners run; they hear nothing if it stays the same.
  if (std::exchange(page_, page_no) != page_no) PageChanged_();
}

void UIScrollPager::Reset() {
  page_ = 0;
  ScrollView_->Reset();
}

// --- pages on demand ---

COMPONENT(UIScrollSplitPager)

void UIScrollSplitPager::Describe(Description& d) {
  ScrollPagerBase::Describe(d);
  d.Fields<&UIScrollSplitPager::MaxLoadSize_>();
  d.Optionals<&UIScrollSplitPager::LabelPageNo_>();
}

void UIScrollSplitPager::Init(int max_page, RequestObject request) {
  RemovePanel();
  ScrollView_->Reset();
  first_view_pos_ = ScrollView_->object().position().xy();
  max_page_ = max_page;
  page_ = 0;
  if (request) request_ = std::move(request);
  for (int page = 0; request_ && page < std::min(MaxLoadSize_, max_page); ++page) AddPage(page);
  SetPageNo();
}

void UIScrollSplitPager::AddPage(int page) {
  Object& object = request_(page);
  object.SetParent(&Grid_->object());
  const float place = static_cast<float>(page * GetViewCount()) * Grid_->cell().x;
  object.SetPosition({place, 0, object.position().z});
  live_[page] = object;
}

void UIScrollSplitPager::RemovePanel() {
  for (const auto& [page, object] : live_) {
    if (object) object->DestroyNow();
  }
  live_.clear();
}

void UIScrollSplitPager::ChangePage(int page_no, bool spring_on) {
  if (page_no >= max_page_) return MoveTo(page_no - 1, spring_on);
  MoveTo(page_no, spring_on);
  // The move comes before this, so a drag that changes no page still springs back.
  if (page_no < 0 || page_no == page_) return;
  page_ = page_no;
  SetPageNo();
  // The live pages are a window around the one on show, as far as there are any.
  const int first = std::clamp(page_ - MaxLoadSize_ / 2, 0, std::max(max_page_ - MaxLoadSize_, 0));
  // With a size of 3 and 10 pages the window is 0 to 2 on page 0, 4 to 6 on page 5 and 7 to 9 on
  // page 9.
  for (auto page = live_.begin(); page != live_.end();) {
    const bool far = page->first < first || page->first >= first + MaxLoadSize_;
    if (far && page->second) page->second->DestroyNow();
    page = far ? live_.erase(page) : std::next(page);
  }
  for (int page = first; page < std::min(first + MaxLoadSize_, max_page_); ++page) {
    if (!live_.contains(page)) AddPage(page);
  }
}

void UIScrollSplitPager::SetPageNo() {
  if (LabelPageNo_) LabelPageNo_->SetText(fmt::format("{}/{}", std::min(max_page_, page_ + 1), max_page_));
}

}  // namespace game
