/*
 * Hands out bundles by type and name: from memory while somebody holds them, else from the disk
 * cache, else by download. Requests for the same path share one load, and DidLoadBundle gives its
 * result to those that wait. At the start, ReadLocalVersionList comes first, because it sets the
 * file name prefix and the lists that the later steps use. FetchServerVersionList then fills
 * server_, NewVersionCheck compares both sets of lists, and NewVersionUpdate downloads the
 * differences and saves the new lists if that succeeded.
 */
#include "game/assets/asset_bundle_manager.h"

#include "base/digest.h"
#include "base/files.h"
#include "base/log.h"
#include "engine/files/download_cache.h"
#include "engine/files/places.h"
#include "engine/object/global_data.h"
#include "engine/routine/worker.h"
#include "game/net/downloads.h"

namespace game {
namespace {

constexpr auto kTypes = AssetBundleDefine::kAssetTypeName.size();

DownloadCache Cache() {
  return DownloadCache(CacheFolder() / "bundles");
}

std::filesystem::path ListFolder() {
  return CacheFolder() / "asset";
}

// An empty prefix gives the list files of the whole game, another one those of the first tutorial.
std::filesystem::path ListFile(const std::string& prefix, size_t type) {
  return ListFolder() / (prefix + std::string(AssetBundleDefine::kAssetTypeName[type]) + ".dat");
}

}  // namespace

AssetBundleManager* AssetBundleManager::Inst() {
  return &GlobalData<AssetBundleManager>();
}

// --- for screens ---

void AssetBundleManager::GetAssetBundle(const std::string& name, AssetType type, DidLoad did_end) {
  if (name.empty()) return;
  const std::string path = AssetPath(type, name);
  const auto loaded = loaded_.find(path);
  if (loaded != loaded_.end()) {
    // The map holds only weak references, so an entry may outlive its bundle. In that case the
    // bundle is loaded again and DidLoadBundle overwrites the entry.
    if (const AssetRef asset = loaded->second.lock()) return did_end(asset);
  }
  // The first request for a path creates this entry and starts the load; later ones only queue up.
  // The callback must be queued before the load starts, since DidLoadBundle takes the callbacks
  // from here.
  std::vector<DidLoad>& waiting = loading_[path];
  waiting.push_back(std::move(did_end));
  if (waiting.size() > 1) return;
  // Until the server's lists have been read, the stored ones tell the checksum.
  const AssetListFile* file = (server_.IsEmpty() ? stored_ : server_).Find(type, name);
  if (file) {
    Start(Load(path, file->crc));
  } else {
    base::LogWarning("no bundle {}", path);
    // This also removes the entry in loading_, so IsLoading can become false again and a later
    // request can try anew.
    DidLoadBundle(path, std::nullopt);
  }
}

void AssetBundleManager::GetDownloadedAssetBundle(const std::string& name, AssetType type, DidLoad did_end) {
  if (name.empty() || !IsDownloaded(name, type)) return did_end(nullptr);
  GetAssetBundle(name, type, std::move(did_end));
}

bool AssetBundleManager::IsDownloaded(const std::string& name, AssetType type) const {
  // No checksum is given here, unlike in Load and Compare, so this doesn't ask for the current
  // version.
  return Cache().Has(AssetPath(type, name));
}

Routine AssetBundleManager::Load(std::string path, uint32_t crc) {
  // Reading and unpacking happen on a worker. It gets copies of the path and the checksum and
  // touches no member.
  std::optional<Pack> pack = co_await OnWorker([path, crc] {
    const std::optional<std::string> bytes = Cache().Load(path, crc);
    return bytes ? Pack::Read(*bytes) : std::nullopt;
  });
  if (pack) {
    DidLoadBundle(path, std::move(pack));
    co_return;
  }
  // Shared by the two callbacks below, which run after this routine has ended. It stays empty if
  // the download fails, and the waiting callbacks then get null.
  const auto fetched = std::make_shared<std::optional<Pack>>();
  const auto keep = [path, crc, fetched](std::string bytes) {
    // Bytes with another checksum are neither unpacked nor stored. Unpacking has to come before
    // Store, which takes the bytes away.
    if (base::Crc(bytes) != crc) return false;
    *fetched = Pack::Read(bytes);
    Cache().Store(path, crc, std::move(bytes));  // without room it is fetched again next time
    return true;
  };
  Downloads::Inst()->Fetch({{path, keep}}, {}, Guard(this, [this, path, fetched](bool) {
                             DidLoadBundle(path, std::move(*fetched));
                           }));
}

void AssetBundleManager::DidLoadBundle(const std::string& path, std::optional<Pack> pack) {
  const AssetRef asset = pack ? std::make_shared<Atlas>(std::move(*pack)) : nullptr;
  if (asset) loaded_[path] = asset;
  // The callbacks are taken out before they run, because one of them may ask for the same path
  // again. That request then finds the bundle in loaded_ or, after a failure, starts a new load.
  const std::vector<DidLoad> waiting = std::move(loading_[path]);
  loading_.erase(path);
  for (const DidLoad& did_load : waiting) did_load(asset);
}

// --- at the start ---

void AssetBundleManager::ReadLocalVersionList(const std::string& tutorial_file_name) {
  // Kept because the later steps build the names of their lists from it, on the server as well as
  // on the disk.
  tutorial_file_name_ = tutorial_file_name;
  for (size_t type = 0; type < kTypes; ++type) {
    // A missing file counts as an empty text, which empties the list of that type.
    stored_.Read(static_cast<AssetType>(type),
                 base::ReadFile(ListFile(tutorial_file_name_, type)).value_or(""));
  }
}

bool AssetBundleManager::HasLocalVersionList() const {
  for (size_t type = 0; type < kTypes; ++type) {
    if (!std::filesystem::exists(ListFile(tutorial_file_name_, type))) return false;
  }
  return true;
}

void AssetBundleManager::FetchServerVersionList(std::function<void(bool)> did_end) {
  // The texts are collected first and parsed only when all of them have come, so a failed fetch
  // leaves server_ as it was.
  const auto texts = std::make_shared<std::array<std::string, kTypes>>();
  std::vector<Downloads::File> files;
  for (size_t type = 0; type < kTypes; ++type) {
    const std::string name = tutorial_file_name_ + std::string(AssetBundleDefine::kAssetTypeName[type]);
    files.push_back({AssetPath(static_cast<AssetType>(type), name), [texts, type](std::string bytes) {
                       (*texts)[type] = std::move(bytes);
                       return true;
                     }});
  }
  Downloads::Inst()->Fetch(std::move(files), {}, Guard(this, [this, texts, did_end](bool fine) {
                             for (size_t type = 0; fine && type < kTypes; ++type)
                               server_.Read(static_cast<AssetType>(type), (*texts)[type]);
                             did_end(fine);
                           }));
}

void AssetBundleManager::NewVersionCheck(std::function<void(std::vector<AssetListFile>)> did_end) {
  Start(Compare(std::move(did_end)));
}

Routine AssetBundleManager::Compare(std::function<void(std::vector<AssetListFile>)> did_end) {
  // The worker compares copies, so the members may change in the meantime.
  std::vector<AssetListFile> changed = co_await OnWorker([server = server_, stored = stored_] {
    std::vector<AssetListFile> changed;
    const DownloadCache cache = Cache();
    for (size_t type = 0; type < kTypes; ++type) {
      for (const AssetListFile& file : server.List(static_cast<AssetType>(type))) {
        const AssetListFile* old = stored.Find(file.type, file.file_name);
        // A new version number with the same checksum also counts as a change: with version 3 and
        // checksum 77 stored and version 4 and checksum 77 on the server, the bundle is fetched
        // again although the cache has it. With a different checksum the cache alone decides, so
        // what an interrupted update has already stored isn't fetched twice.
        const bool bumped = old && old->crc == file.crc && old->version != file.version;
        if (bumped || !cache.Has(file.Path(), file.crc)) changed.push_back(file);
      }
    }
    return changed;
  });
  did_end(std::move(changed));
}

void AssetBundleManager::NewVersionUpdate(std::vector<AssetListFile> files,
                                          std::function<void(int)> did_count_up,
                                          std::function<void(bool)> did_end) {
  std::vector<Downloads::File> wanted;
  for (const AssetListFile& file : files) {
    wanted.push_back({file.Path(), [path = file.Path(), crc = file.crc](std::string bytes) {
                        // Each bundle is stored as it arrives, so an update that breaks off keeps
                        // what it has.
                        return Cache().Store(path, crc, std::move(bytes));
                      }});
  }
  Downloads::Inst()->Fetch(
      std::move(wanted), [did_count_up](size_t done, float) { did_count_up(static_cast<int>(done)); },
      Guard(this, [this, did_end](bool fine) {
        // Saving the lists after a failure would make HasLocalVersionList true for bundles that
        // never came.
        if (fine) KeepLists();
        did_end(fine);
      }));
}

void AssetBundleManager::KeepLists() {
  stored_ = server_;
  for (size_t type = 0; type < kTypes; ++type) {
    const std::string text = stored_.Text(static_cast<AssetType>(type));
    base::WriteFile(ListFile(tutorial_file_name_, type), text);
    // What the first tutorial needed is a part of the whole.
    if (!tutorial_file_name_.empty()) base::WriteFile(ListFile("", type), text);
  }
}

void AssetBundleManager::CacheClear() {
  Cache().Clear();
  // With an error code, remove_all reports a failure there instead of throwing. The lists have to
  // go together with the bundles, or HasLocalVersionList would still find them.
  std::error_code error;
  std::filesystem::remove_all(ListFolder(), error);
}

}  // namespace game
