#pragma once
// What bundles there are, as the version lists say: one line each, "name,version,crc,hash,size".

#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "game/assets/asset_bundle_define.h"

namespace game {

// One bundle.
struct AssetListFile {
  std::string file_name;  // its path below the type's folder, perhaps without ".dat"
  AssetBundleDefine::AssetType type;
  int32_t version = 0;
  uint32_t crc = 0;
  std::string hash;  // of no use here, but part of the line
  int64_t file_size = 0;

  // Where it lies below the asset address.
  std::string Path() const;
  bool operator==(const AssetListFile&) const = default;
};

// Where a bundle or list of that name lies below the asset address.
std::string AssetPath(AssetBundleDefine::AssetType type, std::string_view name);

class AssetVersions {
 public:
  // Replaces the list of a type. Lines that don't describe a bundle are skipped.
  void Read(AssetBundleDefine::AssetType type, std::string_view text);

  const std::vector<AssetListFile>& List(AssetBundleDefine::AssetType type) const;
  std::string Text(AssetBundleDefine::AssetType type) const;
  // By name, with or without ".dat", in capitals or not; null if there is none.
  const AssetListFile* Find(AssetBundleDefine::AssetType type, std::string_view name) const;
  bool IsEmpty() const;

 private:
  struct Files {
    std::vector<AssetListFile> list;
    std::unordered_map<std::string, size_t> places;  // by path
  };
  std::array<Files, 7> files_;
};

}  // namespace game
