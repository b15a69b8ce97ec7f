/*
 * Runs the checks in a fixed order and gathers what they find in one list of mistakes. Stories,
 * layouts, references and rewards are checked in any case; the other rules run only if that list
 * is still empty. Checked::Add is how a table's row is reported by file and line.
 */
#include "tools/check/check.h"

#include <filesystem>
#include <string>

#include "tools/check/layouts.h"
#include "tools/check/references.h"
#include "tools/check/rules.h"
#include "tools/check/stories.h"

namespace tools {

void Checked::Add(const wire::Type& table, int line, fmt::string_view text, fmt::format_args args) const {
  const std::string file = fmt::format("{}.csv", table.Name());
  // The file's place on disk decides: a table found in neither folder is reported under tables/.
  const bool is_servers = std::filesystem::exists(content / "tables/server" / file);
  mistakes.Add((is_servers ? "tables/server/" : "tables/") + file, line, fmt::vformat(text, args));
}

void CheckContent(const Sources& sources, Mistakes& mistakes) {
  CheckStories(sources, mistakes);
  CheckLayouts(sources, mistakes);
  const Checked check{sources.tables, sources.assets, sources.content, mistakes};
  CheckReferences(sources.content, sources.tables, mistakes);
  CheckRewards(check);
  // The other rules follow references, so these must be valid first.
  if (!mistakes.None()) return;
  for (const auto rule :
       {CheckFood,         CheckStages,   CheckFurniture,   CheckLevels, CheckStaff,     CheckSkills,
        CheckGuests,       CheckWalks,    CheckCostumes,    CheckItems,  CheckMissions,  CheckLoginBonuses,
        CheckFestivals,    CheckGachas,   CheckProducts,    CheckTexts,  CheckStoryRows, CheckPeople,
        CheckFirstFriends, CheckPictures, CheckServerRules, CheckBonuses}) {
    rule(check);
  }
}

}  // namespace tools
