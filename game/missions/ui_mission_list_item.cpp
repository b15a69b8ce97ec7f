/*
 * Draws a mission as a list row, under its title or, with is_detail, with the full task. Show
 * reads the count once, may reduce it to won or not, and feeds the label, the bar and both
 * completion marks from that one value, so that they agree. The reward comes last because a
 * mission without one ends the method early.
 */
#include "game/missions/ui_mission_list_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "state/tables/master.h"
#include "wire/structures/master_missions.h"

namespace game {
namespace {

// GetIconType() is the index, so a new icon type needs its picture at the same position here.
constexpr std::string_view kIcons[] = {"Icon_CookMission", "Icon_LayoutMission", "Icon_PuzzleMission",
                                       "Icon_FriendMission", "Icon_EtcMission"};

// Some titles only say whether they are won.
bool ShowsProgress(const state::MissionData& mission) {
  const auto* shown =
      state::master::First(&wire::FameMissionClearableDetail::_fame_mission_clearable_type, mission.category);
  // Only a row that says so hides the count; a category without a row shows it.
  return !shown || shown->_progress_display_flag;
}

}  // namespace

void UIMissionListItem::Describe(Description& d) {
  using Item = UIMissionListItem;
  d.Fields<&Item::LabelTitle_, &Item::LabelNowMax_, &Item::LabelRewardCount_, &Item::SliderProgress_,
           &Item::SpriteCategory_, &Item::SpriteRewardItem_, &Item::ObjectReward_,
           &Item::ObjectCompleteWindow_, &Item::ObjectCompleteText_>();
  d.Handlers<&Item::OnListClick>();
}
COMPONENT(UIMissionListItem)

void UIMissionListItem::Show(const state::MissionData& mission, bool is_detail) {
  state::NowMaxStruct count = mission.Count();
  // IsMax() is read from the old count before the new one replaces it: 7/10 gives 0/1, and 10/10
  // gives 1/1.
  if (is_detail && !ShowsProgress(mission)) count = {count.IsMax(), 1};
  LabelTitle_->SetText(is_detail ? mission.detail_message : mission.title_message);
  LabelNowMax_->SetText(fmt::format("{}/{}", count.now, count.max));
  SliderProgress_->SetRange(0, static_cast<float>(count.max));
  SliderProgress_->SetValue(static_cast<float>(count.now));
  ObjectCompleteWindow_->SetActive(count.IsMax());
  ObjectCompleteText_->SetActive(count.IsMax());
  SpriteCategory_->SetPicture(kIcons[static_cast<size_t>(mission.GetIconType())]);
  ObjectReward_->SetActive(mission.reward_item.has_value());
  if (!mission.reward_item) return;
  SpriteRewardItem_->SetSpriteItem(*mission.reward_item);
  LabelRewardCount_->SetText(fmt::format("×{}", mission.reward_item->count));
}

}  // namespace game
