#include "game/uikit/lists/ui_scroll_pager.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

// --- both ---

void ScrollPagerBase::Describe(Description& d) {
  d.Fields<&ScrollPagerBase::grid_, &ScrollPagerBase::scrollView_, &ScrollPagerBase::springStrength_,
           &ScrollPagerBase::nextPageThreshold_>();
}

void ScrollPagerBase::OnStart() {
  scrollView_->start.Set(Guard(this, [this] { drag_start_ = scrollView_->object().position().xy(); }));
  scrollView_->end.Set(Bind(this, &ScrollPagerBase::OnDragEnd));
  first_view_pos_ = scrollView_->object().position().xy();
}

void ScrollPagerBase::OnDragEnd() {
  const Vec2 way = scrollView_->object().position().xy() - drag_start_;
  const float forward = IsSideways() ? -way.x : way.y;
  int page = page_;
  if (forward > nextPageThreshold_ && page + 1 != max_page_) ++page;
  if (-forward > nextPageThreshold_ && page > 0) --page;
  ChangePage(std::max(page, 0), true);
}

int ScrollPagerBase::GetViewCount() const {
  const Rect window = scrollView_->Window();
  const Vec2 cell = grid_->cell();
  return std::max(static_cast<int>(IsSideways() ? window.width / cell.x : window.height / cell.y), 1);
}

Vec2 ScrollPagerBase::GetPagePos(int pageNo) const {
  const float cells = static_cast<float>(pageNo * GetViewCount());
  return first_view_pos_ +
         (IsSideways() ? Vec2(-cells * grid_->cell().x, 0) : Vec2(0, cells * grid_->cell().y));
}

void ScrollPagerBase::MoveTo(int pageNo, bool springOn) {
  if (springOn) {
    scrollView_->SpringTo(GetPagePos(pageNo), springStrength_);
  } else {
    scrollView_->MoveTo(GetPagePos(pageNo));
  }
}

// --- all children there ---

COMPONENT(UIScrollPager)

void UIScrollPager::Describe(Description& d) {
  ScrollPagerBase::Describe(d);
  d.Fields<&UIScrollPager::PageChanged, &UIScrollPager::MaxPageChanged>();
}

void UIScrollPager::OnStart() {
  ScrollPagerBase::OnStart();
  RefreshMaxPage();
}

void UIScrollPager::RefreshMaxPage() {
  const int children = static_cast<int>(grid_->Cells().size());
  const int before = std::exchange(max_page_, (children + CellsInPage() - 1) / CellsInPage());
  if (max_page_ == 0) ChangePage(-1, true);
  if (max_page_ != before) MaxPageChanged();
}

void UIScrollPager::ChangePage(int pageNo, bool springOn) {
  MoveTo(pageNo, springOn);
  if (std::exchange(page_, pageNo) != pageNo) PageChanged();
}

void UIScrollPager::Reset() {
  page_ = 0;
  scrollView_->Reset();
}

// --- pages on demand ---

COMPONENT(UIScrollSplitPager)

void UIScrollSplitPager::Describe(Description& d) {
  ScrollPagerBase::Describe(d);
  d.Fields<&UIScrollSplitPager::maxLoadSize_>();
  d.Optionals<&UIScrollSplitPager::LblPageNo_>();
}

void UIScrollSplitPager::Init(int maxPage, RequestObject request) {
  RemovePanel();
  scrollView_->Reset();
  first_view_pos_ = scrollView_->object().position().xy();
  max_page_ = maxPage;
  page_ = 0;
  if (request) request_ = std::move(request);
  for (int page = 0; request_ && page < std::min(maxLoadSize_, maxPage); ++page) AddPage(page);
  SetPageNo();
}

void UIScrollSplitPager::AddPage(int page) {
  Object& object = request_(page);
  object.SetParent(&grid_->object());
  const float place = static_cast<float>(page * GetViewCount()) * grid_->cell().x;
  object.SetPosition({place, 0, object.position().z});
  live_[page] = object;
}

void UIScrollSplitPager::RemovePanel() {
  for (const auto& [page, object] : live_) {
    if (object) object->DestroyNow();
  }
  live_.clear();
}

void UIScrollSplitPager::ChangePage(int pageNo, bool springOn) {
  if (pageNo >= max_page_) return MoveTo(pageNo - 1, springOn);
  MoveTo(pageNo, springOn);
  if (pageNo < 0 || pageNo == page_) return;
  page_ = pageNo;
  SetPageNo();
  // The live pages are a window around the one on show, as far as there are any.
  const int first = std::clamp(page_ - maxLoadSize_ / 2, 0, std::max(max_page_ - maxLoadSize_, 0));
  for (auto page = live_.begin(); page != live_.end();) {
    const bool far = page->first < first || page->first >= first + maxLoadSize_;
    if (far && page->second) page->second->DestroyNow();
    page = far ? live_.erase(page) : std::next(page);
  }
  for (int page = first; page < std::min(first + maxLoadSize_, max_page_); ++page) {
    if (!live_.contains(page)) AddPage(page);
  }
}

void UIScrollSplitPager::SetPageNo() {
  if (LblPageNo_) LblPageNo_->SetText(fmt::format("{}/{}", std::min(max_page_, page_ + 1), max_page_));
}

}  // namespace game
