#include "game/cooking/ui_dialog_stock_tray.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "game/cafe/cafe_input_manager.h"
#include "game/data/master_lookups.h"
#include "game/story/tutorial_manager.h"
#include "wire/structures/master_dishes.h"

namespace game {

void UIDialog_StockTray::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Field("SpCuisine", &UIDialog_StockTray::SpCuisine_);
  d.Field("LblCuisineName", &UIDialog_StockTray::LblCuisineName_);
  d.Handler("OnClickTray", &UIDialog_StockTray::OnClickTray);
  d.Handler("OnClickStock", &UIDialog_StockTray::OnClickStock);
  d.Handler("OnClickRevocation", &UIDialog_StockTray::OnClickRevocation);
  d.Handler("OnClose", &UIDialog_StockTray::OnClose);
}
COMPONENT(UIDialog_StockTray)

void UIDialog_StockTray::Open(uint64_t dishId, int count, std::function<void(Choice)> didChoose) {
  auto& dialog = *InstantiateAs<UIDialog_StockTray>("Common/Dialog_StockTrayService");
  dialog.Init("完成した料理をどうしますか？");
  dialog.SetOverlay();
  dialog.SpCuisine_->SetSpriteCuisine(dishId, true);
  dialog.LblCuisineName_->SetText(fmt::format("{} x {}", master::NameOf<wire::Dish>(dishId), count));
  dialog.did_choose_ = std::move(didChoose);
  CafeInputManager::TryLockCamera();
  TutorialManager::Util::SetStopper(false);
}

void UIDialog_StockTray::Choose(Choice choice) {
  Close([did_choose = did_choose_, choice] { did_choose(choice); });
}

void UIDialog_StockTray::OnDestroy() {
  CafeInputManager::TryUnlockCamera();
}

}  // namespace game
