/*
 * Fills one row of a mission list from a MissionData. Show first settles the count, since the
 * label, the bar and the completion marks are all drawn from it, and leaves the reward for last. A
 * tap only raises DidClick; what follows is up to whoever made the row.
 */
#include "game/missions/ui_mission_dialog_list_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "state/tables/master.h"
#include "wire/structures/master_missions.h"

namespace game {
namespace {

// The order must follow the values of GetIconType(), which index it directly.
constexpr std::string_view kIcons[] = {"Icon_CookMission", "Icon_LayoutMission", "Icon_PuzzleMission",
                                       "Icon_FriendMission", "Icon_EtcMission"};

// Some titles only say whether they are won.
bool ShowsProgress(const MissionData& mission) {
  const auto* shown =
      master::First(&wire::FameMissionClearableDetail::_fame_mission_clearable_type, mission.Category);
  // A category without a row shows its progress.
  return !shown || shown->_progress_display_flag;
}

}  // namespace

void UIMissionDialog_ListItem::Describe(Description& d) {
  using Item = UIMissionDialog_ListItem;
  d.Fields<&Item::LblTitle_, &Item::LblNowMax_, &Item::LblRewardCount_, &Item::SldProgress_,
           &Item::SpCategory_, &Item::SpRewardItem_, &Item::ObjReward_, &Item::ObjCompleteWindow_,
           &Item::ObjCompleteText_>();
  d.Handlers<&Item::OnListClick>();
}
COMPONENT(UIMissionDialog_ListItem)

void UIMissionDialog_ListItem::Show(const MissionData& mission, bool isDetail) {
  NowMaxStruct count = mission.Count();
  // Turns the count into won or not: 30/100 becomes 0/1 and 100/100 becomes 1/1, so the marks
  // below still fit. isDetail is tested first, so rows with the short title skip the table.
  if (isDetail && !ShowsProgress(mission)) count = {count.IsMax(), 1};
  LblTitle_->SetText(isDetail ? mission.DetailMsg : mission.TitleMsg);
  LblNowMax_->SetText(fmt::format("{}/{}", count.Now, count.Max));
  SldProgress_->SetRange(0, static_cast<float>(count.Max));
  SldProgress_->SetValue(static_cast<float>(count.Now));
  ObjCompleteWindow_->SetActive(count.IsMax());
  ObjCompleteText_->SetActive(count.IsMax());
  SpCategory_->SetPicture(kIcons[static_cast<size_t>(mission.GetIconType())]);
  ObjReward_->SetActive(mission.RewardItem.has_value());
  if (!mission.RewardItem) return;
  SpRewardItem_->SetSpriteItem(*mission.RewardItem);
  LblRewardCount_->SetText(fmt::format("×{}", mission.RewardItem->Count));
}

}  // namespace game
