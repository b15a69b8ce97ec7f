#include "game/gacha/gacha_result_controller.h"

#include "game/gacha/gacha_item_icon_view.h"

namespace game {

void GachaResultController::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&GachaResultController::Grid_>();
  d.Handlers<&GachaResultController::OnClickBack>();
}
COMPONENT(GachaResultController)

void GachaResultController::Show(std::vector<GachaPrize> prizes) {
  for (const GachaPrize& prize : prizes) GachaItemIconView::Create(prize, Grid_->object());
  Grid_->Reposition();
}

}  // namespace game
