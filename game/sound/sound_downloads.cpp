// The server has a small file for each sheet: "hash,size" or, for voices, "hash,size,sheet,group". A copy
// beside the downloaded sheet tells its version.

#include "game/sound/sound_downloads.h"

#include <filesystem>
#include <map>
#include <memory>
#include <string_view>
#include <utility>

#include "base/files.h"
#include "base/text.h"
#include "engine/files/places.h"
#include "game/sound/cue_sounds.h"

namespace game::SoundDownloads {
namespace {

std::filesystem::path Folder() {
  return CacheFolder() / "cue_sound";
}
// The sheet and its hash file share the name: "SE_Cafe_CueSheet" gives SE_Cafe_CueSheet.cue and
// SE_Cafe_CueSheet_hash.dat.
std::filesystem::path SheetFile(const std::string& name) {
  return Folder() / (name + ".cue");
}
std::filesystem::path HashFile(const std::string& name) {
  return Folder() / (name + "_hash.dat");
}

// The part before the first comma.
std::string_view Hash(std::string_view text) {
  // Without a comma find returns npos, and substr then takes the whole text.
  return base::Trim(text.substr(0, text.find(',')));
}

bool IsCurrent(const std::string& name, std::string_view hash) {
  // Both texts are cut to their hash, so a change in size, sheet or group alone doesn't fetch the
  // sheet again: "ab12,500" and "ab12,700" count as equal. The sheet itself must exist too, since
  // a hash file alone proves nothing.
  return base::Exists(SheetFile(name)) && Hash(base::ReadFile(HashFile(name)).value_or("")) == Hash(hash);
}

// The list has one sheet in each line, as the path of a file.
std::vector<std::string> SheetNames(std::string_view list) {
  std::vector<std::string> names;
  for (const std::string_view line : base::Split(list, '\n')) {
    // Drops folder and extension: "sound/SE_Cafe_CueSheet.cue" becomes "SE_Cafe_CueSheet". Blank
    // lines, such as the one after a final line break, give an empty name and are left out.
    const std::string name = std::filesystem::path(base::Trim(line)).stem();
    if (!name.empty()) names.push_back(name);
  }
  return names;
}

}  // namespace

OutcomeOf<std::optional<std::vector<Sheet>>> FindChanges(Extent extent) {
  const auto list = std::make_shared<std::string>();
  const auto keep_list = [list](std::string bytes) {
    *list = std::move(bytes);
    return true;
  };
  const char* name =
      extent == Extent::FirstSteps ? "cue_sound/tutorial_file_list.csv" : "cue_sound/file_list.csv";
  if (!co_await TheDownloads().Fetch({{name, keep_list}})) co_return std::nullopt;

  struct Found {
    std::vector<Sheet> changed;
    std::map<wire::Id<wire::Clerk>, std::string> voice_sheets;
  };
  // Shared with the callbacks below, which fill it while the hash files arrive.
  const auto found = std::make_shared<Found>();
  std::vector<Downloads::File> hashes;
  for (const std::string& sheet : SheetNames(*list)) {
    // The list itself tells how the music is divided: with this sheet in it, GetCueSheetName(Bgm)
    // names several music sheets instead of one.
    if (sheet == "BGM_Cafe_CueSheet") TheCueSounds().asset_version = 2;
    // Copies the name, because the list that the loop walks through is gone by the time the
    // callback runs.
    const auto keep = [found, sheet](std::string bytes) {
      const std::vector<std::string_view> fields = base::Split(bytes, ',');
      const auto size = fields.size() < 2 ? std::nullopt : base::ReadNumber<int64_t>(base::Trim(fields[1]));
      // Rejects a text without a readable size, before anything is recorded about the sheet.
      if (!size) return false;
      const auto group = fields.size() < 4 ? std::nullopt : base::ReadNumber<uint64_t>(base::Trim(fields[3]));
      // Done for unchanged sheets too, since the voices need the full map. If two sheets name the
      // same group, emplace keeps the one that came first.
      if (group) found->voice_sheets.emplace(*group, base::Trim(fields[2]));
      if (!IsCurrent(sheet, bytes)) found->changed.push_back({sheet, bytes, *size});
      return true;
    };
    hashes.push_back({"cue_sound/hash/" + sheet + "_hash.dat", keep});
  }
  if (!co_await TheDownloads().Fetch(std::move(hashes))) co_return std::nullopt;
  // Replaces the map only once all texts are here; if the player gives up before, the old one
  // stays.
  TheCueSounds().voice_sheets = std::move(found->voice_sheets);
  co_return std::move(found->changed);
}

Outcome Download(std::vector<Sheet> sheets, Downloads::Progress progress) {
  std::vector<Downloads::File> files;
  for (const Sheet& sheet : sheets) {
    // Write the hash last: an incomplete sheet is then fetched again next time.
    const auto keep = [sheet](const std::string& bytes) {
      // The && also skips the hash when writing the sheet fails.
      return base::WriteFile(SheetFile(sheet.name), bytes) &&
             base::WriteFile(HashFile(sheet.name), sheet.hash);
    };
    files.push_back({"cue_sound/data/" + sheet.name + ".cue", keep});
  }
  return TheDownloads().Fetch(std::move(files), std::move(progress));
}

void Clear() {
  // With an error code remove_all doesn't throw; a failure is ignored, as is a folder that doesn't
  // exist.
  std::error_code error;
  std::filesystem::remove_all(Folder(), error);
}

}  // namespace game::SoundDownloads
