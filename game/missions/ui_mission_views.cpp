/*
 * Fills the pages of the mission window from a tree of state::MissionData: a page gets a parent
 * mission, and the entries of its sub_mission become the rows of its grid. Show passes them to
 * FillList, a routine that makes one row for each mission. The daily and the festival page also
 * set a counter, a bar and the reward before that. The page of titles adds a click handler to its
 * rows, which opens a dialog with the steps of the tapped ladder.
 */
#include "game/missions/ui_mission_views.h"

#include <fmt/format.h>

#include <algorithm>

#include "game/missions/ui_mission_list_item.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/common/server_time.h"
#include "wire/rules/periods.h"

namespace game {
namespace {

// `did_make` gets each row with its mission.
Routine FillList(Ref<Grid> list, std::string row, std::vector<state::MissionData> missions,
                 bool is_detail = false,
                 std::function<void(UIMissionListItem&, const state::MissionData&)> did_make = {}) {
  // The parameters are taken by value because the routine can outlast its caller. The lambda may
  // refer to them, as they live in the routine's own frame until the grid is filled.
  co_await FillGrid(list, missions.size(), [&](size_t i) {
    auto& item = *InstantiateAs<UIMissionListItem>(row, &list->object());
    item.Show(missions[i], is_detail);
    if (did_make) did_make(item, missions[i]);
  });
}

// How many missions of a group are done.
void ShowCount(const state::MissionData& group, Label& label, Progress& bar) {
  const state::NowMaxStruct count = group.Count();
  // With 3 of 5 missions done, the label reads 3/5 and the bar stands at 3 in a range from 0 to 5.
  label.SetText(fmt::format("{}/{}", count.now, count.max));
  bar.SetRange(0, static_cast<float>(count.max));
  bar.SetValue(static_cast<float>(count.now));
}

std::string EndText(base::DateTime end) {
  constexpr std::string_view kDays[] = {"月", "火", "水", "木", "金", "土", "日"};
  const base::Calendar day = end.Fields();
  // The division drops the time of day, and the remainder by 7 picks the name: day 9 gives 9 % 7 =
  // 2, which is 水, two places after the Monday at index 0.
  const int64_t days = end.ticks / (86'400 * base::Span::kPerSecond);  // since a Monday
  return fmt::format("開催期間：{}月{}日（{}） {}:{}まで", day.month, day.day, kDays[days % 7], day.hour,
                     day.minute);
}

}  // namespace

// --- the day ---

void UIMissionDailyView::Describe(Description& d) {
  using Page = UIMissionDailyView;
  d.Fields<&Page::GridList_, &Page::SliderProgress_, &Page::SpriteRewardItem_, &Page::LabelRewardView_,
           &Page::LabelMissionCount_, &Page::ObjectNoClear_, &Page::ObjectClear_>();
}
COMPONENT(UIMissionDailyView)

void UIMissionDailyView::Show(const state::MissionData& day) {
  ShowCount(day, *LabelMissionCount_, *SliderProgress_);
  ObjectNoClear_->SetActive(!day.IsComplete());
  ObjectClear_->SetActive(day.IsComplete());
  // Without a reward, the icon and its label stay as they are.
  if (day.reward_item) {
    SpriteRewardItem_->SetSpriteItem(*day.reward_item);
    LabelRewardView_->SetText(fmt::format("×{} GET！", day.reward_item->count));
  }
  Start(FillList(GridList_, "missions/MissionDailyListItem", day.sub_mission));
}

// --- a festival ---

void UIMissionEventView::Describe(Description& d) {
  using Page = UIMissionEventView;
  d.Fields<&Page::GridList_, &Page::SliderProgress_, &Page::SpriteReward_,
           &Page::LabelMissionCompleteRewardName_, &Page::LabelRewardCount_, &Page::LabelEndTime_,
           &Page::LabelMissionCount_, &Page::ObjectEndTime_, &Page::ObjectMissionComplete_>();
}
COMPONENT(UIMissionEventView)

void UIMissionEventView::Show(const state::MissionData& festival) {
  constexpr float kBand = 46;  // high
  const bool has_end = wire::rules::IsEndTold(festival.end_time, state::DateTimeNow());
  ObjectEndTime_->SetActive(has_end);
  // With no end to tell, the page itself is put at y = 46, the height of the band whose object has
  // just been hidden.
  if (!has_end) object().SetPosition({0, kBand, 0});
  LabelEndTime_->SetText(EndText(festival.end_time));
  ShowCount(festival, *LabelMissionCount_, *SliderProgress_);
  ObjectMissionComplete_->SetActive(festival.IsComplete());
  if (festival.reward_item) {
    LabelMissionCompleteRewardName_->SetText(fmt::format("{}をGET！", festival.reward_item->name));
    SpriteReward_->SetSpriteItem(*festival.reward_item);
    LabelRewardCount_->SetText(fmt::format("×{}", festival.reward_item->count));
  }
  Start(FillList(GridList_, "missions/MissionEventListItem", festival.sub_mission));
}

// --- titles ---

void UIMissionFameView::Describe(Description& d) {
  d.Fields<&UIMissionFameView::GridList_>();
}
COMPONENT(UIMissionFameView)

void UIMissionFameView::Show(const state::MissionData& ladders) {
  Start(FillList(GridList_, "missions/MissionFameListItem", ladders.sub_mission, false,
                 [](UIMissionListItem& row, const state::MissionData& ladder) {
                   // The ladder is captured by value: the handler outlives the routine and its
                   // list of missions, so a reference would dangle at the time of the tap.
                   row.did_click.Add([ladder] { UIMissionFameDetailController::Open(ladder); });
                 }));
}

void UIMissionFameDetailController::Describe(Description& d) {
  // The base class adds its own entries first; without this call the dialog would lack them.
  UIDialogBase::Describe(d);
  d.Fields<&UIMissionFameDetailController::GridList_, &UIMissionFameDetailController::LabelTitle_>();
  d.Handlers<&UIMissionFameDetailController::OnClose>();
}
COMPONENT(UIMissionFameDetailController)

void UIMissionFameDetailController::Open(const state::MissionData& ladder) {
  std::vector<state::MissionData> steps;
  // Keeps the order of the ladder. If steps 1 and 2 of 4 are done, the final list is 3, 4, 2.
  std::ranges::copy_if(ladder.sub_mission, std::back_inserter(steps),
                       [](const state::MissionData& step) { return !step.IsComplete(); });
  // Searches from the end, so it finds the highest step that is done. If none is done, nothing is
  // added; if all are done, this step is the whole list.
  const auto last = std::ranges::find_if(ladder.sub_mission.rbegin(), ladder.sub_mission.rend(),
                                         &state::MissionData::IsComplete);
  if (last != ladder.sub_mission.rend()) steps.push_back(*last);

  auto& window = *InstantiateAs<UIMissionFameDetailController>("missions/MissionFameDetail");
  window.LabelTitle_->SetText(ladder.title_message);
  // Started on the new window, since this static method has no component of its own.
  window.Start(FillList(window.GridList_, "missions/MissionFameDetailListItem", steps, true));
  window.Init();
  window.SetOverlay();
}

}  // namespace game
