#pragma once
// Downloaded templates.

#include "engine/object/object.h"
#include "game/assets/asset_bundle_manager.h"

namespace game {

// Makes the objects of a bundle's template, with the bundle's own pictures. They keep those; nobody has to
// hold the bundle for them. `name` is that of the bundle.
Object& InstantiateAsset(const AssetRef& asset, const std::string& name, Object* parent);

}  // namespace game
