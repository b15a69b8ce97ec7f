#pragma once
// Brings downloaded art to the screens: icons, backgrounds, furniture, figures, effects.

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

// A loaded bundle: its pictures by name, and its template. It stays in memory as long as anybody holds one.
using AssetRef = std::shared_ptr<Atlas>;

class AssetBundleManager : public Component {
 public:
  using AssetType = AssetBundleDefine::AssetType;

  // Made at the first call; outlives all scenes.
  static AssetBundleManager* Inst();

  // --- for screens ---

  // The bundle of that name below its type's folder: at once from memory, otherwise from the phone or from
  // the server. Null when it can't be had, or the name is empty.
  OutcomeOf<AssetRef> GetAssetBundle(const std::string& name, AssetType type);
  // The same, but null where it would have to be downloaded first.
  OutcomeOf<AssetRef> GetDownloadedAssetBundle(const std::string& name, AssetType type);
  // Whether it has been downloaded.
  bool IsDownloaded(const std::string& name, AssetType type) const;
  // Something is being loaded. Scenes fade in when it is not.
  bool IsLoading() const { return !loading_.empty(); }

  // --- at the start of the game, in this order ---

  // Fetches the server's lists of bundles and finds what is missing or has changed. Nothing: the player has
  // given up.
  OutcomeOf<std::optional<std::vector<AssetListFile>>> FindChanges(Extent extent);
  // Downloads that, and then keeps the new lists. False: the player has given up; what has come stays.
  Outcome Download(std::vector<AssetListFile> files, Downloads::Progress progress = {});

  // Whether that much of the art has been here at some time.
  static bool WasDownloaded(Extent extent);
  // Forgets everything that was downloaded.
  static void CacheClear();

 private:
  Routine Load(std::string path, uint32_t crc);
  RoutineOf<std::optional<std::vector<AssetListFile>>> Compare(Extent extent);
  void ReadStoredLists(Extent extent);
  void KeepLists();

  AssetVersions stored_, server_;
  Extent extent_ = Extent::WholeGame;                   // of these lists
  std::map<std::string, std::weak_ptr<Atlas>> loaded_;  // by path
  // By path, too: who waits for it.
  std::map<std::string, std::vector<std::function<void(AssetRef)>>> loading_;
};

}  // namespace game
