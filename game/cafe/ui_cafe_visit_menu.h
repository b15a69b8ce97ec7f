#pragma once
// What stands over a visited café.

#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/touch_area.h"
#include "state/names.h"

namespace game {

// Whose café it is, where to go from here, and the way to see it without all that.
class UICafeVisitMenu : public Component {
 public:
  static void Describe(Description& d);

  // Shows itself for the café of VisitingCafeInfo.
  void Init();

  // Nothing but the café, until the player touches the screen or the back key.
  void OnClickFullScreen() { Start(FullScreen()); }

  // On to the next café.
  void OnClickVisitFriend();
  void OnClickVisitRandom();
  // The owner's profile.
  void OnClickVisitFriendName();
  // Asks the owner to be friends, or accepts who has asked.
  void OnClickVisitFriendAdd() { Start(AddFriend()); }

 private:
  // The buttons that go by who is a friend.
  void ShowFriendship();
  Routine FullScreen();
  Routine AddFriend();
  void ActiveFrame(bool is_shown);

  Ref<Label> VisitNameCafeLabel_, VisitNameLabel_;
  Ref<TouchArea> VisitNameButtonCollider_;
  Ref<Object> VisitButtonFriend_, VisitButtonAddFriend_;
  std::vector<Ref<Object>> VisitNoFrameTargets_;
  std::shared_ptr<void> hears_friends_;
};

}  // namespace game
