#pragma once
// The answers from which the player chooses in a story.

#include <string>
#include <vector>

#include "engine/draw/panel.h"
#include "engine/routine/called.h"
#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

class AdventureAnswers : public Component {
 public:
  // Shows a button for each answer, and returns the index of the one that was tapped. Then the list is
  // destroyed: call it only once.
  OutcomeOf<int> Choose(const std::vector<std::string>& answers);

 private:
  FIELDS(Ref<Panel>, Panel_);
  FIELDS(Ref<Object>, FirstItem_);  // the buttons are its copies
  FIELDS(Ref<Grid>, Grid_);
};

}  // namespace game
