#include "game/uikit/lists/page.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

COMPONENT(Page)

void Page::Describe(Description& d) {
  d.Fields<&Page::Grid_, &Page::Panel_, &Page::LabelPage_>();
}

int Page::SetMaxPage(int list_count, int object_num_in_page) {
  if (list_count >= 1) max_page_ = 1 + (list_count - 1) / object_num_in_page;
  return max_page_;
}

void Page::UpdatePage(const Object* front_object) {
  if (!front_object) return;
  const float width = Grid_->cell().x;
  const int moved = static_cast<int>(Panel_->object().position().x + front_object->position().x);
  const int page = 1 - (moved - static_cast<int>(width / 2)) / static_cast<int>(width);
  LabelPage_->SetText(fmt::format("{}/{}", std::max(std::min(page, max_page_), 1), max_page_));
}

}  // namespace game
