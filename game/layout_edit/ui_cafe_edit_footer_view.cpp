/*
 * Shows the model's furniture in pages below the room, with main tabs and a strip of kinds to
 * filter it. Choosing a tab writes the choice into the model, returns to the first page, redraws
 * the tabs and then fetches the list anew. The pager asks for each page through
 * CreatePanelOnePage, which hands out entries of the fetched list. Init must come first, since the
 * other steps read the model through the pointer it stores.
 */
#include "game/layout_edit/ui_cafe_edit_footer_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/layout_edit/ui_cafe_edit_footer_item.h"
#include "state/common/server_time.h"
#include "state/story/tutorial_manager.h"
#include "wire/rules/periods.h"

namespace game {
namespace {

using CafeDefine::FurnitureCategory;
using CafeDefine::FurnitureMainTab;

// The page's layout needs this many items: with fewer, entries would be skipped between pages, and
// with more, some would appear twice.
constexpr int kOnAPage = 8;
constexpr Vec2 kUp{0, 0}, kDown{0, -205};

}  // namespace

// --- tabs ---

COMPONENT(UICafeEditFooterMainTab)
void UICafeEditFooterMainTab::Describe(Description& d) {
  d.Fields<&UICafeEditFooterMainTab::TabOn_, &UICafeEditFooterMainTab::TabOff_,
           &UICafeEditFooterMainTab::Disable_>();
}

void UICafeEditFooterMainTab::SetTab(bool is_on, bool is_enabled) {
  // Exactly one of the three looks is active; a disabled tab shows neither on nor off, even if it
  // is the current one.
  TabOn_->SetActive(is_enabled && is_on);
  TabOff_->SetActive(is_enabled && !is_on);
  Disable_->SetActive(!is_enabled);
  PartOf<Button>(object()).SetEnabled(is_enabled);
}

COMPONENT(UICafeEditFooterSubTab)
void UICafeEditFooterSubTab::Describe(Description& d) {
  d.Fields<&UICafeEditFooterSubTab::Kind_, &UICafeEditFooterSubTab::IsNew_, &UICafeEditFooterSubTab::BaseOn_,
           &UICafeEditFooterSubTab::BaseOff_>();
  d.Handlers<&UICafeEditFooterSubTab::OnSelectTab>();
}

void UICafeEditFooterSubTab::SetTab(bool is_on) {
  BaseOn_->SetActive(is_on);
  BaseOff_->SetActive(!is_on);
}

void UICafeEditFooterSubTab::OnSelectTab() {
  object().GetAbove<UICafeEditFooterView>()->OnSelectSubTab(IsNew_, Kind_);
}

// --- the list ---

COMPONENT(UICafeEditFooterView)
void UICafeEditFooterView::Describe(Description& d) {
  d.Fields<&UICafeEditFooterView::MainTabs_, &UICafeEditFooterView::SubTabRoot_,
           &UICafeEditFooterView::SubIconNext_, &UICafeEditFooterView::SubIconBack_,
           &UICafeEditFooterView::TouchBlock_, &UICafeEditFooterView::SubPanel_,
           &UICafeEditFooterView::LabelLimitTime_, &UICafeEditFooterView::Empty_,
           &UICafeEditFooterView::Pager_, &UICafeEditFooterView::HowToPlace_,
           &UICafeEditFooterView::HowToExchange_, &UICafeEditFooterView::RoomInfo_>();
  d.Handlers<&UICafeEditFooterView::OnSelectMainTab, &UICafeEditFooterView::OnMoveStrip>();
}

void UICafeEditFooterView::Init(UICafeEditFurnitureModel& model) {
  // Only a pointer is kept, so the model must outlive its use here.
  model_ = &model;
  OnSelectMainTab(FurnitureMainTab::Stock);
}

void UICafeEditFooterView::OnSelectMainTab(FurnitureMainTab tab) {
  TutorialManager::Util::SetStopper(false);
  model_->main_tab = tab;
  // Comes before UpdateList, which would otherwise keep the page of the previous tab.
  Pager_->ChangePage(0, false);
  ShowTabs();
  UpdateList();
}

void UICafeEditFooterView::OnSelectSubTab(bool is_new, FurnitureCategory kind) {
  model_->SelectSubTab(is_new, kind);
  Pager_->ChangePage(0, false);
  ShowTabs();
  UpdateList();
}

void UICafeEditFooterView::ShowTabs() {
  const auto limit = model_->GetLimitEnd();
  for (size_t i = 0; i < MainTabs_.size(); ++i) {
    const FurnitureMainTab tab{static_cast<int>(i)};
    // During an exchange only the stock can be opened. The limited tab also needs an end time from
    // the model.
    const bool is_there = tab == FurnitureMainTab::Stock || !is_exchange_;
    MainTabs_[i]->SetTab(tab == model_->main_tab, is_there && (tab != FurnitureMainTab::Limit || limit));
  }
  for (auto* tab : SubTabRoot_->GetAllBelow<UICafeEditFooterSubTab>())
    tab->SetTab(tab->IsNew_ ? model_->is_new : tab->Kind_ == model_->sub_tab);

  // Without an end time the strip of kinds stays, even if the limited tab is the current one.
  const bool is_limited = model_->main_tab == FurnitureMainTab::Limit && limit;
  SubTabRoot_->SetActive(!is_limited);
  LabelLimitTime_->object().SetActive(is_limited);
  if (!is_limited) return;
  const base::Calendar end = limit->Fields();
  LabelLimitTime_->SetText(
      wire::rules::IsEndTold(*limit, DateTimeNow())
          ? fmt::format("期間限定！ {}/{} {}:{:02}まで購入できます", end.month, end.day, end.hour, end.minute)
          : "期間限定！");
}

void UICafeEditFooterView::UpdateList() {
  // Read before the pager is set up again, so the page can be restored below. Page counts from 1,
  // ChangePage from 0.
  const int page = Pager_->Page() - 1;
  list_ = model_->GetFurnitureList();
  Empty_->SetActive(list_.empty());
  // Rounds up: 17 entries make (17 + 7) / 8 = 3 pages, and an empty list makes 0.
  const int pages = (static_cast<int>(list_.size()) + kOnAPage - 1) / kOnAPage;
  Pager_->Init(pages, [this](int page) -> Object& { return CreatePanelOnePage(page); });
  // The list may have become shorter: from page index 2 with 16 entries left, it goes to index 1,
  // the last one.
  if (page > 0 && pages > 0) Pager_->ChangePage(std::min(page, pages - 1), false);
}

Object& UICafeEditFooterView::CreatePanelOnePage(int page) {
  Object& made = Instantiate("layout_edit/FurnitureList_{0}", &Pager_->object());
  size_t i = static_cast<size_t>(page * kOnAPage);
  for (auto* item : made.GetAllBelow<UICafeEditFooterItem>()) {
    // Null beyond the end clears the remaining places: with 11 entries, page index 1 shows entries
    // 8 to 10 and five empty places.
    const FurnitureShopData* data = i < list_.size() ? &list_[i] : nullptr;
    const bool is_stock = model_->main_tab == FurnitureMainTab::Stock;
    item->SetData(data, data && (is_stock ? data->is_stock_new : data->is_shop_new));
    item->SetChangeItemMode(is_exchange_);
    ++i;
  }
  return made;
}

void UICafeEditFooterView::SetViewFooter(bool is_down) {
  if (std::exchange(is_down_, is_down) == is_down) return;
  auto& slide = PartOf<TweenPosition>(object());
  // Starts from where the list is now, so turning back in the middle of a slide causes no jump.
  slide.SetFrom(object().position().xy());
  slide.SetTo(is_down ? kDown : kUp);
  slide.Play();
  TouchBlock_->SetActive(is_down);
}

void UICafeEditFooterView::OfferForRoom(bool is_for_room) {
  RoomInfo_->SetActive(is_for_room);
  ChooseKind(is_for_room ? FurnitureCategory::Floor : FurnitureCategory::None);
  // ChooseKind has just filled the list from the stock, so its size tells how many floors there
  // are. The kind stays chosen when the main tab changes.
  if (is_for_room && list_.size() < 2) OnSelectMainTab(FurnitureMainTab::All);
  OnMoveStrip(is_for_room);
}

void UICafeEditFooterView::ChooseKind(FurnitureCategory kind) {
  model_->is_new = false;
  model_->sub_tab = kind;
  OnSelectMainTab(FurnitureMainTab::Stock);
}

void UICafeEditFooterView::SetChangeItemMode(bool is_exchange) {
  // Set before ChooseKind, because the tabs and items it redraws read this flag.
  is_exchange_ = is_exchange;
  HowToPlace_->SetActive(!is_exchange);
  HowToExchange_->SetActive(is_exchange);
  ChooseKind(FurnitureCategory::None);
}

void UICafeEditFooterView::OnMoveStrip(bool is_to_end) {
  // The share of the hidden width still to go. At 0.25, with content 1000 wide in a window of 600,
  // going to the end moves the strip 0.75 × 400 = 300 to the left; going back moves it 100 to the
  // right.
  const float way = (is_to_end ? 1 : 0) - SubPanel_->Value();
  const float hidden = SubPanel_->Content().width - SubPanel_->Window().width;
  SubPanel_->SpringTo(SubPanel_->object().position().xy() - Vec2{way * hidden, 0});
}

// The arrows say where the strip goes on.
void UICafeEditFooterView::OnFrame(float) {
  if (!SubPanel_) return;
  // The small margins hide an arrow when the strip is almost at its end, where the value needn't
  // be exactly 0 or 1.
  SubIconBack_->SetActive(SubPanel_->Value() > 0.02f);
  SubIconNext_->SetActive(SubPanel_->Value() < 0.98f);
}

}  // namespace game
