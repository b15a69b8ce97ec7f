#pragma once
// The lists of bundles. A list has one line for each bundle: "name,version,crc,hash,size".

#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "game/assets/art_kinds.h"

namespace game {

// One bundle.
struct AssetListFile {
  std::string file_name;  // its path below the type's folder, perhaps without ".dat"
  ArtKinds::AssetType type;
  int32_t version = 0;
  uint32_t crc = 0;
  std::string hash;  // unused, but a part of the line
  int64_t file_size = 0;

  // The path below the asset address.
  std::string Path() const;
  bool operator==(const AssetListFile&) const = default;
};

// The path of a bundle or a list below the asset address.
std::string AssetPath(ArtKinds::AssetType type, std::string_view name);

// The lists of all types.
class AssetVersions {
 public:
  // Replaces the list of a type. Lines that don't describe a bundle are skipped.
  void Read(ArtKinds::AssetType type, std::string_view text);

  const std::vector<AssetListFile>& List(ArtKinds::AssetType type) const;
  std::string Text(ArtKinds::AssetType type) const;
  // The name is case-insensitive, with or without ".dat". Null if there is no such bundle.
  const AssetListFile* Find(ArtKinds::AssetType type, std::string_view name) const;
  bool IsEmpty() const;

 private:
  struct Files {
    std::vector<AssetListFile> list;
    std::unordered_map<std::string, size_t> places;  // by path
  };
  std::array<Files, 7> files_;
};

}  // namespace game
