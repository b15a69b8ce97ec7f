#include "game/orders/ui_order_reward_dialog_ctrl.h"

#include <fmt/format.h>

#include <array>

#include "engine/ui/layouts.h"
#include "game/startup/ui_sprite_asset_bundle.h"
#include "state/missions/item_data.h"
#include "state/orders/step_order_data.h"
#include "state/tables/master.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_rewards.h"

namespace game {
namespace {

using wire::SymbolDefine::Rewardable;

constexpr std::array<std::string_view, 3> kColours = {"黄色", "青", "ピンク"};
constexpr std::array<std::string_view, 3> kGrounds = {"BG_CompensationYellowItem", "BG_CompensationBlueItem",
                                                      "BG_CompensationPinkItem"};

void AddRewards(Object& grid, Rewardable kind, uint64_t id, std::string_view ground, bool isMain) {
  for (const wire::Reward* reward : master::All(&wire::Reward::_rewardable_id, id)) {
    if (kind != reward->_rewardable_type) continue;
    const ItemData item(*reward);
    Object& cell = Instantiate("Prefabs/MainMenu/OrderRewardItem", &grid);
    PartOf<UISpriteAssetBundle>(cell, "Icon").SetSpriteItem(item);
    PartOf<Label>(cell, "Label_Name").SetText(item.Name);
    PartOf<Label>(cell, "Label_Reward").SetText(ItemUtil::GetItemCount(item.Type, item.Count));
    PartOf<Sprite>(cell, "Sprite_Bg").SetPicture(ground);
    PartOf<Sprite>(cell, "Sprite_RewardMain").object().SetActive(isMain && cell.Index() == 0);
  }
}

}  // namespace

void UIOrderRewardDialogCtrl::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIOrderRewardDialogCtrl::grid_, &UIOrderRewardDialogCtrl::LabelText_>();
  d.Handlers<&UIOrderRewardDialogCtrl::OnClickYes>();
}
COMPONENT(UIOrderRewardDialogCtrl)

void UIOrderRewardDialogCtrl::Create(const MultiStepOrderDataBase& order, size_t step,
                                     std::function<void()> didClose) {
  auto& window = *InstantiateAs<UIOrderRewardDialogCtrl>("Prefabs/MainMenu/UIOrderRewardDialog");
  window.did_close_ = std::move(didClose);
  Object& grid = window.grid_->object();
  const bool is_vip = order.Type == CafeDefine::CustomerType::VIP;
  const bool is_complete = order.IsAllComplete();
  const int number = static_cast<int>(step) + 1;
  if (is_complete) {
    AddRewards(grid, is_vip ? Rewardable::VipCustomers : Rewardable::SpecialCustomers, order.CustomerId,
               "BG_ClearCompensationItem", true);
  }
  if (is_vip) {
    const auto* row = master::First(&wire::VipCustomerStep::_vip_customer_id, order.CustomerId,
                                    &wire::VipCustomerStep::_step, number);
    if (row) AddRewards(grid, Rewardable::VipCustomerSteps, row->_id, kGrounds[step], false);
  } else {
    const auto* row = master::First(&wire::SpecialCustomerStep::_special_customer_id, order.CustomerId,
                                    &wire::SpecialCustomerStep::_step, number);
    if (row) AddRewards(grid, Rewardable::SpecialCustomerSteps, row->_id, kGrounds[step], false);
  }
  window.grid_->Reposition();
  window.SetTitleSprite(is_complete ? "Text_OderAchievement" : "Text_ColorOderAchievement");
  window.LabelText_->SetText(is_complete ? "全ての料理が納品されました！"
                                         : fmt::format("{}の料理が全て納品されました！", kColours[step]));
  window.Init();
  window.SetOverlay();
}

}  // namespace game
