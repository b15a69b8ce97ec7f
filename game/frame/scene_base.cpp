/*
 * Makes each scene ask for the game's creation, and finds the current scene's controller in the
 * world.
 */
#include "game/frame/scene_base.h"

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/the_game.h"

namespace game {

COMPONENT(BlankScene)

void SceneBase::OnCreate() {
  TheGame::Create();
}

SceneBase* SceneBase::Current() {
  return TheWorld().FindComponent<SceneBase>();
}

}  // namespace game
