/*
 * Runs a card's skill on the puzzle board. Create links the skill's stages through next_; the
 * board talks to the first, which passes calls on while its successor runs. Fire prepares a use
 * and starts RunSkillEffect, which plays the effects slot by slot and calls ActOnce at the fitting
 * one. An instant skill ends right after acting, a lasting one when OnFrame sees its time run out.
 * End then fires the next skill or reports through when_done_, and EndNow forces the same steps at
 * once.
 */
#include "game/puzzle/puzzle_skill.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "base/log.h"
#include "game/assets/asset_template.h"
#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/sound/cue_sounds.h"
#include "state/cards/card.h"

namespace game {

using namespace state::PuzzleRules;

namespace {

// By SkillEffectTiming.
constexpr std::string_view kSlots[] = {"cutin", "back",     "all", "range", "rangenext",
                                       "food",  "foodnext", "bom", "remove"};

}  // namespace

// --- set-up ---

PuzzleSkillBase& PuzzleSkill::Create(PuzzleBoard& board) {
  const state::PuzzleSkillSetup setup = board.puzzle().card->skill.Setup();
  Ref<PuzzleSkill> first, last;
  // Stages and effects belong together by index, so a stage without an effect row is left out. An
  // unknown pattern ends the chain there.
  for (size_t i = 0; i < std::min(setup.stages.size(), setup.effects.size()); ++i) {
    PuzzleSkill* skill = AddSkillKind(board.object(), setup.stages[i].pattern._skill_pattern);
    if (!skill) break;
    skill->board_ = &board;
    skill->stage_ = setup.stages[i];
    skill->effect_ = setup.effects[i];
    skill->main_foods_ = setup.level._get_rare_food_num;
    if (last) {
      last->next_ = skill;
      // A later skill reports for the whole chain: it clears the first one's flags and then calls
      // the first one's when_done_, which leads to the board. The flags go first, so the board
      // finds no skill running.
      skill->when_done_ = [first] {
        first->is_running_ = first->is_next_running_ = false;
        first->when_done_();
      };
    } else {
      first = skill;
      skill->when_done_ = Bind(&board, &PuzzleBoard::SkillEndCallback);
    }
    last = skill;
  }
  // The board gets a plain PuzzleSkillBase if no stage gave a skill, so the reference is valid in
  // any case.
  return first ? *first : board.object().Add<PuzzleSkillBase>();
}

// Picks a slot's columns from the effect row: whether it is shown, its sound, and whether the
// board may go on meanwhile. The last value is fixed for slots that have no column for it.
PuzzleSkill::Effect PuzzleSkill::EffectOf(Slot slot) const {
  const wire::PuzzleSkillEffect& row = effect_;
  switch (slot) {
    case Slot::CutIn:
      return {row._cutin_flag, row._cutin_sound_name, false};
    case Slot::Back:
      return {row._back_effect_flag, {}, true};
    case Slot::All:
      return {row._whole_effect_flag, row._whole_sound_name, row._whole_effect_action_flag};
    case Slot::Range:
      return {row._whole_after_range_effect_flag, row._whole_after_sound_name,
              row._whole_after_range_effect_action_flag};
    case Slot::RangeNext:
      return {row._range_end_after_effect_flag, row._range_end_after_sound_name, true};
    case Slot::Food:
      return {row._target_effect_flag, row._target_effect_sound_name, row._target_effect_action_flag};
    case Slot::FoodNext:
      return {row._target_effect_after_end_effect_flag, row._target_effect_after_end_effect_sound_name, true};
    case Slot::Bomb:
      return {row._bom_effect_flag, row._bom_effect_sound_name, false};
    default:
      return {row._select_delete_effect_flag, row._select_delete_effect_sound_name, true};
  }
}

std::string PuzzleSkill::BundleOf(std::string_view part) const {
  const auto card = board_->puzzle().card->card_id;
  // The board's own skill is the first of the chain, so any other is a later one. For card 123 and
  // part "all" the first gives skill/skill00000123/skill00000123_all, the second ends in
  // _none_all.
  const bool is_second = &board_->Skill() != this;
  return fmt::format("skill/skill{0:08}/skill{0:08}_{1}{2}", card, is_second ? "none_" : "", part);
}

std::string PuzzleSkill::BundleOf(Slot slot) const {
  return EffectOf(slot).is_shown ? BundleOf(kSlots[static_cast<size_t>(slot)]) : "";
}

std::string PuzzleSkill::BackEffect() const {
  return BundleOf(Slot::Back);
}

// --- called by the board ---

bool PuzzleSkill::RunSkill(SkillTiming timing, const state::Piece& touched) {
  // Once the second skill has taken over, it alone decides whether this moment fires it.
  if (is_next_running_) return next_->RunSkill(timing, touched);
  // A passive skill answers to Passive and the others to First; another timing returns false and
  // changes nothing.
  const bool is_its_moment = timing == (IsPassiveSkill() ? SkillTiming::Passive : SkillTiming::First);
  if (!is_its_moment || !board_->puzzle().IsRunning()) return false;
  Fire();
  return true;
}

bool PuzzleSkill::IsSkillRunning() const {
  return is_running_ || is_next_running_;
}

bool PuzzleSkill::FillsGauge() const {
  return is_next_running_ ? next_->FillsGauge() : true;
}

int PuzzleSkill::KindToDrop(int planned) const {
  return is_next_running_ ? next_->KindToDrop(planned) : planned;
}

bool PuzzleSkill::MayTouch() const {
  return !is_next_running_ || next_->MayTouch();
}

void PuzzleSkill::SetPaused(bool on) {
  // Passed down the chain even if the next skill isn't running yet, so that both timers agree.
  time_.SetPaused(on);
  if (next_) next_->SetPaused(on);
}

// --- running ---

void PuzzleSkill::Fire() {
  // Has to come first: a show left from the last use would otherwise call ActOnce for this one,
  // and its lit foods would mix with the new ones.
  EndShow();
  is_running_ = true;
  has_to_act_ = true;
  board_->gives_hints = false;
  if (main_foods_ > 0) board_->AddFoundMainFood({}, main_foods_);
  if (Lasts()) time_.Set(Time());
  // Made before the show starts, because Targets and the range effect read their foods from it.
  filter_ = MakeFilter();
  Begin();
  // The foods that it aims at must not move before it acts.
  if (Aims()) SetBoardPaused(true);
  show_ = Start(RunSkillEffect());
}

// Ends what is left of its last use, also of the second skill's.
void PuzzleSkill::EndShow() {
  show_.Stop();
  pause_ = nullptr;
  ClearLight();
  if (next_) next_->EndShow();
}

void PuzzleSkill::ClearLight() {
  // An effect on a food may already have been destroyed with it, so its reference can be empty.
  for (const auto& effect : shown_) {
    if (effect) effect->Destroy();
  }
  shown_.clear();
  range_.clear();
  reached_.clear();
  bomb_ = nullptr;
  has_light_ = false;
}

void PuzzleSkill::ActOnce() {
  // Acts once per Fire, though it is called after a slot, at the end of the show and from EndNow.
  // The first of these wins.
  if (!std::exchange(has_to_act_, false)) return;
  base::Log(base::LogLevel::Debug, "skill: acts");
  // The pause is dropped before Act, so a skill doesn't act on a board that it still holds.
  SetBoardPaused(false);
  Act();
  board_->View().EndHighlight();
  board_->gives_hints = true;
  board_->HideHint();
  if (!Lasts()) End();
}

void PuzzleSkill::End() {
  if (next_) {
    // Set before Fire: should the second skill finish within that call, when_done_ clears the
    // flag, and setting it afterwards would leave it on.
    is_next_running_ = true;
    next_->Fire();
  } else {
    is_running_ = false;
    when_done_();
  }
}

void PuzzleSkill::EndNow() {
  // Stops the light where it is, then acts if that hasn't happened yet. A lasting skill is timed
  // out by hand. Either way End may have fired the second skill, so that one is ended last.
  range_time_.Reset();
  ActOnce();
  if (time_.IsRunning()) {
    time_.Reset();
    SkillTimeUp();
    End();
  }
  if (is_next_running_) next_->EndNow();
}

void PuzzleSkill::OnFrame(float delta) {
  RangeUpdate();
  // The second skill is updated here, too: its time is meant to run twice as fast.
  if (is_next_running_) return next_->OnFrame(delta);
  // This is the end of a lasting skill. An instant one has no time set and ends in ActOnce.
  if (!time_.Tick()) return;
  SkillTimeUp();
  End();
}

// Doesn't pause the board after time-up, because the bonuses need it, nor while the second skill runs: the
// two skills would wait for each other for ever.
void PuzzleSkill::SetBoardPaused(bool on) {
  // The new pause is taken before the old one is let go, so the board doesn't move between two
  // effects that both pause it.
  pause_ = on && board_->puzzle().IsRunning() && !is_next_running_ ? board_->Pause() : nullptr;
}

// --- its effects ---

Routine PuzzleSkill::RunSkillEffect() {
  AssetBundles& bundles = TheAssetBundles();
  constexpr auto kType = ArtKinds::AssetType::Puzzle;
  // Starts at All, so the cut-in and the back effect, which come before it, are not played here.
  for (int i = static_cast<int>(Slot::All); i < static_cast<int>(Slot::Max); ++i) {
    const auto slot = static_cast<Slot>(i);
    const Effect effect = EffectOf(slot);
    if (!effect.is_shown && slot != Slot::Remove) continue;  // the last one may consist of a sound only
    AssetRef asset;
    if (effect.is_shown) {
      // Keep the board paused between these two effects, so that the marked foods stay in place.
      const bool is_before_bomb = slot == Slot::FoodNext && bundles.IsDownloaded(BundleOf(Slot::Bomb), kType);
      // Set before the load below, so the board already stands still while the effect is being
      // fetched.
      SetBoardPaused(!effect.is_playing_ok || is_before_bomb);
      asset = co_await bundles.GetDownloadedAssetBundle(BundleOf(slot), kType);
    }
    base::Log(base::LogLevel::Debug,
              fmt::format("skill: {}{}, {}, sound \"{}\"", kSlots[static_cast<size_t>(slot)],
                          asset ? "" : " unseen", pause_ ? "paused" : "goes on", effect.sound));
    if (!effect.sound.empty())
      TheCueSounds().PlaySe(GetCueSheetName(SePuzzle::SkillCutIn), effect.sound, false);
    if (asset) co_await Show(slot, std::move(asset));
    // Goes on once the pauses on the board are just this skill's own: 1 if it holds one, otherwise
    // 0.
    co_await Until([this] { return board_->puzzle().pauses == (pause_ ? 1 : 0); });  // nothing else pauses it
    if (effect.is_shown && ActsAfter(slot)) ActOnce();
  }
  // Catches a skill for which no shown slot was the moment to act. It has to precede ClearLight,
  // which empties the light that Reached filters by.
  ActOnce();
  ClearLight();
  SetBoardPaused(false);
}

Routine PuzzleSkill::Show(Slot slot, AssetRef effect) {
  const std::string bundle = BundleOf(slot);
  // A bomb isn't played as an effect: MakeBomb uses it.
  if (slot == Slot::Bomb) bomb_ = std::move(effect);
  if (slot == Slot::Bomb || slot == Slot::Remove) co_return;
  Ref<Object> last;
  if (slot == Slot::Food || slot == Slot::FoodNext) {
    const state::Pieces targets = Targets();
    // Lights the targets together, unless the range effect has already begun to light them one by
    // one.
    if (slot == Slot::Food && !has_light_) {
      has_light_ = true;
      reached_ = targets;
      board_->View().Highlight(reached_);
    }
    for (const state::Piece& food : targets) {
      last = &InstantiateAsset(effect, bundle, &board_->Foods().Of(*food).object());
      // Fits the effect to the food: one twice as large as kPieceSize gets a scale of 2.
      const float scale = food->Size() / kPieceSize;
      last->SetScale({scale, scale, 1});
      shown_.push_back(last);
    }
  } else {
    last = &InstantiateAsset(effect, bundle, &board_->View().EffectPanel());
    shown_.push_back(last);
    if (slot == Slot::Range) SkillEffectRangeRun();
  }
  // The effects on the foods start together, so waiting for the last is enough. Without targets
  // there is nothing to wait for.
  auto* player = last ? last->GetBelow<AnimationController>() : nullptr;
  if (!player) co_return;
  co_await player->Ended();  // or destroyed with its food
}

// The light reaches the foods one by one.
void PuzzleSkill::SkillEffectRangeRun() {
  // The light is chased only over a paused board; when the board goes on, the foods are lit by the
  // later Food slot, if shown.
  if (EffectOf(Slot::Range).is_playing_ok || !Aims()) return;
  has_light_ = true;
  const float start = effect_._range_start, end = effect_._range_end, pause = effect_._next_line_wait_time;
  const std::vector<state::Pieces>& groups = filter_->GetPatternBuffer();
  const bool is_double = filter_->IsDoubleLine();
  // Two lines share the time that is left after the pause between them. With start 0.2, end 1.2
  // and pause 0.2, each gets 0.4: the first runs from 0.2 to 0.6, the second from 0.8 to 1.2.
  const float chase = is_double ? (end - start - pause) / 2 : end - start;
  const float latest = is_double ? end : end - start;
  float from = start;
  for (size_t line = 0; line < std::min<size_t>(groups.size(), is_double ? 2 : 1); ++line) {
    const std::vector<float> times = filter_->GetLineEffectTiming(groups[line], line, latest, from, chase);
    for (size_t i = 0; i < times.size(); ++i) range_.push_back({times[i], groups[line][i]});
    from += pause + chase;
  }
  // RangeUpdate takes foods from the front and stops at the first that isn't due, so they must be
  // in order of time. The stable sort keeps the pattern's order among equal times.
  std::ranges::stable_sort(range_, {}, &Reach::second);
  range_time_.Set(end);
}

void PuzzleSkill::RangeUpdate() {
  if (!range_time_.IsRunning()) return;
  const bool has_ended = range_time_.Tick();
  // Finds the first food that isn't due: at 0.5, times of 0.2, 0.4 and 0.6 light two foods. When
  // the timer ends, the rest count as due, whatever their times.
  const auto next = std::ranges::find_if(
      range_, [&](const Reach& reach) { return !has_ended && reach.second >= range_time_.Elapsed(); });
  if (next == range_.begin()) return;
  for (auto reach = range_.begin(); reach != next; ++reach) reached_.push_back(reach->food);
  range_.erase(range_.begin(), next);
  board_->View().Highlight(reached_);
}

Object* PuzzleSkill::MakeBomb(Object& parent) const {
  // Gives a bomb only between its slot in the show and ClearLight, and null if its effect wasn't
  // shown or loaded.
  return bomb_ ? &InstantiateAsset(bomb_, BundleOf(Slot::Bomb), &parent) : nullptr;
}

// --- its targets ---

state::SkillReach PuzzleSkill::Filter(state::SkillTarget target, int count) const {
  return {board_->puzzle(), Distance(), target, count,
          static_cast<state::SkillPosition>(stage_.pattern._effect_pattern)};
}

state::Pieces PuzzleSkill::Targets() {
  state::Pieces targets;
  if (!Aims()) return targets;
  const state::Pieces& board = board_->puzzle().pieces;
  for (const state::Pieces& group : filter_->GetPatternBuffer()) {
    // The filter may still list foods that have left the board since it was made, so those are
    // dropped. A food in two groups is kept twice.
    std::ranges::copy_if(group, std::back_inserter(targets),
                         [&](const state::Piece& food) { return std::ranges::count(board, food) > 0; });
  }
  return targets;
}

state::Pieces PuzzleSkill::Reached() {
  state::Pieces reached = Targets();
  // Once a light has begun, only lit foods count: with three of five targets lit, three are
  // returned. A chase cut short by EndNow therefore leaves the others out. Without a light all
  // targets count.
  if (has_light_)
    std::erase_if(reached, [&](const state::Piece& food) { return std::ranges::count(reached_, food) == 0; });
  return reached;
}

}  // namespace game
