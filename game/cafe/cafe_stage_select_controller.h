#pragma once
// Where the foods grow that a dish takes.

#include "engine/ui/grid.h"
#include "game/cooking/screens.h"

namespace game {

// A tap on a place begins the puzzle there.
class CafeStageSelectController : public PageFor<ShowFoodPlaces> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowFoodPlaces what) override;

 private:
  Ref<Grid> GridStageList_, GridNeedFood_;
};

}  // namespace game
