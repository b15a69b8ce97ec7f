#pragma once
// Hearts for a growing friendship.

#include <functional>
#include <optional>

#include "engine/draw/label.h"
#include "game/uikit/dialogs/touch_blocker.h"

namespace game {

class FriendshipEffectItem : public Component {
 public:
  static void Describe(Description& d);

  // Lets hearts rise over a clerk, with the new level of the friendship unless `level` is 0. A new level has
  // the player's whole attention: until it is over, nothing else can be touched, and a tap ends it. Then
  // comes `did_end`.
  static void Play(Object& clerk, int level, std::function<void()> did_end);

  // Lets hearts rise over somebody else's clerk whom the player has helped.
  static void PlayFriend(Object& clerk);

  void OnFinishedTween();

 private:
  Ref<Label> LevelUpLabel_;
  Ref<Object> LevelUpSprite_;
  std::optional<TouchBlocker> blocker_;
  double began_ = 0;
  std::function<void()> did_end_;
};

}  // namespace game
