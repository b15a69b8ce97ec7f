/*
 * Sets up a puzzle through state::Debug::puzzle and starts it. The handlers of lists and buttons
 * write to those shared settings, ShowButtons colours the labels from them, and OnGameStart turns
 * them into a stage when the screen is shown. DebugFrameRate is put over the board if plus_view is
 * on.
 */
#include "game/debug/puzzle_test_screen.h"

#include <fmt/format.h>

#include <algorithm>
#include <climits>
#include <cstdint>
#include <string>
#include <utility>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/the_game.h"
#include "game/menu/main_menu.h"
#include "game/puzzle/puzzle_game.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/puzzle/puzzle_result.h"
#include "game/puzzle/puzzle_screens.h"
#include "game/sound/cue_sounds.h"
#include "wire/structures/master_puzzle.h"

namespace game {
namespace {

// Passes each label's index to is_chosen; chosen labels turn green, the others black.
void Colour(const std::vector<Ref<Label>>& labels, auto is_chosen) {
  for (size_t i = 0; i < labels.size(); ++i)
    labels[i]->SetColour(Colour::FromRgba(is_chosen(static_cast<int>(i)) ? 0x1E9A3CFF : 0x000000FF));
}

// Text that isn't a number counts as 0.
template <typename Number>
Number ValueOf(const PopupList& list) {
  return base::ReadNumber<Number>(list.value()).value_or(0);
}

state::PuzzleStage MakeStage() {
  constexpr int kChains = 5;
  const auto& chosen = state::Debug::puzzle;
  wire::Stage row;
  // The gimmicks are sorted, so the last is the highest: {2, 5} gives stage 6, and none gives
  // stage 1.
  row._id = chosen.gimmick.empty() ? 1 : static_cast<uint64_t>(chosen.gimmick.back() + 1);
  row._mode = chosen.counts_chains;
  // The limit is a number of chains or of seconds, depending on the mode.
  row._mode_limit = chosen.counts_chains ? kChains : chosen.game_time;
  row._level_up_combo_num = 7;
  row._fever_time = 10;
  row._fever_up_time = 5;
  row._fever_vege_num = 30;
  state::PuzzleStage stage(row);
  stage.gimmick_id = chosen.gimmick;
  stage.food_id = {1001, 1002, 1003, 1004, 1005};
  // Keeps the first foods: 3 leaves 1001 to 1003. A count above five would add foods with id 0.
  stage.food_id.resize(static_cast<size_t>(chosen.food_pattern_count));
  return stage;
}

}  // namespace

COMPONENT(PuzzleTestScreen)

void PuzzleTestScreen::OnStart() {
  auto& menu = *TheWorld().FindComponent<MainMenu>();
  menu.Init(MenuButton::Food);  // the result shows the menu's awning
  menu.Active(false);
  ListsShow();
  ShowButtons();
}

// --- the lists ---

void PuzzleTestScreen::ListsShow() {
  const state::DebugPuzzle chosen = state::Debug::puzzle;  // a copy: each list reports its new value
  // Forces the index into the list's range; the list needs at least one item.
  const auto show = [](PopupList& list, int index) {
    const auto last = static_cast<int>(list.items().size()) - 1;
    list.SetValue(list.items()[static_cast<size_t>(std::clamp(index, 0, last))]);
  };
  for (size_t i = 0; i < 2; ++i) {
    // Skill ids start at 1 and items at 0, so skill 3 is item 2. A negative id means no skill;
    // INT_MAX is clamped to the last item.
    show(*PopSkill_[i], chosen.skill_id[i] < 0 ? INT_MAX : chosen.skill_id[i] - 1);
    PopSkillTime_[i]->SetValue(fmt::to_string(static_cast<int>(chosen.skill_time[i])));
    PopSkillRange_[i]->SetValue(fmt::to_string(chosen.skill_range[i]));
    PopSkillValue_[i]->SetValue(fmt::to_string(chosen.skill_value[i]));
    show(*PopSkillType_[i], chosen.skill_type[i]);
    show(*PopSkillTarget_[i], chosen.skill_target[i]);
  }
  PopScore_->SetValue(fmt::to_string(chosen.base_score));
  // Each SetValue can lead to OnListChange, which reads all lists, including those not yet set.
  // Putting the copy back undoes what that wrote.
  state::Debug::puzzle = chosen;
}

// Reads every list again, since the call doesn't say which one changed.
void PuzzleTestScreen::OnListChange() {
  constexpr int kLastSkill = 11;
  auto& chosen = state::Debug::puzzle;
  for (size_t i = 0; i < 2; ++i) {
    const int skill = PopSkill_[i]->Index() + 1;
    // The reverse of ListsShow: items 0 to 10 are skills 1 to 11, and any later item is -1.
    chosen.skill_id[i] = skill > kLastSkill ? -1 : skill;
    chosen.skill_time[i] = ValueOf<float>(*PopSkillTime_[i]);
    chosen.skill_range[i] = ValueOf<int>(*PopSkillRange_[i]);
    chosen.skill_value[i] = ValueOf<int>(*PopSkillValue_[i]);
    chosen.skill_type[i] = PopSkillType_[i]->Index();
    chosen.skill_target[i] = PopSkillTarget_[i]->Index();
  }
  chosen.base_score = ValueOf<int>(*PopScore_);
}

// --- the buttons ---

void PuzzleTestScreen::ShowButtons() {
  const auto& chosen = state::Debug::puzzle;
  Colour(LabelGimmick_, [&](int number) {
    // Label 0 stands for no gimmick, so label n belongs to gimmick n.
    return number == 0 ? chosen.gimmick.empty() : std::ranges::count(chosen.gimmick, number) > 0;
  });
  // Foods and times count down from the first label: label 2 means 3 foods, or 40 seconds.
  Colour(LabelFood_, [&](int i) { return chosen.food_pattern_count == 5 - i; });
  Colour(LabelTime_, [&](int i) { return chosen.game_time == 60 - 10 * i; });
  // The second label is the mode that counts chains, whereas for plus_view the first label means
  // on.
  Colour(LabelGameMode_, [&](int i) { return chosen.counts_chains == (i == 1); });
  Colour(LabelPlusView_, [&](int i) { return chosen.plus_view == (i == 0); });
}

void PuzzleTestScreen::OnGimmickOff() {
  state::Debug::puzzle.gimmick.clear();
  ShowButtons();
}

void PuzzleTestScreen::OnGimmick(int number) {
  std::vector<int>& all = state::Debug::puzzle.gimmick;
  // Toggles: erasing nothing means the number was absent, so it is added. With {1, 4}, 3 gives {1,
  // 3, 4}, and 3 again removes it. Inserting at the lower bound keeps the order that MakeStage
  // relies on.
  if (std::erase(all, number) == 0) all.insert(std::ranges::lower_bound(all, number), number);
  ShowButtons();
}

void PuzzleTestScreen::OnFood(int kinds) {
  state::Debug::puzzle.food_pattern_count = kinds;
  ShowButtons();
}

void PuzzleTestScreen::OnTime(int seconds) {
  state::Debug::puzzle.game_time = seconds;
  ShowButtons();
}

void PuzzleTestScreen::OnGameMode(bool counts_chains) {
  state::Debug::puzzle.counts_chains = counts_chains;
  ShowButtons();
}

void PuzzleTestScreen::OnPlusView(bool on) {
  state::Debug::puzzle.plus_view = on;
  ShowButtons();
}

void PuzzleTestScreen::OnTitle() {
  TheGame::Reboot();
}

void PuzzleTestScreen::OnGameStart() {
  constexpr int kToFillGauge = 15;  // main foods
  TheCueSounds().Stop();
  const Ref<PuzzleScreens> host = PuzzleScreens::Of(*this);
  host->ShowScreen(std::string(PuzzleGame::kLayout), [host](Object& screen) {
    auto& game = PartOf<PuzzleGame>(screen);
    game.did_give_up = [host] { host->ShowMap(); };
    // The screen is held by reference; the game that keeps this callback is part of that screen.
    game.did_finish = [&screen](state::FinishedPuzzle played) {
      PuzzleResult::Open(screen, std::move(played));
      TheWorld().FindComponent<MainMenu>()->Header().PlayInitialAnimation();
    };
    game.Init(MakeStage(), {});
    game.puzzle().base_score = state::Debug::puzzle.base_score;
    game.puzzle().skill_counter_max = kToFillGauge;
    if (state::Debug::puzzle.plus_view) DebugFrameRate::CreateAddChild(game.board().View().EffectPanel());
  });
}

// --- the frame rate ---

void DebugFrameRate::CreateAddChild(Object& parent) {
  Object::Make("DebugFrameRate", &parent).Add<DebugFrameRate>();
}

void DebugFrameRate::OnCreate() {
  auto& label = object().Add<Label>();
  label.SetFont(30);
  label.SetDepth(100);
  label.SetSize({300, 100});
  label.SetColour(Colour::FromRgba(0x000000FF));
  object().SetPosition({0, 320, 0});
}

// Counts frames until at least half a second has passed, then divides by the time that really
// passed, not by kPause: 33 frames in 0.55 seconds show as 60.00 fps.
void DebugFrameRate::OnFrame(float) {
  constexpr double kPause = 0.5;
  ++count_;
  const double passed = TheClock().RealTime() - prev_time_;
  if (passed < kPause) return;
  Get<Label>()->SetText(fmt::format("{:.2f} fps", count_ / passed));
  count_ = 0;
  prev_time_ = TheClock().RealTime();
}

}  // namespace game
