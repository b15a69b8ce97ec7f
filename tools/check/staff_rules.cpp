// Staff, cards and skills.

#include <cstdint>
#include <set>
#include <string>

#include "base/text.h"
#include "tools/build/words.h"
#include "tools/check/rules.h"
#include "tools/sound/effects.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_items.h"
#include "wire/structures/master_puzzle.h"

namespace tools {
namespace {

// Checks that the curves of a rarity have every level up to the last one.
void CheckRarities(const Checked& check) {
  // Each table is grouped once for all rarities. A rarity without rows gets an empty group below,
  // so the size checks report it.
  auto levels = By(check.All<wire::CardLevel>(), &wire::CardLevel::_rarity);
  auto friendships = By(check.All<wire::CardFriendship>(), &wire::CardFriendship::_rarity);
  auto breaks = By(check.All<wire::CardBreakLimit>(), &wire::CardBreakLimit::_rarity);
  for (const auto& rarity : check.All<wire::CardRarity>()) {
    const auto& own_levels = levels[rarity->_rarity];
    const auto& own_friendships = friendships[rarity->_rarity];
    const auto& own_breaks = breaks[rarity->_rarity];
    CheckCounts(check, own_levels, &wire::CardLevel::_lv, 1, "levels have no gap");
    CheckCounts(check, own_friendships, &wire::CardFriendship::_lv, 1, "intimacy has no gap");
    CheckCounts(check, own_breaks, &wire::CardBreakLimit::_count, 0, "limit breaks have no gap");
    CheckRises(check, own_breaks, &wire::CardBreakLimit::_after_lv, "after_lv");
    // The size can stand for the last level because the levels must run from 1 without a gap: a
    // _max_lv of 40 means exactly 40 rows.
    if (std::ssize(own_levels) != rarity->_max_lv)
      check.Wrong(rarity, "CardLevel needs levels up to {}", rarity->_max_lv);
    // One row fewer than the highest intimacy: a maximum of 5 needs the rows 1 to 4.
    if (std::ssize(own_friendships) != rarity->_max_friendship_lv - 1) {
      check.Wrong(rarity, "CardFriendship needs levels up to {}", rarity->_max_friendship_lv - 1);
    }
    // Counts start at 0, so a maximum of 4 needs five rows, 0 to 4. The size is compared first, so
    // that back() is read only when the number of rows is right; that last row must then end
    // exactly at _max_lv.
    if (std::ssize(own_breaks) != rarity->_max_break_limit_num + 1 ||
        own_breaks.back()->_after_lv != rarity->_max_lv) {
      check.Wrong(rarity, "CardBreakLimit needs counts up to {}, the last with level {}",
                  rarity->_max_break_limit_num, rarity->_max_lv);
    }
  }
}

// Checks all sounds named in a row of PuzzleSkillEffect.
void CheckSounds(const Checked& check, const Row<wire::PuzzleSkillEffect>& effect,
                 const std::set<std::string>& cues) {
  // Walks through the record's own list of fields instead of naming columns, so a text field added
  // to PuzzleSkillEffect is checked without a change here. It also means that a text field of this
  // record can hold nothing but the name of a sound.
  for (const wire::Field& field : wire::TypeOf<wire::PuzzleSkillEffect>().Fields()) {
    if (field.kind != wire::Kind::Text) continue;
    const auto& cue = field.In<std::string>(effect.record);
    // An empty cell means no sound and passes.
    if (!cue.empty() && !cues.contains(cue)) check.Wrong(effect, "{}: there is no sound {}", field.key, cue);
  }
}

}  // namespace

void CheckStaff(const Checked& check) {
  CheckRarities(check);
  const auto& crystals = check.All<wire::ItemBreakLimit>();
  const auto& staff = check.All<wire::Clerk>();
  auto words = By(check.All<wire::CardWord>(), &wire::CardWord::_card_id);
  auto specialties = By(check.All<wire::CardSpecialtyFood>(), &wire::CardSpecialtyFood::_card_id);
  const auto& cards = check.All<wire::Card>();
  for (const auto& card : cards) {
    // A card with pictures of its own finds itself here; one that borrows pictures must name an
    // existing card.
    if (!ById(cards, card->_character_asset_id))
      check.Wrong(card, "character_asset_id is its own id, or that of the card whose pictures it borrows");
    // The lines are looked up by the clerk's number, converted because the two id types differ.
    // The size alone would accept a repeated rank; together with the count from 1 below, the ranks
    // must be 1 to 8 in the order of the table.
    if (words[uint64_t{card->_clerk_id}].size() != 8)
      check.Wrong(card, "needs eight lines in CardWord (D, C, B, A, S, S, SS, SS)");
    CheckCounts(check, words[uint64_t{card->_clerk_id}], &wire::CardWord::_rank, 1,
                "lines in the order of their ranks");
    // The line must begin with the clerk's exact name and the star: a clerk called A needs "A★"
    // and then the words. Renaming a clerk therefore means changing this cell too.
    if (!card->_cafe_come_serif.starts_with((*ById(staff, card->_clerk_id))->_name + "★")) {
      check.Wrong(card, "cafe_come_serif is \"name★line\"");
    }
    if ((*ById(crystals, static_cast<uint64_t>(card->_up_limit_item_id)))->_rarity != card->_rarity) {
      check.Wrong(card, "its crystal is one for another rarity");
    }
    // The upper score must be greater, not equal: 100 to 100 is a mistake, 100 to 101 is not.
    if (card->_grow_type < 0 || card->_grow_type > 2 || card->_basic_score_value_min < 1 ||
        card->_basic_score_value_max <= card->_basic_score_value_min) {
      check.Wrong(card, "grow_type is 0 to 2, and the base score grows");
    }
    if (const size_t count = specialties[card->_id].size(); count < 1 || count > 2)
      check.Wrong(card, "one or two favourite foods");
  }
  for (const auto& word : check.All<wire::CardWord>()) {
    // 27 letters pass and 28 don't. The mark #n is refused wherever it stands, because the text
    // must stay on one line.
    if (word->_words.find("#n") != std::string::npos || base::Letters(word->_words).size() > 27) {
      check.Wrong(word, "one line of at most 27 letters");
    }
  }
  // The number and the differing rarities belong together: five rows alone could repeat a rarity,
  // and differing rows alone could leave one out.
  if (crystals.size() != 5) check.Lacks<wire::ItemBreakLimit>("one crystal for every rarity");
  CheckDiffers(check, crystals, &wire::ItemBreakLimit::_rarity, "rarity");
}

void CheckSkills(const Checked& check) {
  std::set<std::string> cues;
  // The last word of each line in sheets.txt is taken as the name of a sound, so a line that ends
  // with something else would make its sound unknown to CheckSounds.
  for (const auto& [line, words] : ReadWords(check.content / "sound/sheets.txt")) cues.insert(words.back());
  auto levels = By(check.All<wire::PuzzleSkillLevelInfo>(), &wire::PuzzleSkillLevelInfo::_puzzle_skill_id);
  auto effects = By(check.All<wire::PuzzleSkillEffect>(), &wire::PuzzleSkillEffect::_puzzle_skill_id);
  auto patterns = By(check.All<wire::PuzzleSkillPattern>(), &wire::PuzzleSkillPattern::_puzzle_skill_id);
  auto strengths =
      By(check.All<wire::PuzzleSkillTypeEffect>(), &wire::PuzzleSkillTypeEffect::_puzzle_skill_type);
  for (const auto& skill : check.All<wire::PuzzleSkill>()) {
    const auto& own_levels = levels[skill->_id];
    const auto& own_effects = effects[skill->_id];
    const auto& own_patterns = patterns[skill->_id];
    // The emptiness test has to come first, since the next one reads row 0. That row is the first
    // in the order of the table, so a row for level 1 further down doesn't count.
    if (own_levels.empty() || own_levels[0]->_unlock_lv != 1)
      check.Wrong(skill, "PuzzleSkillLevelInfo needs a first row at unlock_lv 1");
    CheckRises(check, own_levels, &wire::PuzzleSkillLevelInfo::_unlock_lv, "unlock_lv");
    for (const auto& effect : own_effects) CheckSounds(check, effect, cues);
    // Patterns and effects are paired by position below. Extra effects are allowed, but with fewer
    // effects than patterns own_effects[i] would run past the end, so such a skill is left after
    // the report.
    if (own_patterns.empty() || own_patterns.size() > 2 || own_effects.size() < own_patterns.size()) {
      check.Wrong(skill, "one or two patterns, and an effect for each");
      continue;
    }
    for (size_t i = 0; i < own_patterns.size(); ++i) {
      const auto& pattern = own_patterns[i];
      const auto& effect = own_effects[i];
      // Strengths belong to the type of a skill, not to the skill, so patterns with the same type
      // share these rows and a change to them reaches all of those skills.
      const auto& strength = strengths[pattern->_puzzle_skill_type];
      if (pattern->_skill_pattern < 1 || pattern->_skill_pattern > 11 || pattern->_effect_pattern < 0 ||
          pattern->_effect_pattern > 30 || pattern->_target_type < 1 || pattern->_target_type > 5) {
        check.Wrong(pattern, "skill_pattern 1 to 11, effect_pattern 0 to 30, target_type 1 to 5");
      }
      if (strength.empty() || strength[0]->_unlock_lv != 1)
        check.Wrong(pattern, "PuzzleSkillTypeEffect needs a first row at unlock_lv 1");
      CheckRises(check, strength, &wire::PuzzleSkillTypeEffect::_unlock_lv, "unlock_lv");
      if ((pattern->_skill_pattern == 1 || pattern->_skill_pattern == 8) && !effect->_bom_effect_flag) {
        check.Wrong(effect, "bombs need the bomb effect");
      }
      const bool sweeps = effect->_whole_after_range_effect_flag;
      // With a sweep, the action flag must be off and the target flag doesn't matter; without one,
      // the target flag must be on. So sweep 1, action 0 passes, while sweep 0, target 0 is a
      // mistake.
      if (pattern->_skill_pattern == 2 &&
          !(sweeps ? !effect->_whole_after_range_effect_action_flag : effect->_target_effect_flag)) {
        check.Wrong(effect,
                    "harvesting needs the sweep (board stopped), or the effect on the foods without a sweep");
      }
      for (const auto& row : strength) {
        // The limits hold for effect_pattern 24 alone and include both ends: 100 and 180 pass, 99
        // and 181 don't.
        if (pattern->_effect_pattern == 24 && (row->_effect_area < 100 || row->_effect_area > 180)) {
          check.Wrong(row, "at random places effect_area is also the size of a blast: keep it near 135");
        }
      }
    }
  }
}

}  // namespace tools
