/*
 * Asks in a window which open tutorials to keep, and completes the others one by one through the
 * server API. ChooseTutorials drives it: it requests the list, waits for the window's answer and
 * works through that answer in order. Show puts the steps of the first tutorial ahead of the small
 * ones, and both the clicks and the skipping rely on that order. When the skipping ends the first
 * tutorial, the game reboots.
 */
#include "game/debug/tutorials_window.h"

#include <fmt/format.h>

#include <string>
#include <utility>
#include <vector>

#include "engine/ui/button.h"
#include "engine/ui/grid.h"
#include "game/api/tutorial_api.h"
#include "game/api/user_api.h"
#include "game/frame/the_game.h"
#include "game/uikit/member_names.h"
#include "game/uikit/windows/answers.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"
#include "state/tables/master.h"
#include "wire/structures/master_gacha.h"

namespace game {
namespace {

// Tries each number from 1 to SnsShare, so a member added behind SnsShare would not be looked at.
std::vector<state::AchievedTutorial> OpenTutorials() {
  std::vector<state::AchievedTutorial> open;
  for (int type = 1; type <= static_cast<int>(state::AchievedTutorial::SnsShare); ++type) {
    if (!state::ThePlayer().tutorial->IsAchieved(state::AchievedTutorial{type}))
      open.push_back(state::AchievedTutorial{type});
  }
  return open;
}

// Completes the current step, with choices that a player could have made.
Routine SkipFirstStep() {
  // The step is read anew on each call, so skipping three steps takes three calls, each finished
  // before the next.
  switch (state::ThePlayer().tutorial->NextStep()) {
    case state::FirstTutorialStep::PlayerName:
      co_await UserApi::ProfileUpdate("てんちょう", "ブラメルデン", "いらっしゃいませ！");
      co_await TutorialApi::NextFirst();
      break;
    case state::FirstTutorialStep::CreateUserAvatar:
      co_await TutorialApi::NextAvatar({});
      break;
    case state::FirstTutorialStep::Gacha:
      // Takes the first row of the table, which therefore must not be empty.
      co_await TutorialApi::FirstGacha(state::master::Table<wire::TutorialGacha>()[0]._id);
      break;
    default:
      co_await TutorialApi::NextFirst();
  }
}

}  // namespace

struct SkippedTutorial {
  int value;      // its number
  bool is_first;  // a step of the first tutorial
};

// A tick for each tutorial, and for each step of the first one. The answer is those without a tick, in order.
struct AskTutorials {
  static constexpr WindowLayout kLayout{"debug/TutorialsWindow"};
  using Answer = std::vector<SkippedTutorial>;
};

class TutorialsWindow : public WindowFor<AskTutorials> {
 public:
  void Show(AskTutorials) override;

  void OnClose() override;

 private:
  struct Row {
    SkippedTutorial tutorial;
    Ref<Object> mark;
    bool is_selected = true;
  };
  void Add(std::string name, SkippedTutorial tutorial);
  void WhenClick(size_t row);
  void Tick(Row& row, bool on);

  FIELDS(Ref<Grid>, Grid_);
  std::vector<Row> rows_;
};
COMPONENT(TutorialsWindow)

void TutorialsWindow::Show(AskTutorials) {
  if (state::ThePlayer().tutorial->AreFirstStepsLeft()) {
    // Runs by numeric value from the step that is due now to the one before Finished; steps
    // already done get no row.
    for (auto step = state::ThePlayer().tutorial->NextStep(); step < state::FirstTutorialStep::Finished;
         step = state::FirstTutorialStep{static_cast<int>(step) + 1})
      Add(fmt::format("初 {}", NameOfMember(step)), {static_cast<int>(step), true});
  }
  for (const state::AchievedTutorial type : OpenTutorials())
    Add(std::string(NameOfMember(type)), {static_cast<int>(type), false});
  Grid_->Reposition();
}

void TutorialsWindow::Add(std::string name, SkippedTutorial tutorial) {
  Object& row = Instantiate("debug/TutorialRow", &Grid_->object());
  row.SetName(fmt::format("Tutorial_{}", rows_.size()));
  PartOf<Label>(row, "Label_Name").SetText(name);
  // The size is still the index of the row pushed below. An index stays right when the vector
  // grows, while a pointer to the Row would not.
  PartOf<Button>(row).click.Add(Bind(this, &TutorialsWindow::WhenClick, rows_.size()));
  rows_.push_back({tutorial, *row.Find("Check")});
}

void TutorialsWindow::Tick(Row& row, bool on) {
  row.is_selected = on;
  row.mark->SetActive(on);
}

// In the first tutorial, only the first steps can be skipped: after a step to play, all others are played.
void TutorialsWindow::WhenClick(size_t row) {
  const bool on = !rows_[row].is_selected;
  Tick(rows_[row], on);
  if (!rows_[row].tutorial.is_first) return;
  for (size_t i = 0; i < rows_.size() && rows_[i].tutorial.is_first; ++i) {
    // Keeps the unticked steps in one run from the front. With four ticked steps, a click on row 2
    // unticks 0 to 2; a click on row 1 then leaves 1 to 3 ticked.
    if (i < row) Tick(rows_[i], false);
    if (i > row && on) Tick(rows_[i], true);
  }
}

void TutorialsWindow::OnClose() {
  std::vector<SkippedTutorial> skipped;
  for (const Row& row : rows_) {
    if (!row.is_selected) skipped.push_back(row.tutorial);
  }
  Answer(std::move(skipped));
}

Routine ChooseTutorials() {
  co_await TutorialApi::GetList(Cup::Hidden);
  if (OpenTutorials().empty()) co_return;

  // Must be read before the skipping, which moves the steps on; compared with the state
  // afterwards, it tells whether this run ended the first tutorial.
  const bool was_first = state::ThePlayer().tutorial->AreFirstStepsLeft();
  const std::vector<SkippedTutorial> skipped = co_await Ask(AskTutorials{});
  for (const SkippedTutorial& tutorial : skipped) {
    if (tutorial.is_first) {
      // The value is not needed: the unticked steps begin with the current one, so completing the
      // current step once for each reaches the same steps.
      co_await SkipFirstStep();
    } else {
      co_await TutorialApi::Achieve(state::AchievedTutorial{tutorial.value});
    }
  }
  if (!was_first || state::ThePlayer().tutorial->AreFirstStepsLeft()) co_return;
  co_await TutorialApi::FirstFinished(Cup::Hidden);
  co_await Closed(OkWindow::Open("チュートリアル完了したため再起動します。"));
  TheGame::Reboot();
  // The condition never holds, so the caller does not go on after the reboot was asked for.
  co_await Until([] { return false; });
}

}  // namespace game
