/*
 * Turns the cue sheets into products: one packed file for a sheet, or separate files for a sheet
 * whose name begins with Sound/. The products keep references to the cues in Sources and make the
 * sound only when called. SoundLists needs the checksums and sizes of finished sheets, so the
 * products of Sounds must have gone through Workshop::Make before it is called.
 */
#include <fmt/format.h>

#include <functional>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "tools/build/first_steps.h"
#include "tools/build/products.h"

namespace tools {
namespace {

// Sheets that come with the game; all others are downloaded.
const std::map<std::string, std::string, std::less<>> kBuiltIn{
    {"BGM_Title_CueSheet", "share/Sound/BGM_Title_CueSheet.cue"},
    {"VO_InApp16bit_CueSheet", "share/InAppVoice/VO_InApp16bit_CueSheet.cue"}};

std::string PathOf(const std::string& sheet) {
  return "served/cue_sound/data/" + sheet + ".cue";
}

std::string MakeSheet(const std::map<std::string, Cue>& cues) {
  engine::Pack pack;
  std::map<std::string, engine::PackedSound> made;  // by recipe; many cues are the same
  for (const auto& [name, cue] : cues) {
    // Equal recipes must mean equal sound: three cues with two different recipes call make twice
    // and still get three entries.
    const auto [sound, is_new] = made.try_emplace(cue.recipe);
    if (is_new) sound->second = cue.make();
    pack.sounds[name] = sound->second;
  }
  return pack.Write();
}

Product SheetProduct(std::string path, const std::map<std::string, Cue>& cues) {
  Product product{std::move(path), {}, "sheet 1", [&cues] { return MakeSheet(cues); }};
  for (const auto& [name, cue] : cues) {
    // Names are part of the recipe, so that renaming a cue remakes the sheet.
    product.recipe += "\n" + name + " " + cue.recipe;
    product.sources.insert(product.sources.end(), cue.sources.begin(), cue.sources.end());
  }
  return product;
}

}  // namespace

std::vector<Product> Sounds(const Sources& sources) {
  std::vector<Product> products;
  for (const auto& [sheet, cues] : sources.sheets) {
    if (const auto built_in = kBuiltIn.find(sheet); built_in != kBuiltIn.end()) {
      products.push_back(SheetProduct(built_in->second, cues));
    } else if (!sheet.starts_with("Sound/")) {
      products.push_back(SheetProduct(PathOf(sheet), cues));
    } else {  // a folder of single files
      for (const auto& [name, cue] : cues) {
        const std::string file = name == "uptension.wav" ? "uptension.mp3" : name;
        products.push_back(
            {"share/" + sheet + "/" + file, cue.sources, cue.recipe, [&cue] { return cue.make().data; }});
      }
    }
  }
  return products;
}

std::vector<Product> SoundLists(const Sources& sources, const Workshop& workshop) {
  const FirstSteps first_steps(sources.content);
  std::map<std::string, std::string> lists;
  for (const auto& [sheet, cues] : sources.sheets) {
    // Leaves out the sheets that Sounds doesn't write to PathOf; About would throw for them.
    if (kBuiltIn.contains(sheet) || sheet.starts_with("Sound/")) continue;
    const Workshop::Made& made = workshop.About(PathOf(sheet));
    // A crc of 0xab12 and a size of 300 give "0000ab12,300"; each speaker of the sheet then
    // appends the sheet's name and the speaker's group.
    std::string& hash = lists["hash/" + sheet + "_hash.dat"] = fmt::format("{:08x},{}", made.crc, made.size);
    for (const Speaker& speaker : sources.speakers) {
      if (speaker.Sheet() == sheet) hash += fmt::format(",{},{}", sheet, speaker.group);
    }
    lists["file_list.csv"] += sheet + ".cue\n";
    if (first_steps.Need("cue_sound", sheet)) lists["tutorial_file_list.csv"] += sheet + ".cue\n";
  }
  std::vector<Product> products;
  // The text is its own recipe, since no source stands for it: a changed list gets a new digest.
  for (const auto& [path, list] : lists)
    products.push_back({"served/cue_sound/" + path, {}, list, [list] { return list; }});
  return products;
}

}  // namespace tools
