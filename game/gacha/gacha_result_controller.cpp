/*
 * Puts an icon for each drawn prize into a grid, lays the grid out once they are all there, and
 * closes on the back button.
 */
#include "engine/ui/grid.h"
#include "game/gacha/gacha_item_icon_view.h"
#include "game/gacha/screens.h"

namespace game {

class GachaResultController : public WindowFor<ShowGachaPrizes> {
 public:
  void Show(ShowGachaPrizes what) override {
    for (const state::GachaPrize& prize : what.prizes) GachaItemIconView::Create(prize, Grid_->object());
    Grid_->Reposition();
  }
  HANDLER(OnClickBack) { Close(); }

 private:
  FIELDS(Ref<Grid>, Grid_);
};
COMPONENT(GachaResultController)

}  // namespace game
