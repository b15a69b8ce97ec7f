/*
 * Trades spare pieces of one kind of furniture for a reward. Show looks up the stock and the
 * reward for one piece, and the buttons for more and fewer go through SetCount, which keeps the
 * number in range and the labels in step. Exchange asks, sends the request and answers true after
 * the closing message. A no or a failed request leaves the window open with the chosen number.
 */
#include "game/layout_edit/ui_furniture_exchange_controller.h"

#include <fmt/format.h>

#include <algorithm>

#include "game/api/furniture_api.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_rewards.h"

namespace game {
namespace {

constexpr int kMostAtOnce = 30;

// That of the very kind, or else that of its rarity.
const wire::Reward* RewardFor(const FurnitureBaseData& kind) {
  using wire::SymbolDefine::Rewardable;
  // Both exchange tables lead into the same reward table, so an id counts only together with its
  // type: row 3 of one table isn't row 3 of the other.
  const auto reward_of = [](Rewardable type, uint64_t id) {
    return master::First(&wire::Reward::_rewardable_id, id, &wire::Reward::_rewardable_type,
                         static_cast<int32_t>(type));
  };
  // A kind with a row of its own never falls back to its rarity, even if no reward is found for
  // that row.
  if (const auto* row = master::First(&wire::FurnitureExchangeFurniture::_furniture_id, kind.furniture_id))
    return reward_of(Rewardable::FurnitureExchangeFurnitures, row->_id);
  const auto* row = master::First(&wire::FurnitureExchangeRarity::_rarity, kind.rarity);
  return row ? reward_of(Rewardable::FurnitureExchangeRarities, row->_id) : nullptr;
}

}  // namespace

// --- one side ---

COMPONENT(UIFurnitureExchangeSide)
void UIFurnitureExchangeSide::Describe(Description& d) {
  d.Fields<&UIFurnitureExchangeSide::Icon_, &UIFurnitureExchangeSide::RarityStar_,
           &UIFurnitureExchangeSide::LabelName_, &UIFurnitureExchangeSide::LabelCount_>();
}

void UIFurnitureExchangeSide::Show(const ItemData& item) {
  Icon_->SetSpriteItem(item);
  RarityStar_->SetRarity(ItemUtil::GetItemRarity(item.type, item.id));
  LabelName_->SetText(item.name);
  SetCount(item.count);
}

void UIFurnitureExchangeSide::SetCount(int count) {
  LabelCount_->SetText(std::to_string(count));
}

// --- the window ---

COMPONENT(UIFurnitureExchangeController)
void UIFurnitureExchangeController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIFurnitureExchangeController::TargetView_, &UIFurnitureExchangeController::ItemView_,
           &UIFurnitureExchangeController::LabelConsumptionCount_>();
  d.Handlers<&UIFurnitureExchangeController::OnClickOneAdd, &UIFurnitureExchangeController::OnClickMaxAdd,
             &UIFurnitureExchangeController::OnClickOneDec, &UIFurnitureExchangeController::OnClickMaxDec,
             &UIFurnitureExchangeController::OnClickExchange, &UIFurnitureExchangeController::OnClickClose>();
}

void UIFurnitureExchangeController::Show(uint64_t furniture_id) {
  furniture_ = FurnitureBaseData(furniture_id);
  const FurnitureData* owned = GameDataInfo::Inst().cafe_info->furniture->GetFurnitureData(furniture_id);
  const int in_stock = owned ? owned->FreeCount() : 0;
  // With 45 free pieces the player can trade 30 at once, with 12 all of them. The view of the
  // target still shows the whole stock.
  max_count_ = std::min(in_stock, kMostAtOnce);
  // Without a reward in the tables, reward_ keeps its initial zero coins.
  if (const wire::Reward* reward = RewardFor(furniture_)) reward_ = ItemData(*reward);
  TargetView_->Show({furniture_id, Wealth::Furnitures, in_stock});
  ItemView_->Show(reward_);
  // Comes last because it needs both max_count_ and reward_.
  SetCount(1);
}

void UIFurnitureExchangeController::SetCount(int count) {
  // The inner max keeps the upper bound from falling below 1, as std::clamp is undefined for
  // crossed bounds. An empty stock therefore gives a count of 1.
  count_ = std::clamp(count, 1, std::max(max_count_, 1));
  LabelConsumptionCount_->SetText(std::to_string(count_));
  ItemView_->SetCount(count_ * reward_.count);
}

Routine UIFurnitureExchangeController::Exchange() {
  const ItemData reward(reward_.id, reward_.type, count_ * reward_.count);
  const std::string what = reward.NameWithCount();
  const std::string question = fmt::format("{}×{}を\n{}に\n交換しますか？", furniture_.name, count_, what);
  // The qualified name is needed, because the class's own Answer, which ends the question, would
  // hide the function that waits for a dialog.
  if (!co_await game::Answer(UIDialogYesNo::Open(question, false))) co_return;
  if (!co_await FurnitureApi::Exchange(furniture_.furniture_id, count_)) co_return;
  co_await Closed(UIDialogYes::Open(fmt::format("{}を\nプレゼントボックスに送りました。", what)));
  Answer(true);
}

}  // namespace game
