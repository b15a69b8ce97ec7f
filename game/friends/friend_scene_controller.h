/*
 * Forwards two scene events to the view: the start sets it up, the end of the fade plays its
 * opening animation.
 */
#pragma once
// The scene of the friends.

#include "game/frame/scene_base.h"
#include "game/friends/friend_scene_view.h"

namespace game {

class FriendSceneController : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnStart() override { View_->Init(); }
  void FadeEndComplete() override { View_->PlayInitialAnimation(); }

 private:
  Ref<FriendSceneView> View_;
};

}  // namespace game
