#pragma once
// Brings downloaded art to the screens: icons, backgrounds, furniture, figures, effects.

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/atlas.h"
#include "engine/object/component.h"
#include "game/assets/asset_versions.h"

namespace game {

// A loaded bundle: its pictures by name, and its template. It stays in memory as long as anybody holds one.
using AssetRef = std::shared_ptr<Atlas>;

class AssetBundleManager : public Component {
 public:
  using AssetType = AssetBundleDefine::AssetType;
  using DidLoad = std::function<void(AssetRef)>;

  // Made at the first call; outlives all scenes.
  static AssetBundleManager* Inst();

  // --- for screens ---

  // Brings the bundle of that name below its type's folder, from memory, from the phone or from the server.
  // `did_end` gets it within this call if it is in memory, otherwise frames later; null when it can't be had.
  // It is never called for an empty name.
  void GetAssetBundle(const std::string& name, AssetType type, DidLoad did_end);
  // The same, but null where it would have to be downloaded first, or the name is empty.
  void GetDownloadedAssetBundle(const std::string& name, AssetType type, DidLoad did_end);
  // Whether it has been downloaded.
  bool IsDownloaded(const std::string& name, AssetType type) const;
  // Something is being loaded. Scenes fade in when it is not.
  bool IsLoading() const { return !loading_.empty(); }

  // --- at the start of the game, in this order ---

  // Reads the version lists of the last download. `tutorial_file_name` is "tutorial_" until the first
  // tutorial has been played, when the server has shorter lists, and "" afterwards.
  void ReadLocalVersionList(const std::string& tutorial_file_name);
  // Whether there has been a download.
  bool HasLocalVersionList() const;
  // Fetches the server's lists. False: the player has given up.
  void FetchServerVersionList(std::function<void(bool)> did_end);
  // Finds what is missing or has changed.
  void NewVersionCheck(std::function<void(std::vector<AssetListFile>)> did_end);
  // Downloads that, and then keeps the new lists. `did_count_up` hears how many are done. False: the player
  // has given up; what has come stays.
  void NewVersionUpdate(std::vector<AssetListFile> files, std::function<void(int)> did_count_up,
                        std::function<void(bool)> did_end);

  // Forgets everything that was downloaded.
  static void CacheClear();

 private:
  Routine Load(std::string path, uint32_t crc);
  Routine Compare(std::function<void(std::vector<AssetListFile>)> did_end);
  void DidLoadBundle(const std::string& path, std::optional<Pack> pack);
  void KeepLists();

  AssetVersions stored_, server_;
  std::string tutorial_file_name_;
  std::map<std::string, std::weak_ptr<Atlas>> loaded_;   // by path
  std::map<std::string, std::vector<DidLoad>> loading_;  // who waits for it
};

}  // namespace game
