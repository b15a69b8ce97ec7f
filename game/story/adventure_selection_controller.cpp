#include "game/story/adventure_selection_controller.h"

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_panel_extension.h"

namespace game {

COMPONENT(AdventureSelectionView)
COMPONENT(AdventureSelectionController)

void AdventureSelectionView::Describe(Description& d) {
  d.Fields<&AdventureSelectionView::Panel_, &AdventureSelectionView::FirstItem_,
           &AdventureSelectionView::Grid_>();
}

void AdventureSelectionView::CreateItems(const std::vector<std::string>& labels,
                                         const std::function<void(int)>& select) {
  UIPanelExtension::SetHighPriority(*Panel_);
  for (size_t i = 0; i < labels.size(); ++i) {
    Object& item = Instantiate(*FirstItem_, &Grid_->object());
    item.SetActive(true);
    PartOf<Label>(item).SetText(labels[i]);
    PartOf<Button>(item).click.Add([select, i] { select(static_cast<int>(i)); });
  }
  Grid_->Reposition();
}

void AdventureSelectionController::Describe(Description& d) {
  d.Fields<&AdventureSelectionController::View_>();
}

AdventureSelectionController& AdventureSelectionController::Create(const std::vector<std::string>& labels,
                                                                   std::function<void(int)> did_select) {
  auto& list = *InstantiateAs<AdventureSelectionController>("story/AdventureSelection");
  list.did_select_ = std::move(did_select);
  list.View_->CreateItems(labels, Bind(&list, &AdventureSelectionController::Select));
  return list;
}

void AdventureSelectionController::Select(int index) {
  auto tell = std::exchange(did_select_, nullptr);
  if (!tell) return;
  object().Destroy();
  tell(index);
}

}  // namespace game
