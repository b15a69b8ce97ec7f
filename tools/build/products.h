#pragma once
// Everything that the build makes, area by area.

#include <filesystem>
#include <vector>

#include "tools/build/art.h"
#include "tools/build/assets.h"
#include "tools/build/tables.h"
#include "tools/build/workshop.h"
#include "tools/sound/cue_sheets.h"

namespace tools {

// What all areas read. It must live until the products are made.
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

// share/: what comes with the game.
std::vector<Product> BuiltIn(const Sources& sources);

// served/{kind}/android/: the bundles, and afterwards the lists of their versions.
std::vector<Product> Bundles(const Sources& sources);
std::vector<Product> BundleLists(const Sources& sources, const Workshop& workshop);

// Sheets of sound, and afterwards the lists and hashes of those that are downloaded.
std::vector<Product> Sounds(const Sources& sources);
std::vector<Product> SoundLists(const Sources& sources, const Workshop& workshop);

// served/masterdata/: the tables as the game reads them.
std::vector<Product> MasterFiles(const Sources& sources);

}  // namespace tools
