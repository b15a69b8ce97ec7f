/*
 * Numbers the requests of a widget, so that a slow earlier load can't replace the picture of a
 * later one.
 */
#include "game/assets/bundle_picture.h"

#include "base/log.h"

namespace game {

void BundlePicture::Load(Component& widget, AssetBundleDefine::AssetType type, const std::string& bundle,
                         std::function<bool(Atlas&)> show, DidEnd did_end) {
  // The number is taken before the bundle is requested, since a bundle in memory calls back at
  // once. An outdated request shows nothing, and reports only whether its bundle came.
  const auto take = [this, request = ++requests_, bundle, show = std::move(show),
                     did_end](const AssetRef& asset) {
    bool fine = asset != nullptr;
    if (asset && request == requests_) {
      fine = show(*asset);
      if (fine) {
        asset_ = asset;
      } else {
        base::LogWarning("{} has not the picture that was asked for", bundle);
      }
    }
    if (did_end) did_end(fine);
  };
  AssetBundleManager::Inst()->GetAssetBundle(bundle, type, Guard(&widget, take));
}

}  // namespace game
