/*
 * Lets the player pay to skip the rest of a cooking. Open creates the dialog and Show works out a
 * single offer, which supplies the picture, the price and the later check in OnClickYes. Agreeing
 * closes the dialog first in the normal case, then sends the request, and updates the cafe once
 * the reply is good. The tutorial takes a separate path that touches local state alone.
 */
#include "game/cooking/ui_dialog_dish_auto_complete.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "game/api/cooking_api.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/net/analytics_controller.h"
#include "game/purchase/screens.h"
#include "state/cafe/cafe_info.h"
#include "state/common/server_time.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"
#include "state/story/create_dish.h"
#include "wire/structures/master_items.h"

namespace game {

void UIDialogDishAutoComplete::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&UIDialogDishAutoComplete::SpriteDish_, &UIDialogDishAutoComplete::SpriteItem_,
           &UIDialogDishAutoComplete::LabelNowCount_>();
  d.Handlers<&UIDialogDishAutoComplete::OnClickYes, &UIDialogDishAutoComplete::OnClickNo>();
}
COMPONENT(UIDialogDishAutoComplete)

UIDialogDishAutoComplete& UIDialogDishAutoComplete::Open(std::shared_ptr<StoveData> stove,
                                                         std::function<void(bool)> did_end) {
  auto& dialog = *InstantiateAs<UIDialogDishAutoComplete>("cooking/DialogDishAutoComplete");
  dialog.Show(std::move(stove), std::move(did_end));
  return dialog;
}

void UIDialogDishAutoComplete::Show(std::shared_ptr<StoveData> stove, std::function<void(bool)> did_end) {
  // Must precede the move of `stove`, which is null afterwards. There has to be a current cooking,
  // since its fields are used without a check.
  const auto cooking = stove->CurrentCooking();
  stove_ = std::move(stove);
  did_end_ = std::move(did_end);
  // Worked out once, on opening. The price doesn't follow the clock while the dialog stays open.
  offer_ = TutorialManager::Util::Running<CreateDish>()
               ? FinishOffer::ForTutorial()
               : FinishOffer::For(cooking->end_cook_time - DateTimeNow());

  SpriteDish_->SetSpriteDish(cooking->dish_id, true);
  LabelNowCount_->SetText(fmt::format("{}コ", offer_.owned));
  std::string price;
  // A null item means that the price is in gems, and `cost` then counts gems instead of pieces of
  // the item.
  if (offer_.item) {
    SpriteItem_->SetSpriteCafeItem(offer_.item->_item_asset_id);
    price = fmt::format("{}×{}", offer_.item->_name, offer_.cost);
  } else {
    SpriteItem_->SetSpriteCommon(AssetBundleDefine::CommonIconType::Gem);
    price = fmt::format("ジュエル {}コ", offer_.cost);
  }
  UIDialog::Init(fmt::format("{}を使用して\n料理をすぐに完成させますか？", price));
  SetOverlay();
}

void UIDialogDishAutoComplete::OnClickYes() {
  // Tested first because the tutorial ignores the price: neither the shortage check nor the
  // request below applies to it.
  if (TutorialManager::Util::Running<CreateDish>()) return FinishInTutorial();
  // Strictly above zero, so a player who owns 4 for a cost of 4 can pay, while one who owns 1 is
  // shown a lack of 3.
  if (const int64_t missing = offer_.cost - offer_.owned; missing > 0) {
    return Close([missing, did_end = did_end_] {
      game::Open(ShowLackOfGems{missing});
      if (did_end) did_end(false);
    });
  }
  // The closure owns its copies, including a share of the stove, which keeps the stove alive until
  // the reply has been handled.
  Close([offer = offer_, stove = stove_, did_end = did_end_] {
    CookingApi::PromptlyComplete(stove->server_unique_index, [=](bool is_ok) {
      using AnalyticsController::SpendCategory;
      if (is_ok && offer.item) AnalyticsController::SendSpend(SpendCategory::CafeItem, offer.item->_name);
      if (is_ok && !offer.item) AnalyticsController::SendSpend(SpendCategory::Gem, "料理時短");
      // The cafe is told by `unique_index`, while the request above names the stove by
      // `server_unique_index`; the two aren't interchangeable. A failed request skips this and
      // passes false to `did_end`.
      if (is_ok) GameDataInfo::Inst().cafe_info->did_change_dishes(stove->unique_index);
      if (did_end) did_end(is_ok);
    });
  });
}

// Lifts the tutorial's stopper and its wait, then ends the cooking and tells the cafe, in that
// order, so the cafe hears of the stove when its dish is already finished.
void UIDialogDishAutoComplete::FinishInTutorial() {
  TutorialManager::Util::SetStopper(false);
  TutorialManager::Util::Running<CreateDish>()->is_wait_cooking = false;
  stove_->CurrentCooking()->ForceCookEnd();
  GameDataInfo::Inst().cafe_info->did_change_dishes(stove_->unique_index);
  Close(nullptr);
}

}  // namespace game
