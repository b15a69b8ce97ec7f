/*
 * Shows what the new layout costs beside what the player owns, and moves the drawer at the edge.
 * EditCosts copies the numbers into labels and doesn't follow later changes, so Show has to be
 * called again after each.
 */
#include "game/layout_edit/edit_header.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace game {

COMPONENT(EditCosts)

void EditCosts::Show(const state::LayoutDraft::Cost& cost) {
  const state::User::Status& player = state::ThePlayer().user->status;
  LabelUseCoin_->SetText(base::WithCommas(cost.coin));
  LabelUseGem_->SetText(base::WithCommas(cost.gem));
  LabelPossessCoin_->SetText(base::WithCommas(player.coin));
  LabelPossessGem_->SetText(base::WithCommas(player.Gem()));
}

// The drawer at the edge, which slides out and in after a tap on its handle.
class EditDrawer : public Component {
 public:
  HANDLER(OnOpenCloseTab) {
    auto& slide = PartOf<TweenPosition>(object());
    // Taps during the slide are ignored, so is_open_ and the direction of the tween stay in step.
    if (slide.IsPlaying()) return;
    is_open_ = !is_open_;
    is_open_ ? slide.Play() : slide.PlayBack();
  }

 private:
  bool is_open_ = false;
};
COMPONENT(EditDrawer)

}  // namespace game
