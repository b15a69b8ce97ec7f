/*
 * Loads a widget's bundle, with a request counter to decide which of several overlapping loads may
 * change the picture.
 */
#include "game/assets/picture_bundle.h"

#include "base/log.h"

namespace game {

Outcome PictureBundle::Load(Ref<Component> widget, ArtKinds::AssetType type, std::string bundle,
                            std::function<bool(Atlas&)> show) {
  const int request = ++requests_;
  const AssetRef asset = co_await TheAssetBundles().GetAssetBundle(bundle, type);
  if (!widget || !asset) co_return false;  // without the widget, `this` is gone, too
  if (request != requests_) co_return true;
  if (!show(*asset)) {
    base::LogWarning("{} lacks the picture that a widget needs", bundle);
    co_return false;
  }
  // Stored only after `show` succeeds, so a failed load keeps the former bundle along with its
  // picture.
  asset_ = asset;
  co_return true;
}

}  // namespace game
