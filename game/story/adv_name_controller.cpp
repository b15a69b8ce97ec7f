/*
 * Shows the name of the speaker on a plate, with another background if the player speaks.
 */
#include "game/story/adv_name_controller.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(AdvNameController)

void AdvNameController::Describe(Description& d) {
  d.Fields<&AdvNameController::LabelName_, &AdvNameController::SpriteBg_>();
}

void AdvNameController::Show(std::string_view name, Symbol::Pos3 pos, bool isPlayer) {
  using enum Symbol::Pos3;
  LabelName_->SetText(name);
  SpriteBg_->SetPicture(isPlayer ? "NameMyself_BG" : "Name_BG");
  // Other positions, such as DownCenter, leave the plate where it was.
  if (pos == Left || pos == Center || pos == Right) {
    object().SetPosition({pos == Left ? -150.f : pos == Right ? 150.f : 0.f, -400});
  }
  object().SetActive(true);
}

// Relative to the present place: after Show at Left, y goes from -400 to -250, and a second call
// would add 150 more.
void AdvNameController::SetThinkHeight() {
  object().SetPosition(object().position() + Vec3{0, 150, 0});
}

}  // namespace game
