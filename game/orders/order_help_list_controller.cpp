// The page with the players who have helped with an order.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/friends/screens.h"
#include "game/orders/screens.h"

namespace game {

// One player. A tap opens the profile.
class OrderHelpListItem : public Component {
 public:
  // Fills the item from one record and keeps the record for the tap. player_data is used without a
  // test for null, so each record must have it.
  void Init(const state::HelpHistoryData& helper) {
    data_ = helper;
    // Off before the name is set, so that a name with brackets appears letter for letter.
    LabelName_->SetMarkup(false);
    LabelName_->SetText(data_.player_data->player_name);
    IconFriend_->SetActive(data_.is_friend);
    IconMvp_->SetActive(data_.is_mvp);
    SpriteOrderCharacterIcon_->CreateFaceTexture(CharacterLook::Avatar(data_.player_data->avatar_data));
  }

  HANDLER(OnClickPlayerInfo) { Open(ShowPlayer{data_.player_data}); }

 private:
  FIELDS(Ref<UIPartAnimationTexture>, SpriteOrderCharacterIcon_);
  FIELDS(Ref<Label>, LabelName_);
  FIELDS(Ref<Object>, IconFriend_, IconMvp_);
  state::HelpHistoryData data_;
};
COMPONENT(OrderHelpListItem)

class OrderHelpListController : public PageFor<ShowOrderHelpers> {
 public:
  // Works on a list that is already complete: an empty one shows only the notice, otherwise each
  // helper gets an item in the given order.
  Routine Show(ShowOrderHelpers what) override {
    Empty_->SetActive(what.helpers.empty());
    for (const state::HelpHistoryData& helper : what.helpers)
      InstantiateAs<OrderHelpListItem>("orders/OrderHelpListItem", &GridHelp_->object())->Init(helper);
    // Called once, when all items are in the grid, and not after each one.
    GridHelp_->Reposition();
    // Needed to make this a coroutine, since nothing in it waits.
    co_return;
  }

 private:
  FIELDS(Ref<Grid>, GridHelp_);
  FIELDS(Ref<Object>, Empty_);
};
COMPONENT(OrderHelpListController)

}  // namespace game
