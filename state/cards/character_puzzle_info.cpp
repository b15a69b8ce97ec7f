/*
 * Resolves a puzzle skill id and a card level against the master tables. The constructor fills in
 * the name, text, skill level and gauge count at once, while Setup() reads the tables again on
 * each call, using the id and level kept from construction. Its result holds copies of the rows,
 * each stage pairing a pattern with the strength in force at the card's level.
 */
#include "state/cards/character_puzzle_info.h"

#include <algorithm>

#include "state/common/debug_info.h"
#include "state/tables/master.h"

namespace game {
namespace {

// Of rows that begin to count at rising card levels, the last one that does; null if none does yet.
template <typename Row>
const Row* InForce(const std::vector<const Row*>& rows, int cardLv) {
  // The count serves as an index, so the rows must be sorted by rising _unlock_lv. With unlock
  // levels 1, 10 and 20, card level 15 counts 2 rows and gives rows[1], the one from level 10.
  const auto unlocked =
      std::ranges::count_if(rows, [&](const Row* row) { return row->_unlock_lv <= cardLv; });
  return unlocked == 0 ? nullptr : rows[unlocked - 1];
}

std::vector<PuzzleSkillSetup::Stage> ChosenForTesting() {
  const DebugPuzzle& chosen = GameDataDebugInfo::Puzzle;
  std::vector<PuzzleSkillSetup::Stage> stages;
  // The first negative id ends the list. The other lists are read at the same index.
  for (size_t i = 0; i < chosen.SkillId.size() && chosen.SkillId[i] >= 0; ++i) {
    PuzzleSkillSetup::Stage stage;
    stage.pattern._skill_pattern = chosen.SkillId[i];
    stage.pattern._effect_pattern = chosen.SkillType[i];
    stage.pattern._target_type = chosen.SkillTarget[i];
    stage.strength._effect_area = chosen.SkillRange[i];
    stage.strength._effect_value = static_cast<float>(chosen.SkillValue[i]);
    stage.strength._effect_time = chosen.SkillTime[i];
    stages.push_back(stage);
  }
  return stages;
}

}  // namespace

CharacterPuzzleInfo::CharacterPuzzleInfo(uint64_t skillId, int cardLv) : SkillId(skillId), card_lv_(cardLv) {
  if (const auto* skill = master::Get<wire::PuzzleSkill>(skillId)) {
    SkillName = skill->_name;
    SkillInfo = skill->_flavor_text;
  }
  const auto levels = master::All(&wire::PuzzleSkillLevelInfo::_puzzle_skill_id, skillId);
  // The skill level is the number of unlocked rows, so it is 0 before the first one.
  SkillLv = static_cast<int>(
      std::ranges::count_if(levels, [&](const auto* level) { return level->_unlock_lv <= cardLv; }));
  if (const auto* level = InForce(levels, cardLv)) SkillUseCount = level->_need_trigger_num;
}

PuzzleSkillSetup CharacterPuzzleInfo::Setup() const {
  PuzzleSkillSetup setup;
  for (const auto* effect : master::All(&wire::PuzzleSkillEffect::_puzzle_skill_id, SkillId)) {
    setup.effects.push_back(*effect);
  }
  // Stable, so effects with the same _order_no stay in table order.
  std::ranges::stable_sort(setup.effects, {}, &wire::PuzzleSkillEffect::_order_no);

  auto patterns = master::All(&wire::PuzzleSkillPattern::_puzzle_skill_id, SkillId);
  // A second stage needs exactly two rows and a second pattern other than -1; otherwise just the
  // first row is used. Taking the minimum with the size keeps an empty list empty, where a plain
  // resize to 1 would add a null pointer for the loop to follow.
  const bool two = patterns.size() == 2 && patterns[1]->_skill_pattern != -1;
  patterns.resize(std::min<size_t>(patterns.size(), two ? 2 : 1));
  for (const auto* pattern : patterns) {
    const auto strengths =
        master::All(&wire::PuzzleSkillTypeEffect::_puzzle_skill_type, pattern->_puzzle_skill_type);
    // A pattern without an unlocked strength gives no stage.
    if (const auto* strength = InForce(strengths, card_lv_)) setup.stages.push_back({*pattern, *strength});
  }
  const auto levels = master::All(&wire::PuzzleSkillLevelInfo::_puzzle_skill_id, SkillId);
  if (const auto* level = InForce(levels, card_lv_)) setup.level = *level;
  // Replaces the stages alone; the effects and the level still come from the tables.
  if (GameDataModeInfo::isDebug) setup.stages = ChosenForTesting();
  return setup;
}

}  // namespace game
