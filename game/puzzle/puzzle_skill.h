#pragma once
// A running skill of the partner: its values, its light, and its action.

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/assets/asset_bundles.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "game/uikit/animation_controller.h"
#include "state/cards/card_skill.h"
#include "state/common/timer.h"
#include "state/puzzle/skill_reach.h"

namespace game {

class PuzzleBoard;

// The effects of a skill, in the order in which they play; the first two belong to the board.
enum class SkillEffectTiming { CutIn, Back, All, Range, RangeNext, Food, FoodNext, Bomb, Remove, Max };

// One skill of a card. When it is used, its effects play one after the other; after one of them it acts,
// once. A lasting skill then continues until its time is over. The card's second skill, if there is one,
// comes next.
//
// The kinds of skills are in puzzle_skill_kinds.cpp.
class PuzzleSkill : public PuzzleSkillBase {
 public:
  // Creates the skill of the game's partner; without one at this level, the base, which does nothing.
  static PuzzleSkillBase& Create(PuzzleBoard& board);

  bool RunSkill(SkillTiming timing, const state::Piece& touched) override;
  bool IsSkillRunning() const override;
  bool FillsGauge() const override;
  int KindToDrop(int chosen) const override;
  bool MayTouch() const override;
  void SetPaused(bool on) override;
  void EndNow() override;
  std::string CutInSound() const override { return effect_._cutin_sound_name; }
  std::string BackEffect() const override;

  void OnFrame(float delta) override;

 protected:
  using Slot = SkillEffectTiming;

  // --- for each kind to override ---
  // Called when it is used, before its effects.
  virtual void Begin() {}
  // Called after the effect that ActsAfter names, or at the end if that is missing.
  virtual void Act() {}
  virtual bool ActsAfter(Slot slot) const { return false; }
  // Whether it continues after Act, until its time is over.
  virtual bool Lasts() const { return false; }
  virtual void SkillTimeUp() {}
  // Whether it aims at foods, and pauses the board until it has acted.
  virtual bool Aims() const { return true; }
  virtual state::SkillReach MakeFilter() const { return Filter(Target(), Count()); }
  state::SkillReach Filter(state::SkillTarget target, int count) const;

  PuzzleBoard& board() const { return *board_; }
  // Its targets that are still on the board.
  state::Pieces Targets();
  // The targets that its light has reached; all targets if it has no light.
  state::Pieces Reached();
  state::SkillReach& filter() { return *filter_; }
  int Distance() const { return stage_.strength._effect_area; }
  int Count() const { return static_cast<int>(stage_.strength._effect_value); }
  float Time() const { return stage_.strength._effect_time; }  // seconds
  state::SkillTarget Target() const { return static_cast<state::SkillTarget>(stage_.pattern._target_type); }
  // Creates the bomb of its last effect below `parent`; null if there is none.
  Object* MakeBomb(Object& parent) const;
  // How far its bombs reach.
  float BlastDistance() const { return static_cast<float>(Distance()) * (1 / 180.f); }
  bool IsRunning() const { return is_running_; }
  // The name of the bundle with this part of its effects.
  std::string BundleOf(std::string_view part) const;

 private:
  struct Effect {
    bool is_shown;
    std::string sound;
    bool is_playing_ok;  // the board isn't paused meanwhile
  };
  Effect EffectOf(Slot slot) const;
  std::string BundleOf(Slot slot) const;

  void Fire();
  void EndShow();
  void ClearLight();
  void ActOnce();
  void End();
  void SetBoardPaused(bool on);
  Routine RunSkillEffect();
  Routine Show(Slot slot, AssetRef effect);
  void SkillEffectRangeRun();
  void RangeUpdate();

  Ref<PuzzleBoard> board_;
  state::PuzzleSkillSetup::Stage stage_;
  wire::PuzzleSkillEffect effect_;
  int main_foods_ = 0;  // yielded by each use
  Ref<PuzzleSkill> next_;
  std::function<void()> when_done_;

  bool is_running_ = false, is_next_running_ = false;
  bool has_to_act_ = false;
  std::shared_ptr<void> pause_;  // pauses the board
  state::Timer time_;
  RoutineHandle show_;
  AssetRef bomb_;
  std::vector<Ref<Object>> shown_;  // its effects; those on a food must not outlive it

  std::optional<state::SkillReach> filter_;
  struct Reach {
    float second;
    state::Piece food;
  };
  std::vector<Reach> range_;  // what the light hasn't reached yet, the next one first
  state::Timer range_time_;
  state::Pieces reached_;
  bool has_light_ = false;
};

// Adds the kind with this number, PuzzleSkillPattern::_skill_pattern, to the object; null if there is none.
PuzzleSkill* AddSkillKind(Object& object, int skill_pattern);

}  // namespace game
