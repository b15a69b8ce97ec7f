// Time, fever, combos and hints of the puzzle, and the partner's skill.

#include <string>
#include <utility>

#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "game/sound/cue_sounds.h"
#include "state/cards/card.h"
#include "state/puzzle/puzzle_chain.h"

namespace game {

using namespace state::PuzzleRules;

// --- time ---

void PuzzleBoard::AddTime(float seconds) {
  constexpr float kAlarm = 5;
  puzzle_.AddTime(seconds);
  View_->ShowTime();
  // The alarm is worked out from the updated time, so added time can also switch it off: if 3
  // seconds on top of 4 leave 7, 7 < 5 is false. Exactly 5 gives no alarm.
  View_->ShowAlarm(puzzle_.IsRunning() && puzzle_.seconds_left < kAlarm);
}

// --- the hint ---

void PuzzleBoard::SetGuide(bool fan_if_none) {
  const state::Pieces chain = state::GetLongestChain(puzzle_);
  if (!chain.empty()) {
    View_->Highlight(chain);
    is_guide_view_ = true;
  } else if (fan_if_none) {
    // Nothing is highlighted in this case, so is_guide_view_ is left alone.
    FoodFan();
  }
}

void PuzzleBoard::HideHint() {
  if (!gives_hints) return;
  guide_view_timer_.Reset();
  // The flag is cleared as it is read, so a highlight is ended once, however often this is called.
  if (std::exchange(is_guide_view_, false)) View_->EndHighlight();
}

void PuzzleBoard::GuideTimerUpdate() {
  // Tick comes last, so the hint timer is only asked while the puzzle runs and isn't counting
  // chains.
  if (!puzzle_.CountsChains() && puzzle_.IsRunning() && guide_view_timer_.Tick()) SetGuide(true);
}

// --- combos ---

void PuzzleBoard::ComboTimerUpdate() {
  if (!combo_timer_.Tick()) return;
  puzzle_.ResetComboCounter();
  View_->ShowCombo();
}

// --- fever ---

void PuzzleBoard::FeverStart() {
  View_->ShowFever();
  View_->ShowFeverEffect(true);
  View_->DarkenBoard(true);
  fever_timer_.Set(puzzle_.fever_time);
  // A combo must not run out during the fever; FeverEnd starts this timer again.
  combo_timer_.Reset();
  TheCueSounds().PlayBgmOnBeat(Bgm::PuzzleFever);
}

void PuzzleBoard::FeverEnd() {
  fever_timer_.Reset();
  // Cleared before the gauge is redrawn and before ResetBackgroundColour asks whether a fever is
  // still on.
  puzzle_.fever_counter = 0;
  View_->ShowFever();
  View_->ShowFeverEffect(false);
  ResetBackgroundColour();
  if (puzzle_.combo_counter > 0) combo_timer_.Set(ComboTime(puzzle_.combo_counter));
  TheCueSounds().PlayBgmOnBeat(Bgm::Puzzle);
}

void PuzzleBoard::FeverUpdate() {
  if (puzzle_.IsFever()) {
    if (fever_timer_.Tick()) return FeverEnd();
    // The gauge shows the share of time left: 2 of 8 seconds elapsed give 1 - 0.25 = 0.75.
    if (fever_timer_.IsRunning()) View_->ShowFever(1 - fever_timer_.Elapsed() / fever_timer_.Interval());
    return;
  }
  // The gauge falls while no food is leaving the board.
  if (!puzzle_.IsRunning() || !puzzle_.leaving.empty()) return fever_remove_timer_.Reset();
  if (!fever_remove_timer_.IsRunning()) fever_remove_timer_.Set(kSecondsToLoseFever);
  // Tick is asked before the counter, so the timer also runs at zero, but the counter never drops
  // below it here. Each time the timer runs out, one point is lost.
  if (!fever_remove_timer_.Tick() || puzzle_.fever_counter == 0) return;
  --puzzle_.fever_counter;
  View_->ShowFever();
}

// Fever and skill may overlap. Whichever ends first leaves the board dark, and the end of the
// other lights it.
void PuzzleBoard::ResetBackgroundColour() {
  if (!puzzle_.IsFever() && !skill_->IsSkillRunning()) View_->DarkenBoard(false);
}

// --- the partner's skill ---

void PuzzleBoard::OnSkillRun() {
  if (!puzzle_.IsSkillOk() || !puzzle_.IsPlaying() || skill_->IsPassiveSkill()) return;
  EndChain();
  puzzle_.ResetSkillCount();
  // The board stays paused as long as cut_in_ holds this object; SkillCutInEnd lets go of it.
  cut_in_ = Pause();
  View_->DarkenBoard(true);
  View_->ShowCutIn(true);
  View_->ShowSkillBackEffect(skill_->BackEffect());
  View_->ShowSkillGauge();
  if (const std::string cue = skill_->CutInSound(); !cue.empty())
    TheCueSounds().PlaySe(GetCueSheetName(SePuzzle::SkillCutIn), cue, false);
  CharacterVoices::PlayPuzzleSkillVoice(puzzle_.card->card_id);
}

void PuzzleBoard::SkillCutInEnd() {
  cut_in_ = nullptr;
  View_->ShowCutIn(false);
  // False means that there is nothing to wait for, so the end is handled at once. Otherwise the
  // skill calls SkillEndCallback itself.
  if (!skill_->RunSkill(SkillTiming::First)) SkillEndCallback();
}

void PuzzleBoard::AutoSkillRun() {
  puzzle_.ResetSkillCount();
  View_->ShowSkillReady(false);
  View_->ShowSkillGauge();
  TheCueSounds().PlaySe(SePuzzle::SkillCutIn);
  CharacterVoices::PlayPuzzleSkillVoice(puzzle_.card->card_id);
}

void PuzzleBoard::SkillEndCallback() {
  // The skill must no longer count as running by now, or the board stays dark.
  ResetBackgroundColour();
  View_->ShowSkillBackEffect({});
}

}  // namespace game
