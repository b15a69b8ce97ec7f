#pragma once
// Loads downloaded art: icons, backgrounds, furniture, figures, effects.

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/draw/atlas.h"
#include "game/assets/asset_versions.h"
#include "game/net/downloads.h"

namespace game {

// A loaded bundle: its pictures by name, and its template. It stays in memory while it is referenced.
using AssetRef = std::shared_ptr<Atlas>;

class AssetBundles : public Component {
 public:
  using AssetType = ArtKinds::AssetType;

  // --- for screens ---

  // The bundle with this name in its type's folder: from memory, from the disk, or from the server. Null if
  // it isn't available or the name is empty.
  OutcomeOf<AssetRef> GetAssetBundle(const std::string& name, AssetType type);
  // The same, but returns null instead of downloading it.
  OutcomeOf<AssetRef> GetDownloadedAssetBundle(const std::string& name, AssetType type);
  bool IsDownloaded(const std::string& name, AssetType type) const;
  bool IsLoading() const { return !loading_.empty(); }
  // Waits until nothing is being loaded, which is when scenes fade in.
  WaitFor AllLoaded() const {
    return Until([this] { return !IsLoading(); });
  }

  // --- at the start of the game, in this order ---

  // Fetches the server's lists of bundles and returns those that are missing or have changed; nullopt if the
  // player has given up.
  OutcomeOf<std::optional<std::vector<AssetListFile>>> FindChanges(Extent extent);
  // Downloads them, then saves the new lists. False if the player has given up; finished downloads are kept.
  Outcome Download(std::vector<AssetListFile> files, Downloads::Progress progress = {});

  // Whether this much of the art was ever downloaded.
  static bool WasDownloaded(Extent extent);
  // Deletes everything that was downloaded.
  static void CacheClear();

 private:
  Routine Load(std::string path, uint32_t crc);
  RoutineOf<std::optional<std::vector<AssetListFile>>> Compare(Extent extent);
  void ReadStoredLists(Extent extent);
  void KeepLists();

  AssetVersions stored_, server_;
  Extent extent_ = Extent::WholeGame;                   // of these lists
  std::map<std::string, std::weak_ptr<Atlas>> loaded_;  // by path
  // The callbacks that wait for a bundle, by path.
  std::map<std::string, std::vector<std::function<void(AssetRef)>>> loading_;
};

// Created by the first call; outlives all scenes.
AssetBundles& TheAssetBundles();

}  // namespace game
