// Exchanging furniture for presents.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <string>

#include "engine/draw/label.h"
#include "game/api/furniture_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/layout_edit/screens.h"
#include "game/uikit/rarity_stars.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/missions/reward.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_rewards.h"

namespace game {
namespace {

// Upper limit for one exchange. With 45 free pieces the window offers up to 30; with 12 it offers
// up to 12.
constexpr int kMostAtOnce = 30;

// The reward for this kind of furniture; if there is none, the reward for its rarity.
const wire::Reward* RewardFor(const state::FurnitureKind& kind) {
  using wire::Rewardable;
  const auto reward_of = [](Rewardable type, wire::AnyId id) {
    // The id alone doesn't tell which of the two exchange tables it comes from, so the type has to
    // match as well.
    return state::master::Find(&wire::Reward::_rewardable_id, id, &wire::Reward::_rewardable_type,
                               static_cast<int32_t>(type));
  };
  // A row for this very furniture wins over its rarity. The reward is then found by the id of that
  // row, not by the furniture's own id.
  if (const auto* row =
          state::master::Find(&wire::FurnitureExchangeFurniture::_furniture_id, kind.furniture_id))
    return reward_of(Rewardable::FurnitureExchangeFurnitures, row->_id);
  const auto* row = state::master::Find(&wire::FurnitureExchangeRarity::_rarity, kind.rarity);
  return row ? reward_of(Rewardable::FurnitureExchangeRarities, row->_id) : nullptr;
}

}  // namespace

// The furniture that is exchanged, or the reward for it.
class ExchangeSide : public Component {
 public:
  void Show(const state::Reward& item) {
    Icon_->SetSpriteItem(item);
    RarityStars_->SetRarity(state::GetItemRarity(item.type, item.id));
    LabelName_->SetText(item.name);
    SetCount(item.count);
  }
  void SetCount(int count) { LabelCount_->SetText(std::to_string(count)); }

 private:
  FIELDS(Ref<BundleSprite>, Icon_);
  FIELDS(Ref<RarityStars>, RarityStars_);
  FIELDS(Ref<Label>, LabelName_, LabelCount_);
};
COMPONENT(ExchangeSide)

class ExchangeWindow : public WindowFor<AskToExchange> {
 public:
  void Show(AskToExchange what) override;

  // This and OnLess may step out of the range; SetCount brings the number back into it.
  HANDLER(OnMore) { SetCount(count_ + 1); }
  HANDLER(OnMost) { SetCount(max_count_); }
  HANDLER(OnLess) { SetCount(count_ - 1); }
  HANDLER(OnLeast) { SetCount(1); }
  HANDLER(OnExchange) { Start(Exchange()); }
  // Closing counts as a refusal: LayoutEdit::Exchange then returns without touching the draft.
  void OnClose() override { Answer(false); }

 private:
  void SetCount(int count);
  Routine Exchange();

  FIELDS(Ref<ExchangeSide>, Given_, Got_);
  FIELDS(Ref<Label>, LabelConsumptionCount_);
  state::FurnitureKind furniture_;
  state::Reward reward_{0, state::Wealth::Coins, 0};  // for one piece
  int count_ = 1, max_count_ = 1;
};
COMPONENT(ExchangeWindow)

void ExchangeWindow::Show(AskToExchange what) {
  furniture_ = state::FurnitureKind(what.furniture);
  const state::OwnedFurniture* owned = state::ThePlayer().cafe->furniture->FindOwned(what.furniture);
  const int in_stock = owned ? owned->FreeCount() : 0;
  max_count_ = std::min(in_stock, kMostAtOnce);
  // Without a reward row, reward_ keeps its default of zero coins.
  if (const wire::Reward* reward = RewardFor(furniture_)) reward_ = state::Reward(*reward);
  // Shows the whole free stock, even where max_count_ is capped lower.
  Given_->Show({what.furniture, state::Wealth::Furnitures, in_stock});
  Got_->Show(reward_);
  // Comes last, because it clamps against max_count_ and multiplies reward_, which are both set
  // above.
  SetCount(1);
}

void ExchangeWindow::SetCount(int count) {
  // The inner max keeps the upper bound at 1 or more, since std::clamp is undefined if the bounds
  // are reversed. With a maximum of 30, a count of 31 becomes 30; with a maximum of 0, the count
  // stays 1.
  count_ = std::clamp(count, 1, std::max(max_count_, 1));
  LabelConsumptionCount_->SetText(std::to_string(count_));
  Got_->SetCount(count_ * reward_.count);
}

// Asks, exchanges, then reports. A "no" or a failed call returns without an answer, so
// LayoutEdit::Exchange goes on waiting and doesn't accept the draft.
Routine ExchangeWindow::Exchange() {
  // reward_ is for one piece, so the total is worked out here: 5 pieces at 200 each give 1000. The
  // question and the final message share this one text.
  const state::Reward reward(reward_.id, reward_.type, count_ * reward_.count);
  const std::string what = reward.NameWithCount();
  const std::string question = fmt::format("{}×{}を\n{}に\n交換しますか？", furniture_.name, count_, what);
  if (!co_await SaysYes(YesNoWindow::Open(question))) co_return;
  if (!co_await FurnitureApi::Exchange(furniture_.furniture_id, count_)) co_return;
  co_await Closed(OkWindow::Open(fmt::format("{}を\nプレゼントボックスに送りました。", what)));
  // Answered only after the player has closed the message.
  Answer(true);
}

}  // namespace game
