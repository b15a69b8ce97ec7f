#include "tools/check/check.h"

#include "tools/check/layouts.h"
#include "tools/check/references.h"
#include "tools/check/rules.h"
#include "tools/check/stories.h"

namespace tools {

void CheckContent(const Sources& sources, Mistakes& mistakes) {
  CheckStories(sources, mistakes);
  CheckLayouts(sources, mistakes);
  const Checked check{sources.tables, sources.assets, sources.content, mistakes};
  CheckReferences(sources.content, sources.tables, mistakes);
  CheckRewards(check);
  // The other rules follow references: they need tables without holes.
  if (!mistakes.None()) return;
  for (const auto rule :
       {CheckFood,      CheckStages,       CheckFurniture,    CheckLevels,   CheckStaff,
        CheckSkills,    CheckGuests,       CheckWalks,        CheckCostumes, CheckItems,
        CheckMissions,  CheckLoginBonuses, CheckFestivals,    CheckGachas,   CheckTexts,
        CheckStoryRows, CheckPeople,       CheckFirstFriends, CheckPictures, CheckServerRules}) {
    rule(check);
  }
}

}  // namespace tools
