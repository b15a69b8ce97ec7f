#pragma once
// The bundle behind a widget's picture.

#include <functional>
#include <string>

#include "engine/object/value.h"
#include "game/assets/asset_bundle_manager.h"

namespace game {

// Keeps the bundle of what a widget shows. Of several that are under way, the last one asked for stays.
class BundlePicture {
 public:
  // `show` takes the new picture from the bundle, and tells whether there was one; until then the old one
  // stays. Gives whether the widget has its picture, or another one that it was asked for later. Once
  // `widget` is gone, `show` isn't called any more.
  Outcome Load(Ref<Component> widget, AssetBundleDefine::AssetType type, std::string bundle,
               std::function<bool(Atlas&)> show);
  // Null before the first one has come.
  const AssetRef& asset() const { return asset_; }

 private:
  AssetRef asset_;
  int requests_ = 0;
};

// Layouts can't name a bundle, but the copy of a widget holds that of the original.
inline bool ReadValue(std::string_view, BundlePicture&, TextContext& context) {
  context.Mistake("only the game gives a bundle");
  return false;
}

}  // namespace game
