#include "game/uikit/lists/pager.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/object/description.h"
#include "game/uikit/lists/page_number.h"

namespace game {

constexpr float kShortDrag = 60;  // units
constexpr int kMostLive = 3;

COMPONENT(Pager)

void Pager::Describe(Description& d) {
  d.Fields<&Pager::Grid_>();
  d.Optionals<&Pager::Number_>();
  d.Handlers<&Pager::OnBack, &Pager::OnNext>();
}

void Pager::OnLayout() {
  scroll_ = Get<Scroll>();
  first_ = object().position().xy();
  scroll_->start.Add(Guard(this, [this] { drag_began_ = object().position().xy(); }));
  scroll_->end.Add(Bind(this, &Pager::Settle));
}

int Pager::CellsOnPage() const {
  const int columns = std::max(static_cast<int>(scroll_->Window().width / Grid_->cell().x), 1);
  return columns * (Grid_->flow() != Grid::Flow::Rows ? std::max(Grid_->across(), 1) : 1);
}

void Pager::Refresh() {
  count_ = (static_cast<int>(Grid_->Cells().size()) + CellsOnPage() - 1) / CellsOnPage();
  JumpTo(page_);
}

void Pager::Show(int pages, MakePage make) {
  for (const auto& [page, object] : live_) {
    if (object) object->DestroyNow();
  }
  live_.clear();
  count_ = pages;
  make_ = std::move(make);
  JumpTo(0);
}

void Pager::Settle() {
  const float way = object().position().x - drag_began_.x;
  TurnTo(way < -kShortDrag ? page_ + 1 : way > kShortDrag ? page_ - 1 : page_);
}

void Pager::TurnTo(int page) {
  SetPage(page);
  scroll_->SpringTo(PlaceOf(page_));
}

void Pager::JumpTo(int page) {
  SetPage(page);
  scroll_->MoveTo(PlaceOf(page_));
}

void Pager::SetPage(int page) {
  const int before = std::exchange(page_, std::clamp(page, 0, std::max(count_ - 1, 0)));
  if (make_) KeepNear();
  if (Number_) Number_->Show(page_, count_);
  if (page_ != before && did_turn) did_turn(page_);
}

Vec2 Pager::PlaceOf(int page) const {
  const float columns = std::max(std::floor(scroll_->Window().width / Grid_->cell().x), 1.f);
  return first_ - Vec2{static_cast<float>(page) * columns * Grid_->cell().x, 0};
}

void Pager::KeepNear() {
  const int first = std::clamp(page_ - kMostLive / 2, 0, std::max(count_ - kMostLive, 0));
  const int end = std::min(first + kMostLive, count_);
  for (auto page = live_.begin(); page != live_.end();) {
    const bool is_far = page->first < first || page->first >= end;
    if (is_far && page->second) page->second->DestroyNow();
    page = is_far ? live_.erase(page) : std::next(page);
  }
  for (int page = first; page < end; ++page) {
    if (live_.contains(page)) continue;
    Object& made = make_(page);
    made.SetParent(&Grid_->object());
    made.SetPosition({first_.x - PlaceOf(page).x, 0, made.position().z});
    live_[page] = made;
  }
}

}  // namespace game
