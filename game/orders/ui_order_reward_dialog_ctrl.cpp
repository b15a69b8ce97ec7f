/*
 * Creates the dialog with its reward cells, and shows arrows while there is more to scroll to.
 * Create does the setup in one go: cells first, then the grid's layout, the title and text, and
 * Init and SetOverlay last. After that OnFrame works only from the number of cells and the scroll
 * position, so it needs no state of its own.
 */
#include "game/orders/ui_order_reward_dialog_ctrl.h"

#include <fmt/format.h>

#include <array>

#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/missions/item_data.h"
#include "state/orders/order_reward_list_model.h"
#include "state/orders/step_order_data.h"

namespace game {
namespace {

using CafeDefine::OrderRewardType;

// One entry per step, in the order of kSteps below; Create indexes all three with step, which must
// be 0 to 2.
constexpr std::array<std::string_view, 3> kColours = {"黄色", "青", "ピンク"};
constexpr std::array<std::string_view, 3> kGrounds = {"BG_CompensationYellowItem", "BG_CompensationBlueItem",
                                                      "BG_CompensationPinkItem"};

void AddRewards(Object& grid, const std::vector<const wire::Reward*>& rewards, std::string_view ground,
                bool isMain) {
  for (const wire::Reward* reward : rewards) {
    const ItemData item(*reward);
    Object& cell = Instantiate("Prefabs/MainMenu/OrderRewardItem", &grid);
    PartOf<UISpriteAssetBundle>(cell, "Icon").SetSpriteItem(item);
    PartOf<Label>(cell, "Label_Name").SetText(item.Name);
    PartOf<Label>(cell, "Label_Reward").SetText(ItemUtil::GetItemCount(item.Type, item.Count));
    PartOf<Sprite>(cell, "Sprite_Bg").SetPicture(ground);
    // Needs both conditions: when the order isn't complete, the step's own rewards start at index
    // 0, and they must not get the mark.
    PartOf<Sprite>(cell, "Sprite_RewardMain").object().SetActive(isMain && cell.Index() == 0);
  }
}

}  // namespace

void UIOrderRewardDialogCtrl::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIOrderRewardDialogCtrl::grid_, &UIOrderRewardDialogCtrl::Scroll_,
           &UIOrderRewardDialogCtrl::ObjArrowLeft_, &UIOrderRewardDialogCtrl::ObjArrowRight_,
           &UIOrderRewardDialogCtrl::LabelText_>();
  d.Handlers<&UIOrderRewardDialogCtrl::OnClickYes>();
}
COMPONENT(UIOrderRewardDialogCtrl)

void UIOrderRewardDialogCtrl::Create(const MultiStepOrderDataBase& order, size_t step,
                                     std::function<void()> didClose) {
  auto& window = *InstantiateAs<UIOrderRewardDialogCtrl>("Prefabs/MainMenu/UIOrderRewardDialog");
  window.did_close_ = std::move(didClose);
  Object& grid = window.grid_->object();
  const auto rewards = [&order](OrderRewardType type) {
    return OrderRewardListModel::GetOrderReward(order.Type, order.CustomerId, type);
  };
  const bool is_complete = order.IsAllComplete();
  if (is_complete) AddRewards(grid, rewards(OrderRewardType::ClearReward), "BG_ClearCompensationItem", true);
  constexpr OrderRewardType kSteps[] = {OrderRewardType::Step1Reward, OrderRewardType::Step2Reward,
                                        OrderRewardType::Step3Reward};
  AddRewards(grid, rewards(kSteps[step]), kGrounds[step], false);
  window.grid_->Reposition();
  window.SetTitleSprite(is_complete ? "Text_OderAchievement" : "Text_ColorOderAchievement");
  window.LabelText_->SetText(is_complete ? "全ての料理が納品されました！"
                                         : fmt::format("{}の料理が全て納品されました！", kColours[step]));
  window.Init();
  window.SetOverlay();
}

// With 5 cells, more is 2: at scroll value 0 place is 0 and only the right arrow shows, at 0.5 it
// is 1 and both show, at 1 it is 2 and only the left one does. With 3 cells or fewer, place is 0
// and more is at most 0, so both stay off.
void UIOrderRewardDialogCtrl::OnFrame(float) {
  constexpr int kSeen = 3;
  const int more = static_cast<int>(grid_->object().children().size()) - kSeen;
  // In rewards that have left the window.
  const float place = more > 0 ? Scroll_->Value() * static_cast<float>(more) : 0;
  ObjArrowLeft_->SetActive(place > 0.5f);
  ObjArrowRight_->SetActive(place < static_cast<float>(more) - 0.5f);
}

}  // namespace game
