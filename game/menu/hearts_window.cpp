// The question whether to refill the hearts for gems.

#include <string>

#include "engine/draw/label.h"
#include "game/menu/screens.h"
#include "game/purchase/screens.h"

namespace game {

class HeartsWindow : public WindowFor<AskForHearts> {
 public:
  void Show(AskForHearts what) override {
    LabelPlayerGem_->SetText(std::to_string(what.gems));
    LabelDemandGem_->SetText(std::to_string(what.price));
  }

  HANDLER(OnYes) { Answer(true); }
  HANDLER(OnNo) { Answer(false); }
  // Opens the gem shop. The question then has no answer.
  HANDLER(OnGemAdd) {
    Start([this]() -> Routine {
      co_await Close();
      Open(ShowGemShop{.gems_rain = true});
    });
  }

 private:
  FIELDS(Ref<Label>, LabelPlayerGem_, LabelDemandGem_);
};
COMPONENT(HeartsWindow)

}  // namespace game
