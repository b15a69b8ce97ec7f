/*
 * Fills the daily, event and fame pages and the window with the steps of one ladder. Each sets its
 * own labels at once and leaves its rows to FillList, a routine that can go on after its caller
 * has returned and so works on its own copy of the missions. On the fame page a tap on a row opens
 * UIMissionDialog_FameDetail, which picks the steps to list before it starts the same routine.
 */
#include "game/missions/ui_mission_dialog_pages.h"

#include <fmt/format.h>

#include <algorithm>

#include "game/missions/ui_mission_dialog_list_item.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/common/server_time.h"
#include "wire/rules/periods.h"

namespace game {
namespace {

// `didMake` gets each row with its mission.
Routine FillList(Ref<Grid> list, std::string row, std::vector<MissionData> missions, bool isDetail = false,
                 std::function<void(UIMissionDialog_ListItem&, const MissionData&)> didMake = {}) {
  // The lambda holds the parameters by reference, which works because they were taken by value and
  // live in the routine's frame until this wait ends.
  co_await FillGrid(list, missions.size(), [&](size_t i) {
    auto& item = *InstantiateAs<UIMissionDialog_ListItem>(row, &list->object());
    item.Show(missions[i], isDetail);
    if (didMake) didMake(item, missions[i]);
  });
}

// How many missions of a group are done.
void ShowCount(const MissionData& group, Label& label, Progress& bar) {
  const NowMaxStruct count = group.Count();
  label.SetText(fmt::format("{}/{}", count.Now, count.Max));
  bar.SetRange(0, static_cast<float>(count.Max));
  bar.SetValue(static_cast<float>(count.Now));
}

std::string EndText(base::DateTime end) {
  constexpr std::string_view kDays[] = {"月", "火", "水", "木", "金", "土", "日"};
  const base::Calendar day = end.Fields();
  // The division cuts off the time of day. Day 0 is 月, so day 9 gives 9 % 7 = 2, which is 水.
  const int64_t days = end.ticks / (86'400 * base::Span::kPerSecond);  // since a Monday
  return fmt::format("開催期間：{}月{}日（{}） {}:{}まで", day.month, day.day, kDays[days % 7], day.hour,
                     day.minute);
}

}  // namespace

// --- the day ---

void UIMissionDialog_Daily::Describe(Description& d) {
  using Page = UIMissionDialog_Daily;
  d.Fields<&Page::GldList_, &Page::SldProgress_, &Page::SpRewardItem_, &Page::LblRewardView_,
           &Page::LblMissionCount_, &Page::ObjNoClear_, &Page::ObjClear_>();
}
COMPONENT(UIMissionDialog_Daily)

void UIMissionDialog_Daily::Show(const MissionData& day) {
  ShowCount(day, *LblMissionCount_, *SldProgress_);
  ObjNoClear_->SetActive(!day.IsComplete());
  ObjClear_->SetActive(day.IsComplete());
  // Without a reward the picture and the label keep what they had.
  if (day.RewardItem) {
    SpRewardItem_->SetSpriteItem(*day.RewardItem);
    LblRewardView_->SetText(fmt::format("×{} GET!", day.RewardItem->Count));
  }
  Start(FillList(GldList_, "Mission/UIDialog_MissionDailyListItem", day.SubMission));
}

// --- a festival ---

void UIMissionDialog_Event::Describe(Description& d) {
  using Page = UIMissionDialog_Event;
  d.Fields<&Page::GldList_, &Page::SldProgress_, &Page::SpReward_, &Page::LblMissionCompRewardName_,
           &Page::LblRewardCount_, &Page::LblEndTime_, &Page::LblMissionCount_, &Page::ObjEndTime_,
           &Page::ObjMissionComplete_>();
}
COMPONENT(UIMissionDialog_Event)

void UIMissionDialog_Event::Show(const MissionData& festival) {
  constexpr float kBand = 46;  // high
  const bool has_end = wire::rules::IsEndTold(festival.EndTime, DateTimeNow());
  ObjEndTime_->SetActive(has_end);
  // With the end line hidden, the page shifts by the height of that band. Nothing here shifts it
  // back, so Show counts on a newly made page, which UIMissionDialog::ShowPage provides on each
  // change.
  if (!has_end) object().SetPosition({0, kBand, 0});
  LblEndTime_->SetText(EndText(festival.EndTime));
  ShowCount(festival, *LblMissionCount_, *SldProgress_);
  ObjMissionComplete_->SetActive(festival.IsComplete());
  if (festival.RewardItem) {
    LblMissionCompRewardName_->SetText(fmt::format("{}をGET!", festival.RewardItem->Name));
    SpReward_->SetSpriteItem(*festival.RewardItem);
    LblRewardCount_->SetText(fmt::format("×{}", festival.RewardItem->Count));
  }
  Start(FillList(GldList_, "Mission/UIDialog_MissionEventListItem", festival.SubMission));
}

// --- titles ---

void UIMissionDialog_Fame::Describe(Description& d) {
  d.Fields<&UIMissionDialog_Fame::GldList_>();
}
COMPONENT(UIMissionDialog_Fame)

void UIMissionDialog_Fame::Show(const MissionData& ladders) {
  Start(FillList(GldList_, "Mission/UIDialog_MissionFameList", ladders.SubMission, false,
                 [](UIMissionDialog_ListItem& row, const MissionData& ladder) {
                   // Copies the ladder, because the reference points into FillList's own vector,
                   // which is gone once that routine ends.
                   row.DidClick.Add([ladder] { UIMissionDialog_FameDetail::Open(ladder); });
                 }));
}

void UIMissionDialog_FameDetail::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIMissionDialog_FameDetail::GldList_, &UIMissionDialog_FameDetail::LblTitle_>();
  d.Handlers<&UIMissionDialog_FameDetail::OnClose>();
}
COMPONENT(UIMissionDialog_FameDetail)

void UIMissionDialog_FameDetail::Open(const MissionData& ladder) {
  // Steps ahead keep their order and one reached step follows: with 1 and 2 of 5 done, the list is
  // 3, 4, 5, 2. If none is done there are only steps ahead; if all are, only the last one is
  // listed.
  std::vector<MissionData> steps;
  std::ranges::copy_if(ladder.SubMission, std::back_inserter(steps),
                       [](const MissionData& step) { return !step.IsComplete(); });
  // Searched from the back, so the first hit is the furthest step that is done; rend() means there
  // is none.
  const auto last =
      std::ranges::find_if(ladder.SubMission.rbegin(), ladder.SubMission.rend(), &MissionData::IsComplete);
  if (last != ladder.SubMission.rend()) steps.push_back(*last);

  auto& window = *InstantiateAs<UIMissionDialog_FameDetail>("Mission/DialogMission_FameDetail");
  window.LblTitle_->SetText(ladder.TitleMsg);
  // Open is static, so the routine is started on the new window. It gets a copy of steps, which
  // itself ends with this call.
  window.Start(FillList(window.GldList_, "Mission/UIDialog_MissionFameDetailListItem", steps, true));
  window.Init();
  window.SetOverlay();
}

}  // namespace game
