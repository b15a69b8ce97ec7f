#pragma once
// The answers between which a story lets the player choose.

#include <string>
#include <vector>

#include "engine/draw/panel.h"
#include "engine/routine/called.h"
#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

class AdventureSelectionController : public Component {
 public:
  // Shows a button for each answer, until one is tapped: its number, from 0. Then the list goes. Once only.
  OutcomeOf<int> Choose(const std::vector<std::string>& answers);

 private:
  FIELDS(Ref<Panel>, Panel_);
  FIELDS(Ref<Object>, FirstItem_);  // the buttons are its copies
  FIELDS(Ref<Grid>, Grid_);
};

}  // namespace game
