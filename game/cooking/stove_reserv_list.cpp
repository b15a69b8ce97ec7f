#include "game/cooking/stove_reserv_list.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cooking/cook_detail.h"
#include "game/cooking/ui_dialog_cuisine_auto_comp.h"
#include "game/cooking/ui_stove_reserv_list_item.h"
#include "state/cafe/cafe_define.h"
#include "state/cooking/stove_data.h"

namespace game {

using CafeDefine::DialogView;

void StoveReservList::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&StoveReservList::firstItem_, &StoveReservList::ObjGrid_, &StoveReservList::ObjNextArrow_>();
  d.Handlers<&StoveReservList::OnClose>();
}
COMPONENT(StoveReservList)

void StoveReservList::Init(const PageParam& param, std::function<void()> didInitEnd) {
  DialogViewControllerBase::Init(param, std::move(didInitEnd));
  stove_ = *Argument<std::shared_ptr<StoveData>>(param, 0);
  if (const auto* dish = Argument<std::shared_ptr<CuisineData>>(param, 1)) cuisine_ = *dish;

  const auto& cookings = stove_->CookList();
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
  InitEnd();
}

void StoveReservList::OnCreateCuisine(int place) {
  if (place >= stove_->CookListCount()) {
    if (cuisine_) return manager_->Show<CookDetail>({cuisine_, stove_});
    return manager_->ChangeView(DialogView::RecipeList, {stove_});
  }
  if (place > 0 || stove_->NowCooking()->IsCookEnd()) return;
  manager_->Close([stove = stove_] { UIDialog_CuisineAutoComp::Open(stove); });
}

void StoveReservList::OnClose() {
  manager_->Close(nullptr);
}

}  // namespace game
