#include "game/assets/asset_template.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/bundle_sprite.h"

namespace game {

// Templates that machines have downloaded call it so.
ELEMENT("UISpriteAssetBundle", BundleSprite)

Object& InstantiateAsset(const AssetRef& asset, const std::string& name, Object* parent) {
  AddLayout(name, asset->layout());
  AddPictureSource(asset);
  Object& made = Instantiate(name, parent);
  RemovePictureSource(*asset);
  return made;
}

}  // namespace game
