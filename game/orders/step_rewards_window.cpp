// The rewards for a finished step of an order. They are in the present box.

#include <fmt/format.h>

#include <array>
#include <string_view>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/assets/bundle_sprite.h"
#include "game/orders/screens.h"
#include "state/missions/reward.h"
#include "state/orders/order_rewards.h"

namespace game {

// Builds the window's contents in one pass from the order and the step: AddRewards makes a cell in
// the grid for each reward, then the grid is laid out once and the title and text are chosen. A
// complete order gets its own rewards as well as those of the step.
class StepRewardsWindow : public WindowFor<ShowStepRewards> {
 public:
  void Show(ShowStepRewards what) override {
    using enum state::OrderRewardType;
    constexpr state::OrderRewardType kSteps[] = {Step1Reward, Step2Reward, Step3Reward};
    constexpr std::array<std::string_view, 3> kColours = {"黄色", "青", "ピンク"};
    constexpr std::array<std::string_view, 3> kGrounds = {
        "BG_CompensationYellowItem", "BG_CompensationBlueItem", "BG_CompensationPinkItem"};
    const bool is_complete = what.order->IsAllComplete();
    // These go in before the step's, since AddRewards gives the main mark only to a ClearReward
    // cell at index 0.
    if (is_complete) AddRewards(*what.order, ClearReward, "BG_ClearCompensationItem");
    // The step picks from three tables alike and must be 0 to 2: step 1 gives Step2Reward, the
    // blue ground and 青 in the text.
    AddRewards(*what.order, kSteps[what.step], kGrounds[what.step]);
    Grid_->Reposition();
    SetTitleSprite(is_complete ? "Text_OrderAchievement" : "Text_ColourOrderAchievement");
    LabelText_->SetText(is_complete ? "全ての料理が納品されました！"
                                    : fmt::format("{}の料理が全て納品されました！", kColours[what.step]));
  }

 private:
  void AddRewards(const state::StepOrder& order, state::OrderRewardType type, std::string_view ground) {
    for (const wire::Reward* reward : state::RewardsFor(order, type)) {
      const state::Reward item(*reward);
      Object& cell = Instantiate("orders/StepReward", &Grid_->object());
      PartOf<BundleSprite>(cell, "Icon").SetSpriteItem(item);
      PartOf<Label>(cell, "Label_Name").SetText(item.name);
      PartOf<Label>(cell, "Label_Reward").SetText(state::GetItemCount(item.type, item.count));
      PartOf<Sprite>(cell, "Sprite_Background").SetPicture(ground);
      const bool is_main = type == state::OrderRewardType::ClearReward && cell.Index() == 0;
      PartOf<Sprite>(cell, "Sprite_RewardMain").object().SetActive(is_main);
    }
  }

  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Label>, LabelText_);
};
COMPONENT(StepRewardsWindow)

}  // namespace game
