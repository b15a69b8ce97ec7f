/*
 * Lays out one stove as a row of places and acts on a tap on them. Show keeps the stove and the
 * optional dish, then gives each place its cooking or null, and its index for the tap.
 * OnCreateCuisine compares that index with the current cook list: a free place leads to cooking,
 * the first one to finishing early.
 */
#include "game/cooking/stove_reserv_list.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cooking/ui_dialog_cuisine_auto_comp.h"
#include "game/cooking/ui_stove_reserv_list_item.h"
#include "state/cooking/stove_data.h"

namespace game {

void StoveReservList::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&StoveReservList::firstItem_, &StoveReservList::ObjGrid_, &StoveReservList::ObjNextArrow_>();
}
COMPONENT(StoveReservList)

Routine StoveReservList::Show(ShowStove what) {
  stove_ = what.stove;
  cuisine_ = what.dish;

  const auto& cookings = stove_->CookList();
  // The smaller number keeps the arrow index in range; the 1 is firstItem_. With 2 reservations
  // and 3 arrows there are 3 places, and arrows 0 and 1 light up.
  const size_t places = std::min(static_cast<size_t>(stove_->MaxCookReservs), ObjNextArrow_.size()) + 1;
  for (size_t i = 0; i < places; ++i) {
    auto* item = firstItem_.get();
    if (i > 0) {
      item =
          InstantiateAs<UIStoveReservListItem>("Prefabs/MainMenu/StoveReservListItem", &ObjGrid_->object());
      ObjNextArrow_[i - 1]->SetActive(true);
    }
    const int place = static_cast<int>(i);
    item->Init(place, i < cookings.size() ? cookings[i] : nullptr,
               Bind(this, &StoveReservList::OnCreateCuisine, place));
  }
  ObjGrid_->Reposition();
  co_return;
}

void StoveReservList::OnCreateCuisine(int place) {
  if (place >= stove_->CookListCount()) {
    if (cuisine_) return manager_->Show(ShowDish{cuisine_, stove_});
    return manager_->Show(ShowRecipes{stove_});
  }
  // Waiting dishes and a finished one ignore the tap.
  if (place > 0 || stove_->NowCooking()->IsCookEnd()) return;
  // The lambda copies the stove pointer, so it doesn't depend on this page once that has closed.
  manager_->Close([stove = stove_] { UIDialog_CuisineAutoComp::Open(stove); });
}

}  // namespace game
