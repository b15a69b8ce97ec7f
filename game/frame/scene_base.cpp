#include "game/frame/scene_base.h"

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/app_manager.h"

namespace game {

COMPONENT(BlankScene)

void SceneBase::OnCreate() {
  AppManager::Create();
}

SceneBase* SceneBase::Current() {
  return World::Inst().FindComponent<SceneBase>();
}

}  // namespace game
