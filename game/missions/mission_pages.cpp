// The pages of the daily missions, of an event's missions and of the titles.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "game/assets/bundle_sprite.h"
#include "game/missions/mission_page.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/windows/window_base.h"
#include "state/common/server_time.h"
#include "state/tables/master.h"
#include "wire/rules/periods.h"
#include "wire/structures/master_missions.h"

namespace game {

// --- a row ---

namespace {

// MissionRow::Show takes Topic() as an index without a check, so a new topic needs its icon here
// at the same position.
constexpr std::string_view kIcons[] = {  // by MissionTopic
    "Icon_CookMission", "Icon_LayoutMission", "Icon_PuzzleMission", "Icon_FriendMission", "Icon_EtcMission"};

// Some titles only say whether they are won.
bool ShowsProgress(const state::Mission& mission) {
  // Looks the mission's way up among the titles' details. A way without a row there counts as one
  // that shows its progress.
  const auto* shown =
      state::master::Find(&wire::FameMissionClearableDetail::_fame_mission_clearable_type, mission.way);
  return !shown || shown->_progress_display_flag;
}

}  // namespace

// A mission, its progress and its reward.
class MissionRow : public Component {
 public:
  // Detail is for the steps of a ladder. Besides the other text it lets ShowsProgress decide
  // whether the numbers are shown.
  enum class Text { Title, Detail };

  void Show(const state::Mission& mission, Text text);
  HANDLER(OnTap) { did_click(); }

  Event<> did_click;

 private:
  FIELDS(Ref<Label>, LabelTitle_, LabelNowMax_, LabelRewardCount_);
  FIELDS(Ref<Progress>, SliderProgress_);
  FIELDS(Ref<Sprite>, SpriteCategory_);
  FIELDS(Ref<BundleSprite>, SpriteRewardItem_);
  FIELDS(Ref<Object>, ObjectReward_, ObjectCompleteWindow_, ObjectCompleteText_);
};
COMPONENT(MissionRow)

void MissionRow::Show(const state::Mission& mission, Text text) {
  const bool is_detail = text == Text::Detail;
  state::Tally count = mission.Count();
  // Turns the count into a plain yes or no. With a goal of 10, 3/10 becomes 0/1 and 10/10 becomes
  // 1/1, so IsMax() below gives the same result as before.
  if (is_detail && !ShowsProgress(mission)) count = {count.IsMax(), 1};
  LabelTitle_->SetText(is_detail ? mission.detail : mission.title);
  LabelNowMax_->SetText(fmt::format("{}/{}", count.now, count.max));
  SliderProgress_->SetRange(0, static_cast<float>(count.max));
  SliderProgress_->SetValue(static_cast<float>(count.now));
  ObjectCompleteWindow_->SetActive(count.IsMax());
  ObjectCompleteText_->SetActive(count.IsMax());
  SpriteCategory_->SetPicture(kIcons[static_cast<size_t>(mission.Topic())]);
  ObjectReward_->SetActive(mission.reward.has_value());
  // The reward's sprite and label keep what they had, which doesn't matter because their object
  // was hidden just above.
  if (!mission.reward) return;
  SpriteRewardItem_->SetSpriteItem(*mission.reward);
  LabelRewardCount_->SetText(fmt::format("×{}", mission.reward->count));
}

// --- lists ---

namespace {

// `did_make` is called with each row and its mission.
Routine FillList(Ref<Grid> list, std::string row, std::vector<state::Mission> missions,
                 MissionRow::Text text = MissionRow::Text::Title,
                 std::function<void(MissionRow&, const state::Mission&)> did_make = {}) {
  // The lambda may refer to the parameters because they live in the routine's frame until FillGrid
  // is done. That is also why the missions are taken by value: the group they come from may be
  // gone before the last row is made.
  co_await FillGrid(list, missions.size(), [&](size_t i) {
    auto& item = *InstantiateAs<MissionRow>(row, &list->object());
    item.Show(missions[i], text);
    // An empty function is the default and must not be called.
    if (did_make) did_make(item, missions[i]);
  });
}

// Shows how many missions of a group are done.
void ShowCount(const state::Mission& group, Label& label, Progress& bar) {
  const state::Tally count = group.Count();
  label.SetText(fmt::format("{}/{}", count.now, count.max));
  bar.SetRange(0, static_cast<float>(count.max));
  bar.SetValue(static_cast<float>(count.now));
}

// Writes the end of an event as month, day, weekday, hour and minute. The weekday comes from the
// whole days in the ticks: day 0 is a Monday, so day 8 gives 8 % 7 = 1, a Tuesday. The order of
// kDays depends on that.
std::string EndText(base::DateTime end) {
  constexpr std::string_view kDays[] = {"月", "火", "水", "木", "金", "土", "日"};
  const base::Calendar day = end.Fields();
  const int64_t days = end.ticks / (86'400 * base::Duration::kPerSecond);  // since a Monday
  return fmt::format("開催期間：{}月{}日（{}） {}:{}まで", day.month, day.day, kDays[days % 7], day.hour,
                     day.minute);
}

}  // namespace

// --- daily missions ---

class DailyMissionsPage : public MissionPage {
 public:
  void Show(const state::Mission& day) override;

