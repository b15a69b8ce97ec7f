/*
 * Fills a page of the beginners' missions with its number, its reward, the clerk promised for the
 * last page and a row for each note. A tap on a row starts a routine that opens the help window
 * and waits for its answer. On a yes, the function given to Show is called with the place where
 * the mission is done. The page, the row and the help window each list their own fields and
 * handlers in Describe.
 */
#include "game/missions/ui_mission_beginner_view.h"

#include <fmt/format.h>

#include "state/cards/card_data.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_rewards.h"

namespace game {

// --- the page ---

void UIMissionBeginnerView::Describe(Description& d) {
  using Page = UIMissionBeginnerView;
  // Show uses these fields without setting them, so a new one belongs in this list too.
  d.Fields<&Page::GridList_, &Page::LabelSheetNo_, &Page::LabelRewardName_,
           &Page::LabelMissionCompleteRewardName_, &Page::SpriteCharacter_>();
}
COMPONENT(UIMissionBeginnerView)

void UIMissionBeginnerView::Show(const state::MissionData& page,
                                 std::function<void(state::MissionGoTo::Place)> go_to) {
  // Kept for Explain, which calls it long after Show has returned. It is called there without a
  // check and so must not be empty.
  go_to_ = std::move(go_to);
  const auto& reward = page.reward_item;
  LabelSheetNo_->SetText(
      fmt::format("{}/{}ページ", page.mission_id, state::master::Table<wire::BeginnerMissionPage>().size()));
  // Three cases: no reward leaves the label blank, gems are written with their count, and anything
  // else gives its own name with the count.
  LabelRewardName_->SetText(!reward ? ""
                            : reward->type == state::Wealth::Gems
                                ? fmt::format("ジュエル {}コ", reward->count)
                                : reward->NameWithCount());
  ShowFriend();
  for (const state::MissionData& note : page.sub_mission) {
    auto& item =
        *InstantiateAs<UIMissionBeginnerListItem>("missions/MissionBeginnerListItem", &GridList_->object());
    item.Show(note, page.mission_id);
    // The note is copied into the handler, as the reference to the page's list may no longer hold
    // when the player taps.
    item.did_click.Add(Guard(this, [this, note] { Start(Explain(note)); }));
  }
  GridList_->Reposition();
}

// The prize is looked up under the id of the last page, whichever page is shown. Without a prize,
// with one that isn't a card or with a card that can't be made, the layout's own name and picture
// stay.
void UIMissionBeginnerView::ShowFriend() {
  const auto* prize =
      state::master::First(&wire::Reward::_rewardable_id, state::master::GetBeginnerMissionLastPageId(),
                           &wire::Reward::_rewardable_type,
                           static_cast<int32_t>(wire::SymbolDefine::Rewardable::BeginnerMissionPages));
  if (!prize || state::Wealth::Cards != prize->_wealth_type) return;
  const auto card = state::CardData::Create(prize->_wealth_id, 1);
  if (!card) return;
  LabelMissionCompleteRewardName_->SetText(fmt::format("★{} {}", card->rarity, card->name));
  SpriteCharacter_->SetSpriteCharacterHalfStand(card->character_asset_id);
}

Routine UIMissionBeginnerView::Explain(state::MissionData note) {
  // Uses the result of GetGoTo() without a check. That holds because the help window hides its
  // button to go when a note has no such place.
  if (co_await Ask<UIMissionHelpController>(note)) go_to_(note.GetGoTo()->place);
}

// --- a note ---

void UIMissionBeginnerListItem::Describe(Description& d) {
  using Item = UIMissionBeginnerListItem;
  d.Fields<&Item::LabelTitle_, &Item::LabelRewardName_, &Item::SpriteRewardItem_,
           &Item::ObjectCompleteWindow_, &Item::ObjectPageBackground_>();
  d.Handlers<&Item::OnDetailClick>();
}
COMPONENT(UIMissionBeginnerListItem)

void UIMissionBeginnerListItem::Show(const state::MissionData& note, size_t page) {
  // The page's number starts at 1 and the index at 0: page 3 shows the background at index 2 and
  // hides the others.
  for (size_t i = 0; i < ObjectPageBackground_.size(); ++i)
    ObjectPageBackground_[i]->SetActive(i + 1 == page);
  LabelTitle_->SetText(note.title_message);
  ObjectCompleteWindow_->SetActive(note.IsComplete());
  // A note that is done has nothing left to explain, so it no longer takes taps.
  if (note.IsComplete()) Get<TouchArea>()->SetEnabled(false);
  if (!note.reward_item) return;
  const state::ItemData& reward = *note.reward_item;
  LabelRewardName_->SetText(reward.type == state::Wealth::Gems ? fmt::format("{}コ", reward.count)
                                                               : reward.NameWithCount());
  SpriteRewardItem_->SetSpriteItem(reward);
}

// --- how it is done ---

void UIMissionHelpController::Describe(Description& d) {
  using Window = UIMissionHelpController;
  // The base class has members of its own to describe, so this call has to stay.
  Question::Describe(d);
  d.Fields<&Window::LabelMissionTitle_, &Window::LabelMissionDetail_, &Window::LabelButtonNextText_,
           &Window::TextureHelpView_, &Window::ButtonNextGo_>();
  d.Handlers<&Window::OnBackClick, &Window::OnGoClick>();
}
COMPONENT(UIMissionHelpController)

void UIMissionHelpController::Show(const state::MissionData& note) {
  LabelMissionTitle_->SetText(note.title_message);
  LabelMissionDetail_->SetText(note.detail_message);
  TextureHelpView_->LoadBeginnerMissionHelp(note.mission_id);
  const auto way = note.GetGoTo();
  // Hidden without a way, which keeps Explain from being told to go nowhere. The text is set only
  // if there is a way to read it from.
  ButtonNextGo_->object().SetActive(way.has_value());
  if (way) LabelButtonNextText_->SetText(way->text);
}

}  // namespace game
