/*
 * Tells the player what a counter still holds and for how long, and reports a single choice.
 * Create wires up the dialog and subscribes to did_eat, whose events either redraw the text or, at
 * a count of 0, choose Nothing. Every way out passes through Choose, which gives the callback away
 * once.
 */
#include "game/cooking/tray_info_controller.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/common/countdown.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {

void TrayInfoController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&TrayInfoController::LabelName_, &TrayInfoController::LabelNum_, &TrayInfoController::LabelTime_,
           &TrayInfoController::ButtonAdd_, &TrayInfoController::ButtonDelete_>();
  d.Handlers<&TrayInfoController::OnAdd, &TrayInfoController::OnRemove,
             &TrayInfoController::OnCloseTrayInfoController>();
}
COMPONENT(TrayInfoController)

void TrayInfoController::Create(std::shared_ptr<CafeTrayService> tray_service, bool is_addable,
                                std::function<void(Choice)> did_choose) {
  auto& dialog = *InstantiateAs<TrayInfoController>("cooking/TrayInfo");
  dialog.Init();
  dialog.SetOverlay();
  dialog.tray_service_ = std::move(tray_service);
  dialog.did_choose_ = std::move(did_choose);
  // The handler uses tray_service_ and did_choose_, so both are set first.
  dialog.hears_ = dialog.tray_service_->did_eat.Hear(Bind(&dialog, &TrayInfoController::OnEventCountDown));
  dialog.SyncText();
  if (is_addable) return;
  // Leaves one button, which is centred on x 0 with y and z unchanged.
  dialog.ButtonAdd_->object().SetActive(false);
  Object& remove = dialog.ButtonDelete_->object();
  remove.SetPosition({0, remove.position().y, remove.position().z});
}

// Whole seconds plus 1: both 9.0 and 9.9 seconds left pass 10 to Countdown.
void TrayInfoController::SyncText() {
  LabelName_->SetText(master::NameOf<wire::Dish>(tray_service_->dish_id));
  LabelNum_->SetText(fmt::format("残り{}", tray_service_->Count()));
  // The last second counts until it is over.
  LabelTime_->SetText("あと" + Countdown(tray_service_->RestTime().ticks / base::Span::kPerSecond + 1));
}

void TrayInfoController::OnEventCountDown() {
  if (!did_choose_) return;  // it closes already
  tray_service_->Count() > 0 ? SyncText() : Choose(Choice::Nothing);
}

// The exchange happens while the lambda is built, not when the window has gone. A second press
// during the closing therefore finds no callback, and the choice isn't reported twice.
void TrayInfoController::Choose(Choice choice) {
  Close([did_choose = std::exchange(did_choose_, nullptr), choice] {
    if (did_choose) did_choose(choice);
  });
}

}  // namespace game
