/*
 * Fills the notebook page, its notes and the help window that opens from a note. The page's Show
 * builds one list item for each note and ties its DidClick to Explain, which asks
 * UIMissionDialog_Help and, on a yes, calls the callback that was handed to Show. The help window
 * decides, by showing or hiding its go button, whether a yes is possible at all.
 */
#include "game/missions/ui_mission_dialog_beginner.h"

#include <fmt/format.h>

#include "state/cards/character_data.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_rewards.h"

namespace game {

// --- the page ---

void UIMissionDialog_Beginner::Describe(Description& d) {
  using Page = UIMissionDialog_Beginner;
  d.Fields<&Page::GldList_, &Page::LblSheetNo_, &Page::LblRewardName_, &Page::LblMissionCompRewardName_,
           &Page::SpCharacter_>();
}
COMPONENT(UIMissionDialog_Beginner)

void UIMissionDialog_Beginner::Show(const MissionData& page, std::function<void(MissionGoto::Place)> goTo) {
  go_to_ = std::move(goTo);
  const auto& reward = page.RewardItem;
  LblSheetNo_->SetText(
      fmt::format("{}/{}枚目", page.MissionId, master::Table<wire::BeginnerMissionPage>().size()));
  // No reward gives an empty text, gems a count such as ジュエル 5コ, and anything else the item's own
  // name with its count.
  LblRewardName_->SetText(!reward                        ? ""
                          : reward->Type == Wealth::Gems ? fmt::format("ジュエル {}コ", reward->Count)
                                                         : reward->NameWithCount());
  ShowFriend();
  for (const MissionData& note : page.SubMission) {
    auto& item = *InstantiateAs<UIMissionDialog_BeginnerListItem>("Mission/UIDialog_MissionBeginnerListItem",
                                                                  &GldList_->object());
    item.Show(note, page.MissionId);
    // The note is copied, since the reference belongs to a page that need not live until the tap.
    item.DidClick.Add(Guard(this, [this, note] { Start(Explain(note)); }));
  }
  GldList_->Reposition();
}

// Looks up the reward of the last page, whichever page is shown. If there is none, if it is no
// card or if the character can't be made, the label and the picture stay as they were.
void UIMissionDialog_Beginner::ShowFriend() {
  const auto* prize = master::First(
      &wire::Reward::_rewardable_id, master::GetBeginnerMissionLastPageId(), &wire::Reward::_rewardable_type,
      static_cast<int32_t>(wire::SymbolDefine::Rewardable::BeginnerMissionPages));
  if (!prize || Wealth::Cards != prize->_wealth_type) return;
  const auto card = CharacterData::CreateCharacter(prize->_wealth_id, 1);
  if (!card) return;
  LblMissionCompRewardName_->SetText(fmt::format("★{} {}", card->Rarity, card->CharacterName));
  SpCharacter_->SetSpriteCharaHalfStand(card->CharacterAssetId);
}

// The note is taken by value so that it outlives the wait for the answer. GetGoto() has a value
// after a yes, because only OnGoClick answers true and the help window hides that button when
// there is nowhere to go.
Routine UIMissionDialog_Beginner::Explain(MissionData note) {
  if (co_await Ask<UIMissionDialog_Help>(note)) go_to_(note.GetGoto()->place);
}

// --- a note ---

void UIMissionDialog_BeginnerListItem::Describe(Description& d) {
  using Item = UIMissionDialog_BeginnerListItem;
  d.Fields<&Item::LblTitle_, &Item::LblRewardName_, &Item::SpRewardItem_, &Item::ObjCompleteWindow_,
           &Item::ObjPageBackGround_>();
  d.Handlers<&Item::OnDetailClick>();
}
COMPONENT(UIMissionDialog_BeginnerListItem)

void UIMissionDialog_BeginnerListItem::Show(const MissionData& note, size_t page) {
  // Pages count from 1 and backgrounds from 0, so page 3 lights index 2. A page past the last
  // background lights none.
  for (size_t i = 0; i < ObjPageBackGround_.size(); ++i) ObjPageBackGround_[i]->SetActive(i + 1 == page);
  LblTitle_->SetText(note.TitleMsg);
  ObjCompleteWindow_->SetActive(note.IsComplete());
  if (note.IsComplete()) Get<TouchArea>()->SetEnabled(false);
  if (!note.RewardItem) return;
  const ItemData& reward = *note.RewardItem;
  LblRewardName_->SetText(reward.Type == Wealth::Gems ? fmt::format("{} コ", reward.Count)
                                                      : reward.NameWithCount());
  SpRewardItem_->SetSpriteItem(reward);
}

// --- how it is done ---

void UIMissionDialog_Help::Describe(Description& d) {
  using Window = UIMissionDialog_Help;
  Question::Describe(d);
  d.Fields<&Window::LblMissionTitle_, &Window::LblMissionDetail_, &Window::LblButtonNextText_,
           &Window::TexHelpView_, &Window::BtnNextGo_>();
  d.Handlers<&Window::OnBackClick, &Window::OnGoClick>();
}
COMPONENT(UIMissionDialog_Help)

void UIMissionDialog_Help::Show(const MissionData& note) {
  LblMissionTitle_->SetText(note.TitleMsg);
  LblMissionDetail_->SetText(note.DetailMsg);
  TexHelpView_->LoadBeginnerMissionHelp(note.MissionId);
  const auto way = note.GetGoto();
  BtnNextGo_->object().SetActive(way.has_value());
  if (way) LblButtonNextText_->SetText(way->text);
}

}  // namespace game
