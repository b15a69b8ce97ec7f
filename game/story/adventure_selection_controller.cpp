/*
 * Offers answers as copies of one template button and returns the number of the tapped one.
 */
#include "game/story/adventure_selection_controller.h"

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_panel_extension.h"

namespace game {

COMPONENT(AdventureSelectionController)

OutcomeOf<int> AdventureSelectionController::Choose(const std::vector<std::string>& answers) {
  UIPanelExtension::SetHighPriority(*Panel_);
  return Called<int>([&](auto choose) {
    for (size_t i = 0; i < answers.size(); ++i) {
      Object& item = Instantiate(*FirstItem_, &Grid_->object());
      // Switched on explicitly, so the template itself may stay inactive.
      item.SetActive(true);
      PartOf<Label>(item).SetText(answers[i]);
      // The number is captured by value, as the tap comes after the loop has ended: the second
      // button reports 1.
      PartOf<Button>(item).click.Add([this, choose, i] {
        object().Destroy();
        choose(static_cast<int>(i));
      });
    }
    Grid_->Reposition();
  });
}

}  // namespace game
