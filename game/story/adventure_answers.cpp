/*
 * Offers answers as buttons and gives the waiting caller the index of the tapped one. Choose
 * copies one button for each answer, and the tap both removes the list and completes the outcome.
 */
#include "game/story/adventure_answers.h"

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "game/uikit/windows/panel_priority.h"

namespace game {

COMPONENT(AdventureAnswers)

OutcomeOf<int> AdventureAnswers::Choose(const std::vector<std::string>& answers) {
  PanelPriority::SetHighPriority(*Panel_);
  return Called<int>([&](auto choose) {
    for (size_t i = 0; i < answers.size(); ++i) {
      Object& item = Instantiate(*FirstItem_, &Grid_->object());
      item.SetActive(true);
      PartOf<Label>(item).SetText(answers[i]);
      PartOf<Button>(item).click.Add([this, choose, i] {
        // Before the answer goes out, so that the list is already on its way out when the caller
        // continues.
        object().Destroy();
        choose(static_cast<int>(i));
      });
    }
    Grid_->Reposition();
  });
}

}  // namespace game
