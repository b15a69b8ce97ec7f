// The page with the players who have helped with an order.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/figures/portrait.h"
#include "game/friends/screens.h"
#include "game/orders/screens.h"

namespace game {

// One player. A tap opens the profile.
class HelperRow : public Component {
 public:
  void Init(const state::OrderHelper& helper) {
    // The row keeps its own copy, because OnPlayer reads it on a later tap, when the request that
    // Show received is gone.
    helper_ = helper;
    // Players choose their names, so brackets in one must appear as typed and not act as markup,
    // such as the [ff0000] used in other texts.
    LabelName_->SetMarkup(false);
    LabelName_->SetText(helper_.player->player_name);
    IconFriend_->SetActive(helper_.is_friend);
    IconMvp_->SetActive(helper_.is_mvp);
    SpriteOrderCharacterIcon_->ShowFace(CharacterLook::Avatar(helper_.player->figure_parts));
  }

  HANDLER(OnPlayer) { Open(ShowPlayer{helper_.player}); }

 private:
  FIELDS(Ref<Portrait>, SpriteOrderCharacterIcon_);
  FIELDS(Ref<Label>, LabelName_);
  FIELDS(Ref<Object>, IconFriend_, IconMvp_);
  state::OrderHelper helper_;
};
COMPONENT(HelperRow)

class OrderHelpersPage : public PageFor<ShowOrderHelpers> {
 public:
  Routine Show(ShowOrderHelpers what) override {
    // Without helpers the loop below makes no row, and this object alone fills the page.
    Empty_->SetActive(what.helpers.empty());
    for (const state::OrderHelper& helper : what.helpers)
      InstantiateAs<HelperRow>("orders/HelperRow", &GridHelp_->object())->Init(helper);
    // Comes after the loop, so that the grid places all the rows in one go.
    GridHelp_->Reposition();
    co_return;
  }

 private:
  FIELDS(Ref<Grid>, GridHelp_);
  FIELDS(Ref<Object>, Empty_);
};
COMPONENT(OrderHelpersPage)

}  // namespace game
