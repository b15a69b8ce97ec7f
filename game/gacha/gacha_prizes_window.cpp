/*
 * Lists the prizes of a draw as icons in a grid, which is laid out once after the last icon is
 * made.
 */
#include "engine/ui/grid.h"
#include "game/gacha/prize_icon.h"
#include "game/gacha/screens.h"

namespace game {

class GachaPrizesWindow : public WindowFor<ShowGachaPrizes> {
 public:
  void Show(ShowGachaPrizes what) override {
    for (const state::GachaPrize& prize : what.prizes) PrizeIcon::Create(prize, Grid_->object());
    Grid_->Reposition();
  }

 private:
  FIELDS(Ref<Grid>, Grid_);
};
COMPONENT(GachaPrizesWindow)

}  // namespace game
