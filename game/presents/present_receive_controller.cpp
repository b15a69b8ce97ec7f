// The outcome of receiving presents, with one sheet for each kind of outcome.

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/orders/order_detail_reward_effect.h"
#include "game/presents/screens.h"
#include "state/missions/event_point_info.h"
#include "state/missions/item_data.h"
#include "state/player/game_data_info.h"
#include "state/player/present_box_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_items.h"

namespace game {
namespace {

// Up to 8 presents are shown without scrolling; the ninth switches it on.
constexpr size_t kWithoutScroll = 8;

std::string NameOf(const wire::UserPresentbox& present) {
  return state::ItemUtil::GetItemName(state::Wealth{present._wealth_type}, present._wealth_id);
}

}  // namespace

// A received thing and its number, or a card or costume and the crystal that it became.
class UIPresentReceiveItem : public Component {
 public:
  // The fields are optional because two prefabs share this class: rows for received things and
  // rows for converted ones. Each Show method touches just its own fields, so it has to be called
  // on a row from the matching prefab.
  static void Describe(Description& d) {
    using Item = UIPresentReceiveItem;
    d.Optionals<&Item::Icon_, &Item::LabelItemName_, &Item::LabelNum_, &Item::LabelCardName_,
                &Item::LabelConvertedItemName_>();
  }

  void ShowReceived(const wire::UserPresentbox& present) {
    Icon_->SetSpriteItem(state::Wealth{present._wealth_type}, present._wealth_id);
    LabelItemName_->SetText(NameOf(present));
    LabelNum_->SetText("×" + base::WithCommas(present._wealth_count));
  }
  void ShowConverted(const wire::UserPresentbox& present) {
    LabelCardName_->SetText(NameOf(present));
    const int rarity =
        state::ItemUtil::GetItemRarity(state::Wealth{present._wealth_type}, present._wealth_id);
    // The crystal is found by the rarity of the card or costume, not by its id; the first record
    // with that rarity counts. If there is none, the label stays empty.
    const auto* crystal = state::master::First(&wire::ItemBreakLimit::_rarity, rarity);
    LabelConvertedItemName_->SetText(crystal ? crystal->_name : "");
  }

 private:
  Ref<UISpriteAssetBundle> Icon_;
  Ref<Label> LabelItemName_, LabelNum_, LabelCardName_, LabelConvertedItemName_;
};
COMPONENT(UIPresentReceiveItem)

class PresentReceiveController : public WindowFor<ShowTakenPresents> {
 public:
  // Picks the heading by the mode, then shows either one present in large form or a row for each.
  // If is_single is set, the list must hold at least one present, because the first is read
  // without a check.
  void Show(ShowTakenPresents what) override;
  HANDLER(OnClose) { Close(); }

 private:
  // Counts up new event points, as after a delivery.
  Routine ShowEventPoints(int points);

  FIELDS(Ref<Scroll>, ScrollView_);
  FIELDS(Ref<Grid>, GridRoot_);
  FIELDS(Ref<Object>, ScrollBar_, ObjectLabelReceived_, ObjectLabelCantReceive_, ObjectLabelClerkLeftOver_,
         ObjectLabelDeleted_, ObjectReceiveMessageBack_);
  FIELDS(Ref<Label>, LabelReceiveMessage_);
  FIELDS(Ref<UIPresentReceiveItem>, ReceivedItem_);
  FIELDS(Ref<OrderDetailRewardEffect>, RewardEffect_);
};
COMPONENT(PresentReceiveController)

void PresentReceiveController::Show(ShowTakenPresents what) {
  const auto& [mode, presents, is_single] = what;
  using enum ShowTakenPresents::Mode;
  ObjectLabelReceived_->SetActive(mode == Received);
  ObjectLabelCantReceive_->SetActive(mode == CantReceive);
  ObjectLabelClerkLeftOver_->SetActive(mode == Converted);
  ObjectLabelDeleted_->SetActive(mode == Deleted);

  // These two parts belong to the large form and are hidden for lists.
  ObjectReceiveMessageBack_->SetActive(is_single);
  ReceivedItem_->object().SetActive(is_single);
  if (is_single) {
    LabelReceiveMessage_->SetMarkup(false);  // it may contain a friend's name
    LabelReceiveMessage_->SetText(state::GameDataInfo::Inst().present_box->DetailOf(presents[0]));
    ReceivedItem_->ShowReceived(presents[0]);
  } else {
    for (const wire::UserPresentbox& present : presents) {
      auto& line = *InstantiateAs<UIPresentReceiveItem>(
          mode == Converted ? "presents/PresentReceiveConvertItem" : "presents/PresentReceiveItem",
          &GridRoot_->object());
      // Has to make the same choice as the prefab above, or it would write to labels which that
      // row need not have.
      mode == Converted ? line.ShowConverted(present) : line.ShowReceived(present);
    }
    // Once, after the last row is there; then the scroll starts from the finished layout.
    GridRoot_->Reposition();
    ScrollView_->Reset();
  }
  // Only points for the running event are counted up.
  const auto festival = state::GameDataInfo::Inst().event_point->GetInSessionData();
  for (const wire::UserPresentbox& present : presents) {
    // The test for `festival` comes before its id is read, as it is null when no event runs. Type
    // and id must both fit, so points for another event just get their row. Presents that were
    // left, converted or deleted do not count up either.
    if (mode == Received && festival && state::Wealth::EventPoints == present._wealth_type &&
        festival->event_point_id == present._wealth_id)
      Start(ShowEventPoints(present._wealth_count));
  }
  // Applies to both forms: a single present leaves scrolling off.
  ScrollView_->SetEnabled(presents.size() > kWithoutScroll);
  ScrollBar_->SetActive(presents.size() > kWithoutScroll);
}

// Show starts this without waiting for it, so the sheet can be read meanwhile. It takes the bare
// number, since the presents handed to Show need not last that long.
Routine PresentReceiveController::ShowEventPoints(int points) {
  co_await Seconds(0.5f);
  co_await RewardEffect_->Show(state::OrderRewardData::OfEventPoints(points));
}

}  // namespace game
