/*
 * Shows the furniture on offer in pages, with tabs to narrow it down, and turns gestures on a cell
 * into events for the owner of the list. The draft holds the chosen tabs and works out the offers,
 * so each choice is written there first, and then the tabs and pages are built again from it.
 * Cells and kind tabs keep no link to the draft; they reach the list through the object tree. Init
 * has to come before anything else, because the other methods use the draft without checking it.
 */
#include "game/layout_edit/furniture_list.h"

#include <fmt/format.h>

#include <cmath>
#include <string>
#include <utility>

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/assets/bundle_sprite.h"
#include "state/common/server_time.h"
#include "state/story/tutorials.h"
#include "wire/rules/periods.h"

namespace game {
namespace {

using state::FurnitureCategory;
using state::FurnitureMainTab;

// Has to equal the number of cells in the FurnitureCells layout: CreatePage starts at page * 8 but
// fills as many cells as it finds, so a mismatch would repeat or skip offers.
constexpr int kOnAPage = 8;
constexpr Vec2 kUp{0, 0}, kDown{0, -205};

}  // namespace

// --- tabs ---

// A button of the strip below the list: a kind of furniture, or new furniture.
class FurnitureKindTab : public Component {
 public:
  void Follow(const state::LayoutDraft& draft) {
    Get<TabButton>()->SetOpen(IsNew_ ? draft.is_new : Kind_ == draft.sub_tab);
  }

  // Only reports the choice. The list updates the draft and then calls Follow on all the kind
  // tabs, which also closes the one that was open.
  HANDLER(OnSelectTab) { object().GetAbove<FurnitureList>()->SelectSubTab(IsNew_, Kind_); }

 private:
  FIELDS(FurnitureCategory, Kind_) = FurnitureCategory::None;
  FIELDS(bool, IsNew_) = false;
};
COMPONENT(FurnitureKindTab)

// --- one kind of furniture ---

// Shows how many pieces are in stock or, if there are none, the price. Dragging it upwards takes a piece;
// dragging it sideways turns the page.
class FurnitureCell : public Component {
 public:
  // Null for an empty place at the list's end.
  void SetData(const state::FurnitureOffer* data, bool is_new) {
    // Zero marks an empty place. The handlers for drags, clicks and long presses test it before
    // they raise an event.
    furniture_ = data ? data->owned.furniture_id : 0;
    Content_->SetActive(data != nullptr);
    if (!data) return;
    const int in_stock = data->FreeCount();
    // A price in coins goes first; gems count only if there is none. With 0 coins and 50 gems, the
    // cell shows 50 and the gem icon, unless pieces are in stock.
    const int price = data->price_coin > 0 ? data->price_coin : data->price_gem;
    FurnitureIcon_->SetSpriteItem(wire::Wealth::Furnitures, furniture_);
    LabelNumber_->SetText(in_stock > 0 ? "×" + std::to_string(in_stock) : "");
    LabelPrice_->SetText(in_stock > 0 ? "" : base::WithCommas(price));
    IconCoin_->SetActive(in_stock < 1 && data->price_coin > 0);
    IconGem_->SetActive(in_stock < 1 && data->price_coin <= 0);
    IconNew_->SetActive(is_new);
  }
  // Marks furniture that can't be exchanged.
  void SetExchange(bool is_exchange) {
    // Uses furniture_, so SetData must run first. The mark also decides whether OnClick lets a tap
    // through.
    NotExchange_->SetActive(is_exchange && furniture_ != 0 &&
                            state::FurnitureKind(furniture_).IsNoExchange());
  }

  // A new press may decide its direction anew.
  HANDLER(OnPress) { is_begun_ = false; }
  HANDLER(OnDrag, Vec2 way) {
    // Only the first movement of a press is judged. A way of (10, 30) takes the piece; (30, 10)
    // and the exact diagonal (20, 20) don't, and later upward movement in the same drag changes
    // nothing.
    if (std::exchange(is_begun_, true) || furniture_ == 0 || way.y <= std::abs(way.x)) return;
    List().did_take(furniture_, object().WorldPosition().xy());
  }
  HANDLER(OnClick) {
    // Sent outside exchange mode too; LayoutEdit::OnExchange ignores it unless the exchange bar is
    // active.
    if (furniture_ != 0 && !NotExchange_->IsActiveItself()) List().did_exchange(furniture_);
  }
  HANDLER(OnLongPress) {
    // Does nothing once a drag has begun. It also sets the flag itself, so moving the finger after
    // a long press doesn't take a piece.
    if (furniture_ != 0 && !std::exchange(is_begun_, true)) List().did_long_press(furniture_);
  }

 private:
  FurnitureList& List() const { return *object().GetAbove<FurnitureList>(); }

