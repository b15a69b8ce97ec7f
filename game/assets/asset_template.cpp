#include "game/assets/asset_template.h"

#include "engine/ui/layouts.h"

namespace game {

Object& InstantiateAsset(const AssetRef& asset, const std::string& name, Object* parent) {
  AddLayout(name, asset->layout());
  AddPictureSource(asset);
  Object& made = Instantiate(name, parent);
  RemovePictureSource(*asset);
  return made;
}

}  // namespace game
