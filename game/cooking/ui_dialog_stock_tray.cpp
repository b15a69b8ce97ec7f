#include "game/cooking/ui_dialog_stock_tray.h"

#include <fmt/format.h>

#include "state/story/tutorial_manager.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {

void UIDialog_StockTray::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIDialog_StockTray::SpCuisine_, &UIDialog_StockTray::LblCuisineName_>();
  d.Handlers<&UIDialog_StockTray::OnClickTray, &UIDialog_StockTray::OnClickStock,
             &UIDialog_StockTray::OnClickRevocation, &UIDialog_StockTray::OnClose>();
}
COMPONENT(UIDialog_StockTray)

void UIDialog_StockTray::Show(uint64_t dishId, int count) {
  View_->Init("完成した料理をどうしますか？");
  SpCuisine_->SetSpriteCuisine(dishId, true);
  LblCuisineName_->SetText(fmt::format("{} x {}", master::NameOf<wire::Dish>(dishId), count));
  TutorialManager::Util::SetStopper(false);
}

}  // namespace game
