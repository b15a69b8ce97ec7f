/*
 * Shows the name, remaining count and time of the dish on a counter, and passes one choice to a
 * callback. Create fills the dialog and listens to DidEat; each event refreshes the text, or
 * closes the dialog when nothing is left. The buttons and the emptied counter all end in Choose.
 */
#include "game/cooking/tray_info_contoroller.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/common/countdown.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {

void TrayInfoContoroller::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&TrayInfoContoroller::LabelName_, &TrayInfoContoroller::LabelNum_,
           &TrayInfoContoroller::LabelTime_, &TrayInfoContoroller::ButtonAdd_,
           &TrayInfoContoroller::ButtonDelete_>();
  d.Handlers<&TrayInfoContoroller::OnAdd, &TrayInfoContoroller::OnRemove,
             &TrayInfoContoroller::OnCloseTrayInfoContoroller>();
}
COMPONENT(TrayInfoContoroller)

void TrayInfoContoroller::Create(std::shared_ptr<CafeTrayService> trayService, bool isAddable,
                                 std::function<void(Choice)> didChoose) {
  auto& dialog = *InstantiateAs<TrayInfoContoroller>("Cafe/UI/UI_TrayInfo");
  dialog.Init();
  dialog.SetOverlay();
  dialog.TrayService_ = std::move(trayService);
  dialog.did_choose_ = std::move(didChoose);
  // Comes after the two assignments above, as the handler reads both members.
  dialog.hears_ = dialog.TrayService_->DidEat.Hear(Bind(&dialog, &TrayInfoContoroller::OnEventCountDown));
  dialog.SyncText();
  if (isAddable) return;
  // With the add button gone, the other one moves to x 0 and keeps its height and depth.
  dialog.ButtonAdd_->object().SetActive(false);
  Object& remove = dialog.ButtonDelete_->object();
  remove.SetPosition({0, remove.position().y, remove.position().z});
}

// Division drops the part of a second before 1 is added: 4.3 seconds left are shown as 5.
void TrayInfoContoroller::SyncText() {
  LabelName_->SetText(master::NameOf<wire::Dish>(TrayService_->CuisineId));
  LabelNum_->SetText(fmt::format("残り{}", TrayService_->Count()));
  // The last second counts until it is over.
  LabelTime_->SetText("あと" + Countdown(TrayService_->RestTime().ticks / base::Span::kPerSecond + 1));
}

void TrayInfoContoroller::OnEventCountDown() {
  if (!did_choose_) return;  // it closes already
  TrayService_->Count() > 0 ? SyncText() : Choose(Choice::Nothing);
}

// did_choose_ is emptied before the closing starts, so later presses carry an empty function and
// later events are ignored.
void TrayInfoContoroller::Choose(Choice choice) {
  Close([did_choose = std::exchange(did_choose_, nullptr), choice] {
    if (did_choose) did_choose(choice);
  });
}

}  // namespace game
