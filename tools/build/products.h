#pragma once
// Everything that the build produces, by subject.

#include <filesystem>
#include <vector>

#include "tools/build/art.h"
#include "tools/build/assets.h"
#include "tools/build/tables.h"
#include "tools/build/workshop.h"
#include "tools/sound/cue_sheets.h"

namespace tools {

// The input for all subjects. It must exist until the products are made.
struct Sources {
  Sources(std::filesystem::path content, Mistakes& mistakes);

  std::filesystem::path content;
  Tables tables;
  Art art;
  std::vector<Asset> assets;
  AssetPainter painter;
  std::vector<Speaker> speakers;
  CueSheets sheets;
};

// share/: files that come with the game.
std::vector<Product> BuiltIn(const Sources& sources);

// served/{kind}/android/: the bundles, then the lists of their versions.
std::vector<Product> Bundles(const Sources& sources);
std::vector<Product> BundleLists(const Sources& sources, const Workshop& workshop);

// Cue sheets, then the lists and hashes of those that are downloaded.
std::vector<Product> Sounds(const Sources& sources);
std::vector<Product> SoundLists(const Sources& sources, const Workshop& workshop);

// served/masterdata/: the tables in the format of the game.
std::vector<Product> MasterFiles(const Sources& sources);

}  // namespace tools
