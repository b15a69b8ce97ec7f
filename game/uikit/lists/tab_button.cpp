#include "game/uikit/lists/tab_button.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(TabButton)

void TabButton::SetOpen(bool is_open) {
  Open_->SetActive(is_open);
  Closed_->SetActive(!is_open);
}

}  // namespace game
