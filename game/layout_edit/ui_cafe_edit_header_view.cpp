/*
 * Writes the cost of the pending layout and the player's own balance into the header, and slides a
 * side drawer in and out. The balance is read only during Show, so it has to be called again after
 * each purchase or save.
 */
#include "game/layout_edit/ui_cafe_edit_header_view.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

COMPONENT(UICafeEditHeaderView)

void UICafeEditHeaderView::Show(const state::UICafeEditFurnitureModel::Cost& cost) {
  const state::UserInfo::Status& player = state::GameDataInfo::Inst().user->user_status;
  LabelUseCoin_->SetText(base::WithCommas(cost.coin));
  LabelUseGem_->SetText(base::WithCommas(cost.gem));
  LabelPossessCoin_->SetText(base::WithCommas(player.coin));
  LabelPossessGem_->SetText(base::WithCommas(player.Gem()));
}

// The drawer at the edge, which slides out and in after a tap on its handle.
class UICafeEditSideTabView : public Component {
 public:
  HANDLER(OnOpenCloseTab) {
    auto& slide = PartOf<TweenPosition>(object());
    // Taps during the slide are ignored, so is_open_ changes only together with a new motion.
    if (slide.IsPlaying()) return;
    is_open_ = !is_open_;
    is_open_ ? slide.Play() : slide.PlayBack();
  }

 private:
  bool is_open_ = false;
};
COMPONENT(UICafeEditSideTabView)

}  // namespace game
