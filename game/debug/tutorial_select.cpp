/*
 * Lets a developer pick the tutorials to play and completes the others through the API.
 * ChooseTutorials loads the list, asks with TutorialSelect and works through the answer, which
 * holds the rows left unticked. Rows for the steps of the first tutorial come before all others,
 * and both the ticking and the skipping depend on that order.
 */
#include "game/debug/tutorial_select.h"

#include <fmt/format.h>

#include "engine/ui/button.h"
#include "game/api/tutorial_api.h"
#include "game/api/user_api.h"
#include "game/frame/app_mng.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/member_names.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_gacha.h"

namespace game {
namespace {

TutorialInfo& Tutorials() {
  return *GameDataInfo::Inst().Tutorial;
}

// Tries each number from 1 to SnsShare, so a tutorial numbered above that would not be listed.
std::vector<AchievedTutorial> OpenTutorials() {
  std::vector<AchievedTutorial> open;
  for (int type = 1; type <= static_cast<int>(AchievedTutorial::SnsShare); ++type) {
    if (!Tutorials().IsAchieved(AchievedTutorial{type})) open.push_back(AchievedTutorial{type});
  }
  return open;
}

// The step that is due now, with what a player would have chosen in it.
Routine SkipFirstStep() {
  // Asks for the due step at each call instead of being told one, so n calls complete the next n
  // steps in order.
  switch (Tutorials().NextStep()) {
    case FirstTutorialStep::PlayerName:
      co_await UserApi::ProfileUpdate("てんちょう", "ブラメルデン", "いらっしゃいませ！");
      co_await TutorialApi::NextFirst();
      break;
    case FirstTutorialStep::CreateUserAvator:
      co_await TutorialApi::NextAvatar({});
      break;
    case FirstTutorialStep::Gacha:
      // Takes the first row, so the table must not be empty.
      co_await TutorialApi::FirstGacha(master::Table<wire::TutorialGacha>()[0]._id);
      break;
    default:
      co_await TutorialApi::NextFirst();
  }
}

}  // namespace

void TutorialSelect::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&TutorialSelect::Grid_>();
  d.Handlers<&TutorialSelect::OnClickClose>();
}
COMPONENT(TutorialSelect)

void TutorialSelect::Show() {
  if (Tutorials().IsStepFirstExist()) {
    // Starts at the step that is due; those already done get no row.
    for (auto step = Tutorials().NextStep(); step < FirstTutorialStep::Finished;
         step = FirstTutorialStep{static_cast<int>(step) + 1})
      Add(fmt::format("初 {}", NameOfMember(step)), {static_cast<int>(step), true});
  }
  for (const AchievedTutorial type : OpenTutorials())
    Add(std::string(NameOfMember(type)), {static_cast<int>(type), false});
  Grid_->Reposition();
}

void TutorialSelect::Add(std::string name, SkippedTutorial tutorial) {
  Object& row = Instantiate("BRM/UI/Tutorial/Debug/TutorialListItem", &Grid_->object());
  row.SetName(fmt::format("Tutorial_{}", rows_.size()));
  PartOf<Label>(row, "Label_Name").SetText(name);
  // rows_.size() is the index this row is about to get, so the click has to be bound before the
  // push_back below.
  PartOf<Button>(row).click.Add(Bind(this, &TutorialSelect::WhenClick, rows_.size()));
  rows_.push_back({tutorial, *row.Find("Check")});
}

void TutorialSelect::Tick(Row& row, bool on) {
  row.IsSelected = on;
  row.mark->SetActive(on);
}

// The first tutorial can only be left out up to some step.
void TutorialSelect::WhenClick(size_t row) {
  const bool on = !rows_[row].IsSelected;
  Tick(rows_[row], on);
  if (!rows_[row].tutorial.IsFirst) return;
  // Keeps the ticked steps together at the end. With four steps, ticking row 2 clears 0 and 1 and
  // ticks 3; unticking row 2 clears 0 to 2 and leaves 3 as it was. The loop ends at the first row
  // of another kind.
  for (size_t i = 0; i < rows_.size() && rows_[i].tutorial.IsFirst; ++i) {
    if (i < row) Tick(rows_[i], false);
    if (i > row && on) Tick(rows_[i], true);
  }
}

void TutorialSelect::OnClickClose() {
  std::vector<SkippedTutorial> skipped;
  for (const Row& row : rows_) {
    // A tick means that the tutorial will be played, so the unticked rows are the answer.
    if (!row.IsSelected) skipped.push_back(row.tutorial);
  }
  Answer(std::move(skipped));
}

Routine ChooseTutorials() {
  co_await TutorialApi::GetList(false);
  if (OpenTutorials().empty()) co_return;

  // Noted before anything is skipped, since skipping changes it. The reboot below is only for a
  // first tutorial that was completed here.
  const bool was_first = Tutorials().IsStepFirstExist();
  const std::vector<SkippedTutorial> skipped = co_await Ask<TutorialSelect>();
  for (const SkippedTutorial& tutorial : skipped) {
    if (tutorial.IsFirst) {
      co_await SkipFirstStep();
    } else {
      co_await TutorialApi::Achieve(AchievedTutorial{tutorial.Value});
    }
  }
  if (!was_first || Tutorials().IsStepFirstExist()) co_return;
  co_await TutorialApi::FirstFinished(false);
  co_await Closed(UIDialog_Yes::Open("チュートリアル完了したため再起動します。"));
  AppMng::Reboot();
  // Never becomes true, so the caller doesn't go on after the reboot was requested.
  co_await Until([] { return false; });
}

}  // namespace game