  FIELDS(Ref<Object>, Content_);  // all but the empty place
  FIELDS(Ref<BundleSprite>, FurnitureIcon_);
  FIELDS(Ref<Object>, IconCoin_, IconGem_, IconNew_, NotExchange_);
  FIELDS(Ref<Label>, LabelPrice_, LabelNumber_);
  wire::Id<wire::Furniture> furniture_;
  bool is_begun_ = false;  // the direction of this drag is already known
};
COMPONENT(FurnitureCell)

// --- the list ---

COMPONENT(FurnitureList)

void FurnitureList::Init(state::LayoutDraft& draft) {
  // Kept as a pointer, so the draft must outlive its use by the list.
  draft_ = &draft;
  OnSelectMainTab(FurnitureMainTab::Stock);
}

void FurnitureList::OnSelectMainTab(FurnitureMainTab tab) {
  state::Tutorials::EndWait();
  draft_->main_tab = tab;
  // UpdateList keeps the current page, so a new tab has to go back to the first one beforehand.
  Pager_->JumpTo(0);
  ShowTabs();
  UpdateList();
}

void FurnitureList::SelectSubTab(bool is_new, FurnitureCategory kind) {
  draft_->SelectSubTab(is_new, kind);
  Pager_->JumpTo(0);
  ShowTabs();
  UpdateList();
}

void FurnitureList::ShowTabs() {
  const auto limit = draft_->FindLimitEnd();
  TabButton::Open(MainTabs_, draft_->main_tab);
  const auto enable = [this](FurnitureMainTab tab, bool is_there) {
    PartOf<Button>(MainTabs_[static_cast<size_t>(tab)]->object()).SetEnabled(is_there);
  };
  // Only owned furniture can be exchanged, so these shop tabs are disabled meanwhile. The tab for
  // limited offers also needs an offer that is running.
  enable(FurnitureMainTab::All, !is_exchange_);
  enable(FurnitureMainTab::Limit, !is_exchange_ && limit);
  for (auto* tab : SubTabRoot_->GetAllBelow<FurnitureKindTab>()) tab->Follow(*draft_);

  // The limited tab shows the end of the offer in place of the strip of kinds.
  const bool is_limited = draft_->main_tab == FurnitureMainTab::Limit && limit;
  SubTabRoot_->SetActive(!is_limited);
  LabelLimitTime_->object().SetActive(is_limited);
  // From here on limit is known to hold a value.
  if (!is_limited) return;
  const base::Calendar end = limit->Fields();
  LabelLimitTime_->SetText(
      wire::rules::IsEndTold(*limit, state::DateTimeNow())
          ? fmt::format("期間限定！ {}/{} {}:{:02}まで購入できます", end.month, end.day, end.hour, end.minute)
          : "期間限定！");
}

void FurnitureList::UpdateList() {
  // Remembered before the pages are rebuilt and restored afterwards, so a change in the room
  // doesn't send the player back to the start.
  const int page = Pager_->page();
  list_ = draft_->Offers();
  Empty_->SetActive(list_.empty());
  // Rounds up: 8 offers need 1 page, 17 need 3, and none need 0. list_ must already be filled,
  // because CreatePage reads it.
  const int pages = (static_cast<int>(list_.size()) + kOnAPage - 1) / kOnAPage;
  Pager_->Show(pages, [this](int page) -> Object& { return CreatePage(page); });
  Pager_->JumpTo(page);
}

Object& FurnitureList::CreatePage(int page) {
  Object& made = Instantiate("layout_edit/FurnitureCells", &Pager_->object());
  size_t i = static_cast<size_t>(page * kOnAPage);
  for (auto* item : made.GetAllBelow<FurnitureCell>()) {
    // Cells beyond the end get null and stay empty. With 17 offers, page 2 starts at index 16, so
    // one cell is filled.
    const state::FurnitureOffer* data = i < list_.size() ? &list_[i] : nullptr;
    const bool is_stock = draft_->main_tab == FurnitureMainTab::Stock;
    item->SetData(data, data && (is_stock ? data->is_stock_new : data->is_shop_new));
    item->SetExchange(is_exchange_);
    ++i;
  }
  return made;
}

void FurnitureList::SetDown(bool is_down) {
  // Repeated calls with the same value don't restart the slide.
  if (std::exchange(is_down_, is_down) == is_down) return;
  auto& slide = PartOf<TweenPosition>(object());
  // Starts from the present position, so turning round halfway doesn't make the list jump.
  slide.SetFrom(object().position().xy());
  slide.SetTo(is_down ? kDown : kUp);
  slide.Play();
  TouchBlock_->SetActive(is_down);
}

void FurnitureList::OfferForRoom(bool is_for_room) {
  RoomNote_->SetActive(is_for_room);
  ChooseKind(is_for_room ? FurnitureCategory::Floor : FurnitureCategory::None);
  // ChooseKind has just filled list_ with the floors in stock. Fewer than two means there is
  // nothing to change to, so the shop is shown, still limited to floors.
  if (is_for_room && list_.size() < 2) OnSelectMainTab(FurnitureMainTab::All);
  OnMoveStrip(is_for_room);
}

void FurnitureList::ChooseKind(FurnitureCategory kind) {
  // Both fields are set before OnSelectMainTab, which then rebuilds the list just once.
  draft_->is_new = false;
  draft_->sub_tab = kind;
  OnSelectMainTab(FurnitureMainTab::Stock);
}

void FurnitureList::SetExchange(bool is_exchange) {
  // Set before ChooseKind, because rebuilding the tabs and cells reads it.
  is_exchange_ = is_exchange;
  HowToPlace_->SetActive(!is_exchange);
  HowToExchange_->SetActive(is_exchange);
  ChooseKind(FurnitureCategory::None);
}

void FurnitureList::OnMoveStrip(bool is_to_end) {
  // The share of the hidden width still to go. With 300 hidden and the strip at 0.25, moving to
  // the end gives 0.75 * 300 = 225 to the left; a negative share moves it right.
  const float way = (is_to_end ? 1 : 0) - SubPanel_->Value();
  const float hidden = SubPanel_->Content().width - SubPanel_->Window().width;
  SubPanel_->SpringTo(SubPanel_->object().position().xy() - Vec2{way * hidden, 0});
}

}  // namespace game
