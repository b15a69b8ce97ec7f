/*
 * Finds bundles by type and name in memory, in the disk cache or on the server, with one Load for
 * each path however many callers wait in loading_. FindChanges has to finish before Download
 * starts: it sets extent_ and fills server_, and KeepLists later saves that state to the disk.
 * Lists are written only after a complete download, which is why WasDownloaded can judge by their
 * files alone.
 */
#include "game/assets/asset_bundles.h"

#include <array>
#include <filesystem>
#include <utility>

#include "base/digest.h"
#include "base/files.h"
#include "base/log.h"
#include "engine/files/download_cache.h"
#include "engine/files/places.h"
#include "engine/object/global_data.h"
#include "engine/routine/worker.h"

namespace game {
namespace {

// Types are used as indexes into these names, so the names must stay in the order of
// ArtKinds::AssetType.
constexpr auto kTypes = ArtKinds::kAssetTypeName.size();

DownloadCache Cache() {
  return DownloadCache(CacheFolder() / "bundles");
}

std::filesystem::path ListFolder() {
  return CacheFolder() / "asset";
}

// The list of one type; the name is the same on the server and on this machine.
std::string ListName(Extent extent, size_t type) {
  // For FirstSteps and type 0 this is "tutorial_foodicon", and for WholeGame just "foodicon".
  return (extent == Extent::FirstSteps ? "tutorial_" : "") + std::string(ArtKinds::kAssetTypeName[type]);
}

std::filesystem::path ListFile(Extent extent, size_t type) {
  return ListFolder() / (ListName(extent, type) + ".dat");
}

}  // namespace

AssetBundles& TheAssetBundles() {
  return GlobalData<AssetBundles>();
}

// --- for screens ---

OutcomeOf<AssetRef> AssetBundles::GetAssetBundle(const std::string& name, AssetType type) {
  // Each way out either calls `tell` or leaves it in loading_ for Load to call; otherwise the
  // caller would wait forever.
  return Called<AssetRef>([&](const auto& tell) {
    if (name.empty()) return tell(nullptr);
    const std::string path = AssetPath(type, name);
    if (const auto loaded = loaded_.find(path); loaded != loaded_.end()) {
      // The reference is weak, so a bundle that nobody holds any more is loaded again.
      if (AssetRef asset = loaded->second.lock()) return tell(std::move(asset));
    }
    if (const auto others = loading_.find(path); others != loading_.end())
      return others->second.push_back(tell);
    const AssetListFile* file = (server_.IsEmpty() ? stored_ : server_).Find(type, name);
    if (!file) {
      base::LogWarning("no bundle {}", path);
      return tell(nullptr);
    }
    // The entry must exist before Load runs, because Load extracts it and calls the callbacks in
    // it.
    loading_[path].push_back(tell);
    Start(Load(path, file->crc));
  });
}

OutcomeOf<AssetRef> AssetBundles::GetDownloadedAssetBundle(const std::string& name, AssetType type) {
  // The empty name makes GetAssetBundle return null without starting a download.
  return GetAssetBundle(IsDownloaded(name, type) ? name : "", type);
}

bool AssetBundles::IsDownloaded(const std::string& name, AssetType type) const {
  return !name.empty() && Cache().Has(AssetPath(type, name));
}

Routine AssetBundles::Load(std::string path, uint32_t crc) {
  std::optional<Pack> pack = co_await OnWorker([path, crc] {
    const std::optional<std::string> bytes = Cache().Load(path, crc);
    return bytes ? Pack::Read(*bytes) : std::nullopt;
  });
  if (!pack) {
    // Stays empty if the download is given up or the bytes can't be unpacked; the waiting callers
    // then get null.
    const auto fetched = std::make_shared<std::optional<Pack>>();
    const auto keep = [path, crc, fetched](std::string bytes) {
      // Bytes that don't match the list are refused before anything is unpacked or stored.
      // Unpacking comes before Store, which takes the bytes away.
      if (base::Crc(bytes) != crc) return false;
      *fetched = Pack::Read(bytes);
      Cache().Store(path, crc, std::move(bytes));  // if this fails, it is fetched again next time
      return true;
    };
    co_await TheDownloads().Fetch({{path, keep}});
    pack = std::move(*fetched);
  }
  const AssetRef asset = pack ? std::make_shared<Atlas>(std::move(*pack)) : nullptr;
  if (asset) loaded_[path] = asset;
  // Taken out of the map before the calls, so that a callback may request the same path again
  // without changing the list that is being walked.
  const auto waiting = loading_.extract(path);
  for (const auto& tell : waiting.mapped()) tell(asset);
}

// --- at the start ---

void AssetBundles::ReadStoredLists(Extent extent) {
  // KeepLists needs this later to write the lists under the right names.
  extent_ = extent;
  for (size_t type = 0; type < kTypes; ++type)
    stored_.Read(static_cast<AssetType>(type), base::ReadFile(ListFile(extent, type)).value_or(""));
}

bool AssetBundles::WasDownloaded(Extent extent) {
  // A single missing list is enough for false.
  for (size_t type = 0; type < kTypes; ++type) {
    if (!base::Exists(ListFile(extent, type))) return false;
  }
  return true;
}

OutcomeOf<std::optional<std::vector<AssetListFile>>> AssetBundles::FindChanges(Extent extent) {
  return Start(Compare(extent));
}

RoutineOf<std::optional<std::vector<AssetListFile>>> AssetBundles::Compare(Extent extent) {
  ReadStoredLists(extent);
  const auto texts = std::make_shared<std::array<std::string, kTypes>>();
  std::vector<Downloads::File> lists;
  for (size_t type = 0; type < kTypes; ++type) {
    const auto keep = [texts, type](std::string bytes) {
      (*texts)[type] = std::move(bytes);
      return true;
    };
    lists.push_back({AssetPath(static_cast<AssetType>(type), ListName(extent, type)), keep});
  }
  // The server's lists are parsed only when all have arrived, so giving up leaves server_
  // unchanged.
  if (!co_await TheDownloads().Fetch(std::move(lists))) co_return std::nullopt;
  for (size_t type = 0; type < kTypes; ++type) server_.Read(static_cast<AssetType>(type), (*texts)[type]);

  // The worker gets copies, so it shares no lists with the screens.
  co_return co_await OnWorker([server = server_, stored = stored_] {
    std::vector<AssetListFile> changed;
    const DownloadCache cache = Cache();
    for (size_t type = 0; type < kTypes; ++type) {
      for (const AssetListFile& file : server.List(static_cast<AssetType>(type))) {
        const AssetListFile* old = stored.Find(file.type, file.file_name);
        // The same checksum under a new version number is fetched again: stored version 3 and
        // server version 4, both with checksum 77, make the bundle a change even if it is cached.
        // If the checksums differ, the cache decides, so bundles kept from an unfinished download
        // are skipped.
        const bool bumped = old && old->crc == file.crc && old->version != file.version;
        if (bumped || !cache.Has(file.Path(), file.crc)) changed.push_back(file);
      }
    }
    return changed;
  });
}

Outcome AssetBundles::Download(std::vector<AssetListFile> files, Downloads::Progress progress) {
  std::vector<Downloads::File> wanted;
  for (const AssetListFile& file : files) {
    wanted.push_back({file.Path(), [path = file.Path(), crc = file.crc](std::string bytes) {
                        return Cache().Store(path, crc, std::move(bytes));
                      }});
  }
  const bool is_whole = co_await TheDownloads().Fetch(std::move(wanted), std::move(progress));
  // After an unfinished download the old lists stay, and the next FindChanges finds the rest.
  if (is_whole) KeepLists();
  co_return is_whole;
}

void AssetBundles::KeepLists() {
  // From here on the server's lists are the ones to compare with. They are written from their
  // parsed form, so skipped lines don't reach the disk.
  stored_ = server_;
  for (size_t type = 0; type < kTypes; ++type) {
    const std::string text = stored_.Text(static_cast<AssetType>(type));
    base::WriteFile(ListFile(extent_, type), text);
    // The bundles of the first tutorial are a part of the whole game's.
    if (extent_ == Extent::FirstSteps) base::WriteFile(ListFile(Extent::WholeGame, type), text);
  }
}

void AssetBundles::CacheClear() {
  Cache().Clear();
  // The error code keeps remove_all from throwing. Without the lists, WasDownloaded is false
  // again.
  std::error_code error;
  std::filesystem::remove_all(ListFolder(), error);
}

}  // namespace game
