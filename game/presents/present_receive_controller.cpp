#include "game/presents/present_receive_controller.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "game/orders/order_detail_reward_effect.h"
#include "state/missions/event_point_info.h"
#include "state/missions/item_data.h"
#include "state/player/game_data_info.h"
#include "state/player/present_box_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_items.h"

namespace game {
namespace {

constexpr size_t kWithoutScroll = 8;

std::string NameOf(const wire::UserPresentbox& present) {
  return ItemUtil::GetItemName(Wealth{present._wealth_type}, present._wealth_id);
}

}  // namespace

void UIPresentReceiveItem::Describe(Description& d) {
  using Item = UIPresentReceiveItem;
  d.Optionals<&Item::Icon_, &Item::LabelItemName_, &Item::LabelNum_, &Item::LabelCardName_,
              &Item::LabelConvertedItemName_>();
}
COMPONENT(UIPresentReceiveItem)

void UIPresentReceiveItem::ShowReceived(const wire::UserPresentbox& present) {
  Icon_->SetSpriteItem(Wealth{present._wealth_type}, present._wealth_id);
  LabelItemName_->SetText(NameOf(present));
  LabelNum_->SetText("×" + base::WithCommas(present._wealth_count));
}

void UIPresentReceiveItem::ShowConverted(const wire::UserPresentbox& present) {
  LabelCardName_->SetText(NameOf(present));
  const int rarity = ItemUtil::GetItemRarity(Wealth{present._wealth_type}, present._wealth_id);
  const auto* crystal = master::First(&wire::ItemBreakLimit::_rarity, rarity);
  LabelConvertedItemName_->SetText(crystal ? crystal->_name : "");
}

void PresentReceiveController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  using Sheet = PresentReceiveController;
  d.Fields<&Sheet::ScrollView_, &Sheet::GridRoot_, &Sheet::ScrollBar_, &Sheet::ObjectLabelReceived_,
           &Sheet::ObjectLabelCantReceive_, &Sheet::ObjectLabelClerkLeftOver_, &Sheet::ObjectLabelDeleted_,
           &Sheet::ObjectReceiveMessageBack_, &Sheet::LabelReceiveMessage_, &Sheet::ReceivedItem_,
           &Sheet::RewardEffect_>();
  d.Handlers<&Sheet::OnClose>();
}
COMPONENT(PresentReceiveController)

void PresentReceiveController::Open(Mode mode, const Presents& presents, std::function<void()> did_close,
                                    bool single) {
  auto& sheet = *InstantiateAs<PresentReceiveController>("presents/PresentReceive");
  sheet.did_close_ = std::move(did_close);
  sheet.Fill(mode, presents, single);
  sheet.Init();
  sheet.SetOverlay();
}

void PresentReceiveController::Fill(Mode mode, const Presents& presents, bool single) {
  ObjectLabelReceived_->SetActive(mode == Mode::Received);
  ObjectLabelCantReceive_->SetActive(mode == Mode::CantReceive);
  ObjectLabelClerkLeftOver_->SetActive(mode == Mode::Converted);
  ObjectLabelDeleted_->SetActive(mode == Mode::Deleted);

  ObjectReceiveMessageBack_->SetActive(single);
  ReceivedItem_->object().SetActive(single);
  if (single) {
    LabelReceiveMessage_->SetMarkup(false);  // it may name a friend
    LabelReceiveMessage_->SetText(GameDataInfo::Inst().present_box->GetPresentBoxDetailText(presents[0]));
    ReceivedItem_->ShowReceived(presents[0]);
  } else {
    for (const wire::UserPresentbox& present : presents) {
      const bool is_converted = mode == Mode::Converted;
      auto& line = *InstantiateAs<UIPresentReceiveItem>(
          is_converted ? "presents/PresentReceiveConvertItem" : "presents/PresentReceiveItem",
          &GridRoot_->object());
      is_converted ? line.ShowConverted(present) : line.ShowReceived(present);
    }
    GridRoot_->Reposition();
    ScrollView_->Reset();
  }
  // They fly with the sum of the festival that runs.
  const auto festival = GameDataInfo::Inst().event_point->GetInSessionData();
  for (const wire::UserPresentbox& present : presents) {
    if (mode == Mode::Received && festival && Wealth::EventPoints == present._wealth_type &&
        festival->event_point_id == present._wealth_id)
      Start(ShowEventPoints(present._wealth_count));
  }
  ScrollView_->SetEnabled(presents.size() > kWithoutScroll);
  ScrollBar_->SetActive(presents.size() > kWithoutScroll);
}

Routine PresentReceiveController::ShowEventPoints(int points) {
  co_await Seconds(0.5f);
  co_await RewardEffect_->Show(OrderRewardData::CreateDataForOnlyEventPoint(points));
}

void PresentReceiveController::OnClose() {
  if (auto did_close = std::exchange(did_close_, nullptr)) Close(std::move(did_close));
}

}  // namespace game
