#pragma once
// Hearts for a growing friendship.

#include <functional>

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

class TouchBlocker;

class FriendshipEffectItem : public Component {
 public:
  static void Describe(Description& d);

  // Lets hearts rise over a clerk, with the new level of the friendship unless `level` is 0. A new level has
  // the player's whole attention: until it is over, nothing can be touched. Then comes `did_end`.
  static void Play(Object& clerk, int level, std::function<void()> did_end);

  // Lets hearts rise over somebody else's clerk whom the player has helped.
  static void PlayFriend(Object& clerk);

  void OnFinishedTween();

 private:
  Ref<Label> LevelUpLabel_;
  Ref<Object> LevelUpSprite_;
  Ref<TouchBlocker> blocker_;
  std::function<void()> did_end_;
};

}  // namespace game
