// The player's gems.

#include "base/text.h"
#include "engine/draw/label.h"
#include "game/menu/screens.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

// Fills three labels as the window opens: the bought gems, the free ones, and the total that Gem()
// gives. The numbers are read once, so they don't follow a change while the window is open.
class GemInfoController : public WindowFor<ShowGems> {
 public:
  void Show(ShowGems) override {
    const state::UserInfo::Status& player = state::GameDataInfo::Inst().user->user_status;
    LabelGemNonFree_->SetText(base::WithCommas(player.purchased_gem) + "コ");
    LabelGemFree_->SetText(base::WithCommas(player.free_gem) + "コ");
    LabelGemSum_->SetText(base::WithCommas(player.Gem()) + "コ");
  }

  HANDLER(OnClickClose) { Close(); }

 private:
  FIELDS(Ref<Label>, LabelGemNonFree_, LabelGemFree_, LabelGemSum_);
};
COMPONENT(GemInfoController)

}  // namespace game
