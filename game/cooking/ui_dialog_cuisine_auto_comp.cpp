/*
 * Asks whether to finish the dish on a stove at once, and carries out the answer. Show keeps the
 * stove, the callback and one offer, so OnClickYes judges the same cost and holding that the
 * player was shown. From there a yes goes one of three ways: the tutorial finishes the dish
 * locally, a shortage leads to the shop, and otherwise a request goes out through CookingApi,
 * whose result reaches didEnd.
 */
#include "game/cooking/ui_dialog_cuisine_auto_comp.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "game/api/cooking_api.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/net/analytics_controller.h"
#include "game/purchase/ui_dialog_goto_shop.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/server_time.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"
#include "state/story/create_dish.h"
#include "wire/structures/master_items.h"

namespace game {

void UIDialog_CuisineAutoComp::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&UIDialog_CuisineAutoComp::SpCuisine_, &UIDialog_CuisineAutoComp::SpItem_,
           &UIDialog_CuisineAutoComp::LblNowCount_>();
  d.Handlers<&UIDialog_CuisineAutoComp::OnClickYes, &UIDialog_CuisineAutoComp::OnClickNo>();
}
COMPONENT(UIDialog_CuisineAutoComp)

UIDialog_CuisineAutoComp& UIDialog_CuisineAutoComp::Open(std::shared_ptr<StoveData> stove,
                                                         std::function<void(bool)> didEnd) {
  auto& dialog = *InstantiateAs<UIDialog_CuisineAutoComp>("Common/Dialog_CuisineAutoComp");
  dialog.Show(std::move(stove), std::move(didEnd));
  return dialog;
}

void UIDialog_CuisineAutoComp::Show(std::shared_ptr<StoveData> stove, std::function<void(bool)> didEnd) {
  // Read before the move below, which leaves `stove` empty. The result is dereferenced unchecked,
  // hence the need for something on the fire.
  const auto cooking = stove->NowCooking();
  stove_ = std::move(stove);
  didEnd_ = std::move(didEnd);
  // The tutorial has an offer of its own, independent of the time left; otherwise the offer
  // depends on how long the dish still takes.
  offer_ = TutorialManager::Util::Running<CreateDish>()
               ? FinishOffer::ForTutorial()
               : FinishOffer::For(cooking->EndCookTime - DateTimeNow());

  SpCuisine_->SetSpriteCuisine(cooking->CookId, true);
  LblNowCount_->SetText(fmt::format("{}コ", offer_.Owned));
  std::string price;
  // An offer without an item is one in jewels. The same test picks the icon and the wording here
  // and the spending category in OnClickYes.
  if (offer_.Item) {
    SpItem_->SetSpriteCafeItem(offer_.Item->_item_asset_id);
    price = fmt::format("{}×{}", offer_.Item->_name, offer_.Cost);
  } else {
    SpItem_->SetSpriteCommon(AssetBundleDefine::CommonIconType::Gem);
    price = fmt::format("ジュエル {}コ", offer_.Cost);
  }
  UIDialog::Init(fmt::format("{}を使用して\n料理をすぐに完成させますか？", price));
  SetOverlay();
}

void UIDialog_CuisineAutoComp::OnClickYes() {
  // Comes before the check of the cost, so a shortage can't send the player to the shop during the
  // tutorial.
  if (TutorialManager::Util::Running<CreateDish>()) return FinishInTutorial();
  // A cost of 5 with 3 owned leaves 2 missing, and that number goes to the shop. Owning exactly
  // the cost gives 0 and goes on to the request.
  if (const int64_t missing = offer_.Cost - offer_.Owned; missing > 0) {
    return Close([missing, didEnd = didEnd_] {
      UIDialog_GotoShop::Open(static_cast<int>(missing), {}, {});
      if (didEnd) didEnd(false);
    });
  }
  // Captures copies of the members rather than `this`, so the reply doesn't depend on the dialog
  // still existing.
  Close([offer = offer_, stove = stove_, didEnd = didEnd_] {
    CookingApi::PromptlyComplete(stove->ServerUniqueIndex, [=](bool isOk) {
      using AnalyticsController::SpendCategory;
      if (isOk && offer.Item) AnalyticsController::SendSpend(SpendCategory::CafeItem, offer.Item->_name);
      if (isOk && !offer.Item) AnalyticsController::SendSpend(SpendCategory::Jewel, "料理時短");
      // Announced before didEnd runs, so the callback comes after the change of dishes. On failure
      // nothing is reported as spent, and didEnd still hears false.
      if (isOk) GameDataInfo::Inst().CafeInfo->DidChangeDishes(stove->UniqueIndex);
      if (didEnd) didEnd(isOk);
    });
  });
}

// Ends the cooking on the local data without a request. The CreateDish step must still be running,
// as it is dereferenced here; OnClickYes has just checked it.
void UIDialog_CuisineAutoComp::FinishInTutorial() {
  TutorialManager::Util::SetStopper(false);
  TutorialManager::Util::Running<CreateDish>()->IsWaitCooking = false;
  stove_->NowCooking()->ForceCookEnd();
  GameDataInfo::Inst().CafeInfo->DidChangeDishes(stove_->UniqueIndex);
  Close(nullptr);
}

}  // namespace game
