// The friend from the first gacha tells a story immediately, so the first download must contain everything it
// needs.

#include <string>

#include "base/files.h"
#include "tools/build/first_steps.h"
#include "tools/check/rules.h"
#include "wire/rules/script.h"
#include "wire/structures/master_gacha.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_stories.h"
#include "wire/symbols.h"

namespace tools {

// Follows each card of the first gacha to its story's script and asks FirstSteps for the
// backgrounds and sound sheets that the script names.
void CheckFirstFriends(const Checked& check) {
  using wire::Rewardable;
  using wire::Wealth;
  const FirstSteps first_steps(check.content);
  const auto& stories = check.All<wire::CardAdventure>();
  for (const auto& prize : check.All<wire::Reward>()) {
    if (prize->_rewardable_type != Rewardable::TutorialGachaLotteryResults ||
        prize->_wealth_type != Wealth::Cards)
      continue;
    const auto* story = Find(stories, &wire::CardAdventure::_card_id, prize->_wealth_id);
    // A card without a story needs nothing.
    if (!story) continue;
    const std::string name = fmt::format("scripts/Card/{}/{}.txt", prize->_wealth_id, (*story)->_card_level);
    // A script that can't be read counts as empty and brings no mistake here.
    for (const auto& command : wire::rules::ReadScript(base::ReadFile(check.content / name).value_or(""))) {
      // Every command that begins with bgm counts as music; bgm.stop takes no arguments and is
      // passed over below.
      const bool is_place = command.name == "bg.create", is_music = command.name.starts_with("bgm");
      const bool is_sound = command.name == "se" || command.name == "sound.voice.play";
      if ((!is_place && !is_sound && !is_music) || command.arguments.empty()) continue;
      // All music is asked for by one sheet, so the track's name doesn't matter. For the others
      // the first argument is the background, or the sheet and not the cue.
      const std::string& needed = is_music ? "BGM_Adventure_CueSheet" : command.arguments[0];
      if (!first_steps.Need(is_place ? "background" : "cue_sound", needed)) {
        check.mistakes.Add(
            name, command.line,
            fmt::format("tables/first_steps.txt doesn't bring {}, and the first gacha offers this "
                        "story",
                        needed));
      }
    }
  }
}

}  // namespace tools
