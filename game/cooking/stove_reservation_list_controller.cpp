/*
 * Shows the cookings of one stove as a row of places and decides what a tap on each does. Show
 * stores the stove and the optional dish, fills the places in list order and binds each to its
 * index. OnCreateDish later checks that index against the list as it is then, so a place may have
 * become free since it was drawn.
 */
#include "game/cooking/stove_reservation_list_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cooking/ui_dialog_dish_auto_complete.h"
#include "game/cooking/ui_stove_reservation_list_item.h"
#include "state/cooking/stove_data.h"

namespace game {

void StoveReservationListController::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&StoveReservationListController::FirstItem_, &StoveReservationListController::ObjectGrid_,
           &StoveReservationListController::ObjectNextArrow_>();
}
COMPONENT(StoveReservationListController)

Routine StoveReservationListController::Show(ShowStove what) {
  stove_ = what.stove;
  dish_ = what.dish;

  const auto& cookings = stove_->CookList();
  // One arrow stands before each place but the first, so the arrows also limit the places: 5
  // reservations with 3 arrows give 4 places, and i - 1 stays at 2 or less.
  const size_t places =
      std::min(static_cast<size_t>(stove_->max_cook_reservations), ObjectNextArrow_.size()) + 1;
  for (size_t i = 0; i < places; ++i) {
    auto* item = FirstItem_.get();
    if (i > 0) {
      item = InstantiateAs<UIStoveReservationListItem>("cooking/StoveReservationListItem",
                                                       &ObjectGrid_->object());
      ObjectNextArrow_[i - 1]->SetActive(true);
    }
    const int place = static_cast<int>(i);
    item->Init(place, i < cookings.size() ? cookings[i] : nullptr,
               Bind(this, &StoveReservationListController::OnCreateDish, place));
  }
  ObjectGrid_->Reposition();
  co_return;
}

void StoveReservationListController::OnCreateDish(int place) {
  if (place >= stove_->CookListCount()) {
    // A dish chosen beforehand skips the list of recipes.
    if (dish_) return manager_->Show(ShowDish{dish_, stove_});
    return manager_->Show(ShowRecipes{stove_});
  }
  // Place 0 is below the count here, so a current cooking is expected; only an unfinished one goes
  // on.
  if (place > 0 || stove_->CurrentCooking()->IsDone()) return;
  // The stove is captured by value for use after the page has closed.
  manager_->Close([stove = stove_] { UIDialogDishAutoComplete::Open(stove); });
}

}  // namespace game
