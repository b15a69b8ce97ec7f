/*
 * Parses the lists of bundles, looks bundles up in them and writes them back as text. AssetPath
 * brings names into one form, and this path is both the address of a bundle and the key for
 * finding it, so different spellings of a name meet in the same entry.
 */
#include "game/assets/asset_versions.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "base/text.h"

namespace game {

std::string AssetPath(ArtKinds::AssetType type, std::string_view name) {
  const std::string lower = base::LowerCase(name);
  // Only a dot after the last slash counts as an extension. Without a slash, rfind gives npos, and
  // adding 1 wraps to 0, so the whole name is searched. The background "Stil/A_1" becomes
  // "background/android/stil/a_1.dat".
  const bool complete = lower.find('.', lower.rfind('/') + 1) != std::string::npos;
  return fmt::format("{}/android/{}{}", ArtKinds::kAssetTypeName[static_cast<size_t>(type)], lower,
                     complete ? "" : ".dat");
}

std::string AssetListFile::Path() const {
  return AssetPath(type, file_name);
}

void AssetVersions::Read(ArtKinds::AssetType type, std::string_view text) {
  Files files;
  for (const std::string_view line : base::Split(text, '\n')) {
    std::vector<std::string_view> fields = base::Split(base::Trim(line), ',');
    // Empty fields are dropped before counting, so a trailing comma does no harm, but a line with
    // an empty hash has only four fields and is skipped.
    std::erase(fields, "");
    if (fields.size() != 5) continue;
    const auto crc = base::ReadNumber<uint32_t>(fields[2]);
    // Loading checks bytes against the checksum, so a line without a readable one is useless. An
    // unreadable version or size just becomes 0.
    if (!crc) continue;
    AssetListFile file{.file_name = std::string(fields[0]),
                       .type = type,
                       .version = base::ReadNumber<int32_t>(fields[1]).value_or(0),
                       .crc = *crc,
                       .hash = std::string(fields[3]),
                       .file_size = base::ReadNumber<int64_t>(fields[4]).value_or(0)};
    // The index is the size before the insertion, which is where the entry will land. Of several
    // lines with the same path, the first one wins.
    if (files.places.try_emplace(file.Path(), files.list.size()).second)
      files.list.push_back(std::move(file));
  }
  files_[static_cast<size_t>(type)] = std::move(files);
}

const std::vector<AssetListFile>& AssetVersions::List(ArtKinds::AssetType type) const {
  return files_[static_cast<size_t>(type)].list;
}

std::string AssetVersions::Text(ArtKinds::AssetType type) const {
  std::string text;
  for (const AssetListFile& file : List(type)) {
    text +=
        fmt::format("{},{},{},{},{}\n", file.file_name, file.version, file.crc, file.hash, file.file_size);
  }
  return text;
}

const AssetListFile* AssetVersions::Find(ArtKinds::AssetType type, std::string_view name) const {
  const Files& files = files_[static_cast<size_t>(type)];
  const auto place = files.places.find(AssetPath(type, name));
  // The pointer leads into the list and is valid only until that list is replaced.
  return place == files.places.end() ? nullptr : &files.list[place->second];
}

bool AssetVersions::IsEmpty() const {
  return std::ranges::all_of(files_, [](const Files& files) { return files.list.empty(); });
}

}  // namespace game
