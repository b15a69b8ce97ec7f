#pragma once
// From a banner's button to the prizes.

#include "game/gacha/gacha_effect_view.h"
#include "game/gacha/gacha_select_view.h"

namespace game {

// Asks, draws, and shows what came out. One thing at a time: meanwhile the banners' buttons do nothing.
class GachaSelectController : public Component {
 public:
  static void Describe(Description& d);
  void Init();

 private:
  void Begin(Routine play);
  Routine Finish(Routine play);

  Routine ShowDetail(std::vector<GachaInfo> draws);
  Routine Buy(GachaInfo draw);
  Routine TutorialPlay(wire::Id<wire::TutorialGacha> gacha);
  Routine ShowPrizes(std::vector<GachaPrize> prizes);

  Ref<GachaSelectView> View_;
  Ref<GachaEffectView> EffectView_;
  bool is_busy_ = false;
};

}  // namespace game
