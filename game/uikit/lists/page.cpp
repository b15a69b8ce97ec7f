#include "game/uikit/lists/page.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

COMPONENT(Page)

void Page::Describe(Description& d) {
  d.Fields<&Page::Grid_, &Page::Panel_, &Page::labelPage_>();
}

int Page::SetMaxPage(int listCount, int objectNumInPage) {
  if (listCount >= 1) max_page_ = 1 + (listCount - 1) / objectNumInPage;
  return max_page_;
}

void Page::UpdatePage(const Object* frontObject) {
  if (!frontObject) return;
  const float width = Grid_->cell().x;
  const int moved = static_cast<int>(Panel_->object().position().x + frontObject->position().x);
  const int page = 1 - (moved - static_cast<int>(width / 2)) / static_cast<int>(width);
  labelPage_->SetText(fmt::format("{}/{}", std::max(std::min(page, max_page_), 1), max_page_));
}

}  // namespace game