 private:
  FIELDS(Ref<Grid>, GridList_);
  FIELDS(Ref<Progress>, SliderProgress_);
  FIELDS(Ref<BundleSprite>, SpriteRewardItem_);
  FIELDS(Ref<Label>, LabelRewardView_, LabelMissionCount_);
  FIELDS(Ref<Object>, ObjectNoClear_, ObjectClear_);
};
COMPONENT(DailyMissionsPage)

void DailyMissionsPage::Show(const state::Mission& day) {
  // The bar counts complete missions, not the steps within them. With 2 of 5 done it reads 2/5,
  // however far the other three are.
  ShowCount(day, *LabelMissionCount_, *SliderProgress_);
  ObjectNoClear_->SetActive(!day.IsComplete());
  ObjectClear_->SetActive(day.IsComplete());
  // Without a reward the sprite and the label stay as they are in the layout.
  if (day.reward) {
    SpriteRewardItem_->SetSpriteItem(*day.reward);
    LabelRewardView_->SetText(fmt::format("×{} GET!", day.reward->count));
  }
  // The rows are made by a routine, so they may still be coming in when Show has returned. It gets
  // its own copy of the members.
  Start(FillList(GridList_, "missions/DailyMissionRow", day.members));
}

// --- an event's missions ---

class EventMissionsPage : public MissionPage {
 public:
  void Show(const state::Mission& festival) override;

 private:
  FIELDS(Ref<Grid>, GridList_);
  FIELDS(Ref<Progress>, SliderProgress_);
  FIELDS(Ref<BundleSprite>, SpriteReward_);
  FIELDS(Ref<Label>, LabelMissionCompleteRewardName_, LabelRewardCount_, LabelEndTime_, LabelMissionCount_);
  FIELDS(Ref<Object>, ObjectEndTime_, ObjectMissionComplete_);
};
COMPONENT(EventMissionsPage)

void EventMissionsPage::Show(const state::Mission& festival) {
  constexpr float kBand = 46;  // its height
  // The rule compares the end with the server's time, not the phone's, and decides whether the
  // player is told of it.
  const bool has_end = wire::rules::IsEndTold(festival.end_time, state::DateTimeNow());
  ObjectEndTime_->SetActive(has_end);
  // Without the line for the end, the whole page moves up by the height of that band to fill the
  // gap.
  if (!has_end) object().SetPosition({0, kBand, 0});
  // Set in either case; when the end isn't told, the object around it is hidden.
  LabelEndTime_->SetText(EndText(festival.end_time));
  ShowCount(festival, *LabelMissionCount_, *SliderProgress_);
  ObjectMissionComplete_->SetActive(festival.IsComplete());
  if (festival.reward) {
    LabelMissionCompleteRewardName_->SetText(fmt::format("{}をGET!", festival.reward->name));
    SpriteReward_->SetSpriteItem(*festival.reward);
    LabelRewardCount_->SetText(fmt::format("×{}", festival.reward->count));
  }
  Start(FillList(GridList_, "missions/EventMissionRow", festival.members));
}

// --- titles ---

// The steps of one ladder: those that are ahead, then the last one that was reached.
struct ShowTitleSteps {
  static constexpr WindowLayout kLayout{"missions/TitleStepsWindow"};
  state::Mission ladder;
};

class TitleStepsWindow : public WindowFor<ShowTitleSteps> {
 public:
  void Show(ShowTitleSteps what) override;

 private:
  FIELDS(Ref<Grid>, GridList_);
  FIELDS(Ref<Label>, LabelTitle_);
};
COMPONENT(TitleStepsWindow)

void TitleStepsWindow::Show(ShowTitleSteps what) {
  // Sorts the ladder for reading. With goals of 10, 20 and 30 and a count of 20, the list is 30
  // and then 20, while 10 is left out. If nothing is reached, all steps are shown in their order;
  // if everything is, only the last one.
  const auto& all = what.ladder.members;
  std::vector<state::Mission> steps;
  std::ranges::copy_if(all, std::back_inserter(steps),
                       [](const state::Mission& step) { return !step.IsComplete(); });
  // Searches from the back, so it finds the highest step that was reached, given that the ladder
  // is ordered by rising goals.
  const auto last = std::ranges::find_if(all.rbegin(), all.rend(), &state::Mission::IsComplete);
  if (last != all.rend()) steps.push_back(*last);
  LabelTitle_->SetText(what.ladder.title);
  // Asks for the details, as the window's heading already has the ladder's title.
  Start(FillList(GridList_, "missions/TitleStepMissionRow", steps, MissionRow::Text::Detail));
}

// A ladder of titles in each row; a tap shows its steps.
class TitleMissionsPage : public MissionPage {
 public:
  void Show(const state::Mission& ladders) override;

 private:
  FIELDS(Ref<Grid>, GridList_);
};
COMPONENT(TitleMissionsPage)

void TitleMissionsPage::Show(const state::Mission& ladders) {
  Start(FillList(GridList_, "missions/TitleMissionRow", ladders.members, MissionRow::Text::Title,
                 [](MissionRow& row, const state::Mission& ladder) {
                   // The ladder is copied into the handler. The reference points into the
                   // routine's own list, which is gone once the rows are made, while a tap can
                   // come much later.
                   row.did_click.Add([ladder] { Open(ShowTitleSteps{ladder}); });
                 }));
}

}  // namespace game
