/*
 * Gathers a card's puzzle skill from several master tables. The constructor fills what describes
 * the skill and remembers the card level; Setup uses that level later to collect the stages,
 * effects and level row. Rows that depend on the card level are chosen by InForce.
 */
#include "state/cards/card_skill.h"

#include <algorithm>

#include "state/common/debug.h"
#include "state/tables/master.h"

namespace state {
namespace {

// The last row that is unlocked at a card level; null if none is. The rows must be sorted by that level.
template <typename Row>
const Row* InForce(const std::vector<const Row*>& rows, int card_level) {
  // The count serves as a position, hence the need for sorted rows: with unlock levels 1, 20 and
  // 40, card level 25 counts two and takes rows[1].
  const auto unlocked =
      std::ranges::count_if(rows, [&](const Row* row) { return row->_unlock_lv <= card_level; });
  return unlocked == 0 ? nullptr : rows[unlocked - 1];
}

std::vector<PuzzleSkillSetup::Stage> ChosenForTesting() {
  const DebugPuzzle& chosen = Debug::puzzle;
  std::vector<PuzzleSkillSetup::Stage> stages;
  // The first negative skill id ends the list. The other arrays are read at the same index, so
  // they must be at least as long as the used part of skill_id.
  for (size_t i = 0; i < chosen.skill_id.size() && chosen.skill_id[i] >= 0; ++i) {
    PuzzleSkillSetup::Stage stage;
    stage.pattern._skill_pattern = chosen.skill_id[i];
    stage.pattern._effect_pattern = chosen.skill_type[i];
    stage.pattern._target_type = chosen.skill_target[i];
    stage.strength._effect_area = chosen.skill_range[i];
    stage.strength._effect_value = static_cast<float>(chosen.skill_value[i]);
    stage.strength._effect_time = chosen.skill_time[i];
    stages.push_back(stage);
  }
  return stages;
}

}  // namespace

CardSkill::CardSkill(wire::Id<wire::PuzzleSkill> skill_id, int card_level)
    : skill_id(skill_id), card_level_(card_level) {
  if (const auto* skill = master::Find<wire::PuzzleSkill>(skill_id)) {
    name = skill->_name;
    text = skill->_flavor_text;
  }
  const auto levels = master::Where(&wire::PuzzleSkillLevelInfo::_puzzle_skill_id, skill_id);
  // The skill level is the number of unlocked rows, so it is 0 before the first unlock; use_count
  // then stays 0 too.
  level = static_cast<int>(
      std::ranges::count_if(levels, [&](const auto* level) { return level->_unlock_lv <= card_level; }));
  if (const auto* level = InForce(levels, card_level)) use_count = level->_need_trigger_num;
}

PuzzleSkillSetup CardSkill::Setup() const {
  PuzzleSkillSetup setup;
  for (const auto* effect : master::Where(&wire::PuzzleSkillEffect::_puzzle_skill_id, skill_id)) {
    setup.effects.push_back(*effect);
  }
  std::ranges::stable_sort(setup.effects, {}, &wire::PuzzleSkillEffect::_order_no);

  auto patterns = master::Where(&wire::PuzzleSkillPattern::_puzzle_skill_id, skill_id);
  // A second stage needs exactly two rows, the second with a pattern other than -1. Otherwise only
  // the first row is kept, if there is one.
  const bool two = patterns.size() == 2 && patterns[1]->_skill_pattern != -1;
  patterns.resize(std::min<size_t>(patterns.size(), two ? 2 : 1));
  for (const auto* pattern : patterns) {
    const auto strengths =
        master::Where(&wire::PuzzleSkillTypeEffect::_puzzle_skill_type, pattern->_puzzle_skill_type);
    // A pattern without an unlocked strength adds no stage, so stages may be shorter than
    // patterns, or empty.
    if (const auto* strength = InForce(strengths, card_level_)) setup.stages.push_back({*pattern, *strength});
  }
  const auto levels = master::Where(&wire::PuzzleSkillLevelInfo::_puzzle_skill_id, skill_id);
  if (const auto* level = InForce(levels, card_level_)) setup.level = *level;
  // This comes last so that it overrides the stages and level from the tables; the effects remain
  // those of the skill.
  if (Debug::is_test_game) {
    setup.stages = ChosenForTesting();
    setup.level = {};
  }
  return setup;
}

}  // namespace state
