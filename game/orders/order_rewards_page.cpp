// The page with all rewards of an order.

#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "game/orders/screens.h"
#include "state/missions/reward.h"
#include "state/orders/order_rewards.h"

namespace game {

using state::OrderRewardType;

// One reward. Its name is visible while the player presses it.
class RewardCell : public Component {
 public:
  // Null for an empty place.
  void Init(const wire::Reward* data, bool is_main) {
    is_empty_ = !data;
    SpriteBackground_->SetActive(!is_main);
    SpriteBackgroundSpecial_->SetActive(is_main);
    Icon_->object().SetActive(data);
    Count_->object().SetActive(data);
    ShowName(false);
    if (!data) return;
    const state::Reward item(*data);
    Icon_->SetSpriteItem(item);
    Name_->SetText(item.name);
    Count_->SetText(state::GetItemCount(item.type, item.count));
  }

  HANDLER(OnIconPress) { ShowName(true); }
  HANDLER(OnIconRelease) { ShowName(false); }

 private:
  void ShowName(bool on) {
    Name_->object().SetActive(on && !is_empty_);
    NameBack_->SetActive(on && !is_empty_);
  }

  FIELDS(Ref<BundleSprite>, Icon_);
  FIELDS(Ref<Label>, Name_, Count_);
  FIELDS(Ref<Object>, SpriteBackground_, SpriteBackgroundSpecial_, NameBack_);
  bool is_empty_ = false;
};
COMPONENT(RewardCell)

// The rewards for one thing.
class RewardGroup : public Component {
 public:
  // If there are none, shows empty places.
  void Show(std::vector<const wire::Reward*> data, OrderRewardType type) {
    constexpr size_t kPlaces = 4;
    if (data.empty()) data.resize(kPlaces);
    const auto add = [](Grid& grid, const wire::Reward* reward, bool is_main) {
      InstantiateAs<RewardCell>("orders/RewardCell", &grid.object())->Init(reward, is_main);
    };
    for (size_t i = 0; i < data.size(); ++i) {
      const bool is_main = i == 0 && type == OrderRewardType::ClearReward;
      add(is_main ? *GridSpecial_ : *Grid_, data[i], is_main);
      if (data[i] && type == OrderRewardType::JoinReward) add(*GridSpecial_, data[i], false);
    }
    Grid_->Reposition();
    GridSpecial_->Reposition();
  }

 private:
  // Grid_ has the usual rewards, GridSpecial_ the main one: for the whole order, or for every helper.
  FIELDS(Ref<Grid>, Grid_, GridSpecial_);
};
COMPONENT(RewardGroup)

class OrderRewardsPage : public PageFor<ShowOrderRewards> {
 public:
  Routine Show(ShowOrderRewards what) override {
    for (size_t i = 0; i < Groups_.size(); ++i) {
      const auto type = static_cast<OrderRewardType>(i);
      Groups_[i]->Show(state::RewardsFor(*what.order, type), type);
    }
    co_return;
  }

 private:
  FIELDS(std::vector<Ref<RewardGroup>>, Groups_);  // by OrderRewardType
};
COMPONENT(OrderRewardsPage)

}  // namespace game
