#pragma once
// The bundle behind a widget's picture.

#include <functional>
#include <string>
#include <string_view>

#include "engine/object/value.h"
#include "game/assets/asset_bundles.h"

namespace game {

// Loads and holds the bundle of a widget's picture. If several are being loaded, the last one requested wins.
class PictureBundle {
 public:
  // `show` takes the new picture from the bundle, and returns false if there is none; until then the old
  // picture stays. Returns true if the widget has the picture, or if another one was requested later. `show`
  // isn't called once `widget` is gone.
  Outcome Load(Ref<Component> widget, ArtKinds::AssetType type, std::string bundle,
               std::function<bool(Atlas&)> show);
  // Null until the first one is loaded.
  const AssetRef& asset() const { return asset_; }

 private:
  AssetRef asset_;
  int requests_ = 0;
};

// Layouts can't name a bundle, but a copied widget keeps the one of the original.
inline bool ReadValue(std::string_view, PictureBundle&, TextContext& context) {
  context.Mistake("a layout can't name a bundle");
  return false;
}

}  // namespace game
