/*
 * Sets up a puzzle game from lists and buttons and starts it. The choices live in
 * GameDataDebugInfo::Puzzle, reached through Chosen(), and not in the view: handlers write there,
 * and ShowLists and ShowButtons bring the screen in line with it. OnGameStart makes a stage from
 * the choices and passes it to the PuzzleController in the new screen. DebugFrameRate is a
 * separate component that is put over the game if PlusView is on.
 */
#include "game/debug/ui_debug_puzzle_view.h"

#include <fmt/format.h>

#include <climits>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/app_mng.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_result_controller.h"
#include "game/puzzle/puzzle_scene_base.h"
#include "game/puzzle/puzzle_view.h"
#include "game/sound/cue_sound_manager.h"
#include "wire/structures/master_puzzle.h"

namespace game {
namespace {

// Returns a reference, so what is written through it changes the shared choices at once; ShowLists
// takes a copy for that reason.
DebugPuzzle& Chosen() {
  return GameDataDebugInfo::Puzzle;
}

// Asks isChosen with the position of each label, so the order of the labels decides which choice
// each one stands for.
void Colour(const std::vector<Ref<Label>>& labels, auto isChosen) {
  for (size_t i = 0; i < labels.size(); ++i)
    labels[i]->SetColour(Colour::FromRgba(isChosen(static_cast<int>(i)) ? 0x1E9A3CFF : 0x000000FF));
}

// An entry that cannot be read as a number counts as 0.
template <typename Number>
Number ValueOf(const PopupList& list) {
  return base::ReadNumber<Number>(list.value()).value_or(0);
}

PuzzleStageMasterData MakeStage() {
  constexpr int kChains = 5;
  const auto& chosen = Chosen();
  wire::Stage row;
  // OnGimmick keeps the numbers ascending, so back() is the highest: gimmicks 2 and 5 give id 6,
  // and none gives id 1.
  row._id = chosen.Gimmick.empty() ? 1 : static_cast<uint64_t>(chosen.Gimmick.back() + 1);
  row._mode = chosen.CountsChains;
  // The limit is a number of chains or the chosen time, depending on the mode set above.
  row._mode_limit = chosen.CountsChains ? kChains : chosen.GameTime;
  row._level_up_combo_num = 7;
  row._fever_time = 10;
  row._fever_up_time = 5;
  row._fever_vege_num = 30;
  PuzzleStageMasterData stage(row);
  stage.GimmickId = chosen.Gimmick;
  stage.FoodId = {1001, 1002, 1003, 1004, 1005};
  // Cuts the five foods down to the chosen count: 3 leaves 1001 to 1003. A count above 5 would add
  // foods with id 0.
  stage.FoodId.resize(static_cast<size_t>(chosen.FoodPutternCount));
  return stage;
}

}  // namespace

void UIDebugPuzzleView::Describe(Description& d) {
  using V = UIDebugPuzzleView;
  d.Fields<&V::LblGimmick_, &V::LblFood_, &V::LblTime_, &V::LblGameMode_, &V::LblPlusView_, &V::PopSkill_,
           &V::PopSkillTime_, &V::PopSkillRange_, &V::PopSkillValue_, &V::PopSkillType_, &V::PopSkillTarget_,
           &V::PopScore_>();
  d.Handlers<&V::OnGimmickOff, &V::OnGimmick, &V::OnFood, &V::OnTime, &V::OnGameMode, &V::OnPlusView,
             &V::OnListChange, &V::OnTitle, &V::OnGameStart>();
}
COMPONENT(UIDebugPuzzleView)

void UIDebugPuzzleView::OnStart() {
  auto& menu = *World::Inst().FindComponent<UIMainMenuController>();
  menu.Init(UIMainMenuModel::Button::Food);  // the result shows its awning
  menu.Active(false);
  ShowLists();
  ShowButtons();
}

// --- the lists ---

void UIDebugPuzzleView::ShowLists() {
  // Setting a value leads to OnListChange, which reads all lists, including those not yet set.
  // Reading from a copy keeps such half-shown values out of the lists still to come.
  const DebugPuzzle chosen = Chosen();  // every list tells of its new value
  const auto show = [](PopupList& list, int index) {
    const auto last = static_cast<int>(list.items().size()) - 1;
    // Indices out of range land on the nearest end. The list needs at least one entry, as
    // otherwise the upper bound would be -1.
    list.SetValue(list.items()[static_cast<size_t>(std::clamp(index, 0, last))]);
  };
  for (size_t i = 0; i < 2; ++i) {
    // Skill ids count from 1 and entries from 0, so skill 3 is entry 2. A negative id means the
    // last entry, which INT_MAX reaches through the clamp.
    show(*PopSkill_[i], chosen.SkillId[i] < 0 ? INT_MAX : chosen.SkillId[i] - 1);
    PopSkillTime_[i]->SetValue(fmt::to_string(static_cast<int>(chosen.SkillTime[i])));
    PopSkillRange_[i]->SetValue(fmt::to_string(chosen.SkillRange[i]));
    PopSkillValue_[i]->SetValue(fmt::to_string(chosen.SkillValue[i]));
    show(*PopSkillType_[i], chosen.SkillType[i]);
    show(*PopSkillTarget_[i], chosen.SkillTarget[i]);
  }
  PopScore_->SetValue(fmt::to_string(chosen.BaseScore));
  // Puts back what the lists' own reports have overwritten in the meantime.
  Chosen() = chosen;
}

void UIDebugPuzzleView::OnListChange() {
  constexpr int kLastSkill = 11;
  auto& chosen = Chosen();
  for (size_t i = 0; i < 2; ++i) {
    const int skill = PopSkill_[i]->Index() + 1;
    // The reverse of ShowLists: entries 0 to 10 are skills 1 to 11, and entry 11 gives 12, which
    // is past the last skill and is stored as -1.
    chosen.SkillId[i] = skill > kLastSkill ? -1 : skill;
    chosen.SkillTime[i] = ValueOf<float>(*PopSkillTime_[i]);
    chosen.SkillRange[i] = ValueOf<int>(*PopSkillRange_[i]);
    chosen.SkillValue[i] = ValueOf<int>(*PopSkillValue_[i]);
    chosen.SkillType[i] = PopSkillType_[i]->Index();
    chosen.SkillTarget[i] = PopSkillTarget_[i]->Index();
  }
  chosen.BaseScore = ValueOf<int>(*PopScore_);
}

// --- the buttons ---

void UIDebugPuzzleView::ShowButtons() {
  const auto& chosen = Chosen();
  Colour(LblGimmick_, [&](int number) {
    return number == 0 ? chosen.Gimmick.empty() : std::ranges::count(chosen.Gimmick, number) > 0;
  });
  // The labels run downwards from five kinds: label 0 is 5, label 2 is 3.
  Colour(LblFood_, [&](int i) { return chosen.FoodPutternCount == 5 - i; });
  // Label 0 is 60 seconds, and each further one 10 less, so label 3 is 30.
  Colour(LblTime_, [&](int i) { return chosen.GameTime == 60 - 10 * i; });
  Colour(LblGameMode_, [&](int i) { return chosen.CountsChains == (i == 1); });
  Colour(LblPlusView_, [&](int i) { return chosen.PlusView == (i == 0); });
}

void UIDebugPuzzleView::OnGimmickOff() {
  Chosen().Gimmick.clear();
  ShowButtons();
}

void UIDebugPuzzleView::OnGimmick(int number) {
  std::vector<int>& all = Chosen().Gimmick;
  // Works as a switch: a number that is there is removed, otherwise it goes to its sorted place.
  // With 1 and 4 chosen, 3 gives 1, 3, 4, and 3 again gives 1, 4. MakeStage relies on the order.
  if (std::erase(all, number) == 0) all.insert(std::ranges::lower_bound(all, number), number);
  ShowButtons();
}

void UIDebugPuzzleView::OnFood(int kinds) {
  Chosen().FoodPutternCount = kinds;
  ShowButtons();
}

void UIDebugPuzzleView::OnTime(int seconds) {
  Chosen().GameTime = seconds;
  ShowButtons();
}

void UIDebugPuzzleView::OnGameMode(bool countsChains) {
  Chosen().CountsChains = countsChains;
  ShowButtons();
}

void UIDebugPuzzleView::OnPlusView(bool on) {
  Chosen().PlusView = on;
  ShowButtons();
}

void UIDebugPuzzleView::OnTitle() {
  AppMng::Reboot();
}

void UIDebugPuzzleView::OnGameStart() {
  CueSoundManager::Instance().Stop();
  const Ref<PuzzleSceneBase> host = PuzzleSceneBase::GetClass(*this);
  // The callbacks hold the host and the screen but not this view, so they do not depend on the
  // view still being there when the game ends.
  host->ChangePuzzleScene(std::string(PuzzleController::kLayout), [host](Object& screen) {
    auto& game = PartOf<PuzzleController>(screen);
    // Both endings are set before Init, so the game has them from its start.
    game.DidGiveUp = [host] { host->ShowStageSelect(); };
    game.DidEnd = [&screen](PuzzleResultModel played) {
      PuzzleResultController::Open(screen, std::move(played));
      World::Inst().FindComponent<UIMainMenuController>()->HeaderView().PlayInitialAnimation();
    };
    game.Init(MakeStage(), {});
    // The base score has no place in the stage and goes to the model directly, after Init.
    game.model().BaseScore = Chosen().BaseScore;
    if (Chosen().PlusView) DebugFrameRate::CreateAddChild(game.View().EffectPanel());
  });
}

// --- the frame rate ---

void DebugFrameRate::CreateAddChild(Object& parent) {
  Object::Make("DebugFrameRate", &parent).Add<DebugFrameRate>();
}

// Adds the Label to its own object; OnFrame fetches it from there to write the number.
void DebugFrameRate::OnCreate() {
  auto& label = object().Add<Label>();
  label.SetFont(30);
  label.SetSize({300, 100});
  label.SetColour(Colour::FromRgba(0x000000FF));
  object().SetPosition({0, 320, 0});
}

void DebugFrameRate::OnFrame(float) {
  constexpr double kPause = 0.5;
  ++_count;
  // Measured with the real clock and not with the frame's delta, which is ignored.
  const double passed = TheClock().RealTime() - _prevTime;
  if (passed < kPause) return;
  // The mean since the last display: 30 frames in 0.5 seconds show as 60.00 fps.
  Get<Label>()->SetText(fmt::format("{:.2f} fps", _count / passed));
  _count = 0;
  _prevTime = TheClock().RealTime();
}

}  // namespace game
