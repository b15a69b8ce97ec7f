// The player's gems.

#include "base/text.h"
#include "engine/draw/label.h"
#include "game/menu/screens.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace game {

class GemsWindow : public WindowFor<ShowGems> {
 public:
  // Reads the status once, when the window is shown, and does not listen for updates, so gems
  // gained or spent while it is open leave the three labels as they were.
  void Show(ShowGems) override {
    const state::User::Status& player = state::ThePlayer().user->status;
    LabelGemNonFree_->SetText(base::WithCommas(player.purchased_gem) + "コ");
    LabelGemFree_->SetText(base::WithCommas(player.free_gem) + "コ");
    LabelGemSum_->SetText(base::WithCommas(player.Gem()) + "コ");
  }

 private:
  FIELDS(Ref<Label>, LabelGemNonFree_, LabelGemFree_, LabelGemSum_);
};
COMPONENT(GemsWindow)

}  // namespace game
