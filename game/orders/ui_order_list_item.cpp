/*
 * Fills one cell of the order list and keeps its clock running. Create makes the cell, gives it
 * the order and calls Show, which sets what stays fixed for the mode and then starts the clock
 * through OnEnable. The clock refreshes only the time and what depends on it; the dish counts stay
 * as Show found them.
 */
#include "game/orders/ui_order_list_item.h"

#include <fmt/format.h>

#include <array>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/frame/coroutine.h"
#include "state/common/countdown.h"
#include "state/friends/friend_data_info.h"
#include "state/orders/step_order_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

using OrderListModel::OrderMode;

void UIOrderListItem::Describe(Description& d) {
  d.Fields<&UIOrderListItem::SpOrderCharaIcon_, &UIOrderListItem::SpAskCuisine_, &UIOrderListItem::SpRank_,
           &UIOrderListItem::ObjBackName_, &UIOrderListItem::LabelCuisineNum_,
           &UIOrderListItem::ObjSpecialFrame_, &UIOrderListItem::ObjVIPFrame_,
           &UIOrderListItem::ObjNormalTime_, &UIOrderListItem::ObjFriendTime_,
           &UIOrderListItem::ObjFriendMark_, &UIOrderListItem::LabelName_, &UIOrderListItem::LabelTime_,
           &UIOrderListItem::LabelTimeF_, &UIOrderListItem::TextTime_, &UIOrderListItem::TextTimeF_,
           &UIOrderListItem::IconResult_, &UIOrderListItem::GabageButton_>();
  d.Handlers<&UIOrderListItem::OnDetail, &UIOrderListItem::OnGabage>();
}
COMPONENT(UIOrderListItem)

UIOrderListItem& UIOrderListItem::Create(Object& parent, OrderMode mode, Order order) {
  auto& cell = *InstantiateAs<UIOrderListItem>("MainMenu/Order/Main/OrderListItem", &parent);
  cell.order_ = std::move(order);
  cell.Show(mode);
  return cell;
}

void UIOrderListItem::Show(OrderMode mode) {
  const GameDataInfo& player = GameDataInfo::Inst();
  const bool is_other = mode == OrderMode::Other;
  const bool is_vip = order_->Type == CafeDefine::CustomerType::VIP;
  ObjVIPFrame_->SetActive(is_vip);
  ObjSpecialFrame_->SetActive(!is_vip);
  ObjFriendTime_->SetActive(is_other);
  ObjNormalTime_->SetActive(!is_other);
  ObjFriendMark_->SetActive(player.FriendInfo->getStates(order_->TargetUserId) == FriendState::Friend);

  // The player's open orders show the guest, a friend's shows that friend. A finished order can be
  // either: with an empty TargetUserName it counts as the player's own and shows the player's
  // name.
  std::string name = order_->CustomerName;
  if (is_other) name = order_->TargetUserName;
  if (mode == OrderMode::Finished)
    name = order_->TargetUserName.empty() ? player.User->UserStatus.UserName : order_->TargetUserName;
  // Names are free text; with markup on, brackets in one could be read as tags.
  LabelName_->SetMarkup(false);
  LabelName_->SetText(name);
  SpOrderCharaIcon_->CreateFaceTexture(CharacterLook::Customer(order_->Type, order_->CharacterId));
  // Goes by the size of SpAskCuisine_, so the other three lists of slots need at least as many
  // entries.
  for (size_t slot = 0; slot < SpAskCuisine_.size(); ++slot) ShowDish(slot);

  IconResult_->object().SetActive(mode == OrderMode::Finished);
  IconResult_->SetPicture(order_->IsAllComplete() ? "Icon_AllClear" : "Icon_TimeOver");
  // Create sets order_ only after the cell exists, so an earlier OnEnable would have found none
  // and returned; this call starts the clock.
  OnEnable();
}

// The list switches off what lies outside it, and with it the clock.
void UIOrderListItem::OnEnable() {
  if (!order_) return;
  UpdatePerSecond(*this, 1, [this] {
    ObjFriendTime_->IsActiveItself() ? ShowTime(*LabelTimeF_, *TextTimeF_)
                                     : ShowTime(*LabelTime_, *TextTime_);
  });
}

// For the text, completion is tested before expiry, so a completed order still reads 完了 after its
// time has run out.
void UIOrderListItem::ShowTime(Label& label, Object& word) {
  const bool is_over = order_->IsAllComplete() || order_->IsExpire();
  word.SetActive(!is_over);
  GabageButton_->SetActive(!is_over);
  if (is_over) return label.SetText(order_->IsAllComplete() ? "完了" : "期限切れ");
  const int64_t left = order_->RestTime().ticks / base::Span::kPerSecond;
  label.SetText(Countdown(left));
}

void UIOrderListItem::ShowDish(size_t slot) {
  constexpr std::array<std::string_view, 4> kRanks = {"", "BG_FoodCopper", "BG_FoodSilver", "BG_FoodClear"};
  // An order may have fewer dishes than the cell has slots; the spare slots are hidden, and
  // Details() isn't indexed for them.
  const bool is_there = slot < order_->Details().size();
  const int steps = is_there ? order_->Details()[slot].GetClearCount() : 0;
  SpAskCuisine_[slot]->object().SetActive(is_there);
  ObjBackName_[slot]->SetActive(is_there);
  LabelCuisineNum_[slot]->object().SetActive(is_there);
  SpRank_[slot]->object().SetActive(steps > 0);
  // A count of 2 gives BG_FoodSilver. The empty first entry keeps index and count equal and is
  // never shown; a count above 3 would read past the table.
  if (steps > 0) SpRank_[slot]->SetPicture(kRanks[static_cast<size_t>(steps)]);
  if (!is_there) return;
  const OrderDetail& dish = order_->Details()[slot];
  SpAskCuisine_[slot]->SetSpriteCuisine(dish.DishId, true);
  LabelCuisineNum_[slot]->SetText(fmt::format("{}/{}", dish.Total().Now, dish.Total().Max));
}

}  // namespace game
