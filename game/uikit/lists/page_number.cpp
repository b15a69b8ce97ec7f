#include "game/uikit/lists/page_number.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"

namespace game {

COMPONENT(PageNumber)

void PageNumber::Describe(Description& d) {
  d.Fields<&PageNumber::GoesRound_>();
  d.Optionals<&PageNumber::Label_, &PageNumber::Back_, &PageNumber::Next_>();
}

void PageNumber::Show(int page, int count) {
  if (Label_) Label_->SetText(fmt::format("{}/{}", std::min(page + 1, count), count));
  if (Back_) Back_->SetMore(GoesRound_ ? count > 1 : page > 0);
  if (Next_) Next_->SetMore(GoesRound_ ? count > 1 : page + 1 < count);
}

}  // namespace game
