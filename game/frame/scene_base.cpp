#include "game/frame/scene_base.h"

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/app_manager.h"

namespace game {

COMPONENT(BlankScene)

void SceneBase::OnCreate() {
  AppManager::Create();
}

void SceneBase::AssetBundleLoadComplete() {
  asset_load_ok = true;
  if (asset_load_callback) asset_load_callback();
}

SceneBase* SceneBase::Current() {
  return World::Inst().FindComponent<SceneBase>();
}

}  // namespace game
