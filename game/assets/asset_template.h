#pragma once
// Downloaded templates.

#include <string>

#include "engine/object/object.h"
#include "game/assets/asset_bundles.h"

namespace game {

// Creates the objects of a bundle's template, with the bundle's own pictures. The objects keep the pictures
// alive, so the caller needn't hold the bundle. `name` is the bundle's name.
Object& InstantiateAsset(const AssetRef& asset, const std::string& name, Object* parent);

}  // namespace game
