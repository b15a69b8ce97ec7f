#include "game/frame/scene_base.h"

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/app_mng.h"

namespace game {

COMPONENT(BlankScene)

void SceneBase::OnCreate() {
  AppMng::Create();
}

void SceneBase::AssetBundleLoadComplete() {
  AssetLoadOk = true;
  if (AssetLoadCallBack) AssetLoadCallBack();
}

SceneBase* SceneBase::Current() {
  return World::Inst().FindComponent<SceneBase>();
}

}  // namespace game
