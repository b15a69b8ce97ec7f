// How CueSoundManager keeps the downloaded cue sheets up to date.
//
// Beside each sheet the server has a small file, "hash,size" or, for voices, "hash,size,sheet,group". A copy
// of it lies beside the downloaded sheet, and says which one that is.

#include "base/files.h"
#include "base/text.h"
#include "engine/files/places.h"
#include "game/net/downloads.h"
#include "game/sound/cue_sound_manager.h"

namespace game {
namespace {

// Sheets and their hash files share this folder, so CacheClear can drop both in one go.
std::filesystem::path Folder() {
  return CacheFolder() / "cue_sound";
}
std::filesystem::path SheetFile(const std::string& name) {
  return Folder() / (name + ".cue");
}
std::filesystem::path HashFile(const std::string& name) {
  return Folder() / (name + "_hash.dat");
}

// What stands before the first comma.
std::string_view Hash(std::string_view text) {
  return base::Trim(text.substr(0, text.find(',')));
}

// Compares only what stands before the first comma, so a change in the other fields alone doesn't
// cause a download. A missing hash file reads as an empty text and won't match a real hash.
bool IsCurrent(const std::string& name, std::string_view hash) {
  return std::filesystem::exists(SheetFile(name)) &&
         Hash(base::ReadFile(HashFile(name)).value_or("")) == Hash(hash);
}

// One sheet a line, given as the path of a file.
std::vector<std::string> SheetNames(std::string_view list) {
  std::vector<std::string> names;
  for (const std::string_view line : base::Split(list, '\n')) {
    // Folder and extension fall away: "data/BGM_Cafe_CueSheet.cue" gives "BGM_Cafe_CueSheet".
    // Blank lines, such as the one after a final line break, give an empty name and are skipped.
    const std::string name = std::filesystem::path(base::Trim(line)).stem();
    if (!name.empty()) names.push_back(name);
  }
  return names;
}

}  // namespace

// First of two rounds: gets the list of sheets, then CompareHashes gets a hash file for each.
// did_end receives nullopt if either round fails, and an empty vector if everything is up to date.
void CueSoundManager::HashFileDownload(bool tutorial,
                                       std::function<void(std::optional<std::vector<SoundFile>>)> did_end) {
  // Shared, because the callbacks use it after this method has returned.
  const auto list = std::make_shared<std::string>();
  const auto keep = [list](std::string bytes) {
    *list = std::move(bytes);
    return true;
  };
  const char* name = tutorial ? "cue_sound/tutorial_file_list.csv" : "cue_sound/file_list.csv";
  Downloads::Inst()->Fetch({{name, keep}}, {}, Guard(this, [this, list, did_end](bool fine) {
                             fine ? CompareHashes(*list, did_end) : did_end(std::nullopt);
                           }));
}

void CueSoundManager::CompareHashes(const std::string& list,
                                    std::function<void(std::optional<std::vector<SoundFile>>)> did_end) {
  struct Found {
    std::vector<SoundFile> changed;
    std::map<uint64_t, std::string> voices;
  };
  // Collects results while the files come in. Members are updated from it only when the whole
  // round has succeeded.
  const auto found = std::make_shared<Found>();
  std::vector<Downloads::File> hashes;
  for (const std::string& name : SheetNames(list)) {
    // The mere presence of this sheet in the list switches the version; without it asset_version
    // stays as it was.
    if (name == "BGM_Cafe_CueSheet") asset_version = 2;
    const auto keep = [found, name](std::string bytes) {
      const std::vector<std::string_view> fields = base::Split(bytes, ',');
      const auto size = fields.size() < 2 ? std::nullopt : base::ReadNumber<int64_t>(base::Trim(fields[1]));
      // The size is required, and a file without a readable one is refused.
      if (!size) return false;
      const auto group = fields.size() < 4 ? std::nullopt : base::ReadNumber<uint64_t>(base::Trim(fields[3]));
      // Only voices have a fourth field. With "hash,size,sheet,group" the third is stored under
      // the number in the fourth; if a group comes twice, the first to arrive stays.
      if (group) found->voices.emplace(*group, base::Trim(fields[2]));
      // Keeps the whole text, not just the hash, since CueFileDownload later writes it to disk as
      // the local copy.
      if (!IsCurrent(name, bytes)) found->changed.push_back({name, bytes, *size});
      return true;
    };
    hashes.push_back({"cue_sound/hash/" + name + "_hash.dat", keep});
  }
  Downloads::Inst()->Fetch(std::move(hashes), {}, Guard(this, [this, found, did_end](bool fine) {
                             if (!fine) return did_end(std::nullopt);
                             // Replaces the old map entirely, so groups the server no longer lists
                             // disappear, and does so before did_end, which can already use the
                             // new names.
                             voice_cue_sheet_ = std::move(found->voices);
                             did_end(std::move(found->changed));
                           }));
}

void CueSoundManager::CueFileDownload(std::vector<SoundFile> files,
                                      std::function<void(size_t, float)> did_progress,
                                      std::function<void(bool)> did_end) {
  std::vector<Downloads::File> sheets;
  for (const SoundFile& file : files) {
    // The hash comes last: a sheet that didn't come whole is fetched again next time.
    const auto keep = [file](const std::string& bytes) {
      // If writing the sheet fails, && leaves the hash file alone. An older one still holds the
      // old hash, so IsCurrent goes on saying no.
      return base::WriteFile(SheetFile(file.name), bytes) && base::WriteFile(HashFile(file.name), file.hash);
    };
    sheets.push_back({"cue_sound/data/" + file.name + ".cue", keep});
  }
  Downloads::Inst()->Fetch(std::move(sheets), std::move(did_progress), std::move(did_end));
}

void CueSoundManager::CacheClear() {
  std::error_code error;
  // With an error code remove_all doesn't throw, and a failure is ignored. Once the folder is
  // gone, IsCurrent is false for each sheet and the next comparison lists them all as changed.
  std::filesystem::remove_all(Folder(), error);
}

}  // namespace game
