/*
 * Fills, places and shows the name plate, and remembers in is_own_ whether it is the player's.
 * ShowOwn acts only on such a plate; Hide clears the mark, so that a later ShowOwn can't bring a
 * hidden plate back.
 */
#include "game/story/adventure_name_plate.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(AdventureNamePlate)

void AdventureNamePlate::Show(std::string_view name, state::Symbol::Pos3 pos, bool is_player) {
  using enum state::Symbol::Pos3;
  LabelName_->SetText(name);
  SpriteBackground_->SetPicture(is_player ? "NameMyself_BG" : "Name_BG");
  // The fixed height of -400 also undoes the lift of SetThinkHeight.
  if (pos == Left || pos == Center || pos == Right) {
    object().SetPosition({pos == Left ? -150.f : pos == Right ? 150.f : 0.f, -400});
  }
  is_own_ = is_player;
  object().SetActive(true);
}

void AdventureNamePlate::Hide() {
  is_own_ = false;
  object().SetActive(false);
}

void AdventureNamePlate::ShowOwn(bool is_shown) {
  if (is_own_) object().SetActive(is_shown);
}

void AdventureNamePlate::SetThinkHeight() {
  // Relative to the current place, so two calls in a row lift it by 300.
  object().SetPosition(object().position() + Vec3{0, 150, 0});
}

}  // namespace game
