#include "game/friends/friend_scene_controller.h"

#include "engine/object/description.h"

namespace game {

void FriendSceneController::Describe(Description& d) {
  d.Fields<&FriendSceneController::View_>();
}
COMPONENT(FriendSceneController)

}  // namespace game
