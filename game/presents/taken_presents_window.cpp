// The outcome of receiving presents, with one sheet for each kind of outcome.

#include <string>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/assets/bundle_sprite.h"
#include "game/orders/reward_tally.h"
#include "game/presents/screens.h"
#include "state/missions/events.h"
#include "state/missions/reward.h"
#include "state/player/player.h"
#include "state/player/present_box.h"
#include "state/tables/master.h"
#include "wire/structures/master_items.h"

namespace game {
namespace {

// Show compares with "more than", so 8 presents still stand without a scroll and the ninth turns
// on both the scroll and its bar.
constexpr size_t kWithoutScroll = 8;

std::string NameOf(const wire::UserPresentbox& present) {
  return state::GetItemName(state::Wealth{present._wealth_type}, present._wealth_id);
}

}  // namespace

// A received thing and its number, or a card or costume and the crystal that it became.
class TakenPresentRow : public Component {
 public:
  static void Describe(Description& d) {
    using Item = TakenPresentRow;
    // All are optional because one class serves two row layouts, and each Show method below uses
    // its own part of the fields. A method may only be called on a row whose layout has the fields
    // that it sets.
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
    const int rarity = state::GetItemRarity(state::Wealth{present._wealth_type}, present._wealth_id);
    // The crystal isn't part of the present. It is looked up as the break limit item with the same
    // rarity as the card or costume; if there is none, the name stays empty.
    const auto* crystal = state::master::Find(&wire::ItemBreakLimit::_rarity, rarity);
    LabelConvertedItemName_->SetText(crystal ? crystal->_name : "");
  }

 private:
  Ref<BundleSprite> Icon_;
  Ref<Label> LabelItemName_, LabelNum_, LabelCardName_, LabelConvertedItemName_;
};
COMPONENT(TakenPresentRow)

class TakenPresentsWindow : public WindowFor<ShowTakenPresents> {
 public:
  void Show(ShowTakenPresents what) override;

 private:
  // Counts up new event points, as after a delivery.
  Routine ShowEventPoints(int points);

  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(Ref<Grid>, GridRoot_);
  FIELDS(Ref<Object>, ScrollBar_, ObjectLabelReceived_, ObjectLabelCantReceive_, ObjectLabelClerkLeftOver_,
         ObjectLabelDeleted_, ObjectReceiveMessageBack_);
  FIELDS(Ref<Label>, LabelReceiveMessage_);
  FIELDS(Ref<TakenPresentRow>, ReceivedItem_);
  FIELDS(Ref<RewardTally>, RewardEffect_);
};
COMPONENT(TakenPresentsWindow)

void TakenPresentsWindow::Show(ShowTakenPresents what) {
  const auto& [mode, presents, is_single] = what;
  using enum ShowTakenPresents::Mode;
  // The four comparisons exclude each other, so exactly one heading is on.
  ObjectLabelReceived_->SetActive(mode == Received);
  ObjectLabelCantReceive_->SetActive(mode == CantReceive);
  ObjectLabelClerkLeftOver_->SetActive(mode == Converted);
  ObjectLabelDeleted_->SetActive(mode == Deleted);

  ObjectReceiveMessageBack_->SetActive(is_single);
  ReceivedItem_->object().SetActive(is_single);
  // A single present fills the large item that is already in the window and adds no row to the
  // grid. The list must not be empty then, as presents[0] is read unchecked.
  if (is_single) {
    LabelReceiveMessage_->SetMarkup(false);  // it may contain a friend's name
    LabelReceiveMessage_->SetText(state::ThePlayer().present_box->DetailOf(presents[0]));
    ReceivedItem_->ShowReceived(presents[0]);
  } else {
    for (const wire::UserPresentbox& present : presents) {
      auto& line = *InstantiateAs<TakenPresentRow>(
          mode == Converted ? "presents/ConvertedPresentRow" : "presents/TakenPresentRow",
          &GridRoot_->object());
      // This choice must agree with the layout chosen just above, or the row would be asked for
      // labels of the other kind.
      mode == Converted ? line.ShowConverted(present) : line.ShowReceived(present);
    }
    // Once after the loop, when all rows exist; the scroll is reset after that, so that it starts
    // from the final arrangement.
    GridRoot_->Reposition();
    Scroll_->Reset();
  }
  // Only points for the running event are counted up.
  const auto festival = state::ThePlayer().events->Running();
  for (const wire::UserPresentbox& present : presents) {
    // Applies to a single present as well as to a list. Each match starts its own routine, and
    // points of another event are left out even when they were received.
    if (mode == Received && festival && present._wealth_type == state::Wealth::EventPoints &&
        festival->event_point_id == present._wealth_id)
      Start(ShowEventPoints(present._wealth_count));
  }
  Scroll_->SetEnabled(presents.size() > kWithoutScroll);
  ScrollBar_->SetActive(presents.size() > kWithoutScroll);
}

// Runs beside the window, which is already filled; the half second lets the player see it before
// the tally starts.
Routine TakenPresentsWindow::ShowEventPoints(int points) {
  co_await Seconds(0.5f);
  co_await RewardEffect_->Show(state::Earnings::OfEventPoints(points));
}

}  // namespace game
