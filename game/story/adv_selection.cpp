/*
 * Lists answers as buttons and reports which one was tapped. Create makes the list from its asset,
 * keeps the callback and lets the view copy one button for each label. A tap goes through Select,
 * which removes the list before it passes the index on.
 */
#include "game/story/adv_selection.h"

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_panel_extension.h"

namespace game {

COMPONENT(AdvSelectionView)
COMPONENT(AdvSelectionController)

void AdvSelectionView::Describe(Description& d) {
  d.Fields<&AdvSelectionView::Panel_, &AdvSelectionView::FirstItem_, &AdvSelectionView::Grid_>();
}

void AdvSelectionView::CreateItems(const std::vector<std::string>& labels,
                                   const std::function<void(int)>& select) {
  UIPanelExtension::SetHighPriority(*Panel_);
  for (size_t i = 0; i < labels.size(); ++i) {
    Object& item = Instantiate(*FirstItem_, &Grid_->object());
    item.SetActive(true);
    PartOf<Label>(item).SetText(labels[i]);
    // Copies the index and the callback, since both are used long after this loop has ended.
    PartOf<Button>(item).click.Add([select, i] { select(static_cast<int>(i)); });
  }
  Grid_->Reposition();
}

void AdvSelectionController::Describe(Description& d) {
  d.Fields<&AdvSelectionController::View_>();
}

AdvSelectionController& AdvSelectionController::Create(const std::vector<std::string>& labels,
                                                       std::function<void(int)> didSelect) {
  auto& list = *InstantiateAs<AdvSelectionController>("BRM/UI/Adventure/Selection");
  list.didSelect_ = std::move(didSelect);
  list.View_->CreateItems(labels, Bind(&list, &AdvSelectionController::Select));
  return list;
}

void AdvSelectionController::Select(int index) {
  // Taking the callback out makes a second tap do nothing, and keeps it usable in a local variable
  // while the list is being destroyed.
  auto tell = std::exchange(didSelect_, nullptr);
  if (!tell) return;
  object().Destroy();
  tell(index);
}

}  // namespace game
