#pragma once
// What stands over a visited café.

#include <memory>

#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"
#include "game/names.h"

namespace game {

// Whose café it is, the ways to the next one, and the button that hides everything but the café.
class UICafeVisitMenu : public Component {
 public:
  // Shows itself for the café of VisitingCafeInfo.
  void Init();

  // The player wants to see nothing but the café.
  Event<> did_full_screen;

  HANDLER(OnClickFullScreen) { did_full_screen(); }
  // On to the next café.
  HANDLER(OnClickVisitFriend);
  HANDLER(OnClickVisitRandom);
  // The owner's profile.
  HANDLER(OnClickVisitFriendName);
  // Asks the owner to be friends, or accepts who has asked.
  HANDLER(OnClickVisitFriendAdd) { Start(AddFriend()); }

 private:
  // The buttons that go by who is a friend.
  void ShowFriendship();
  Routine AddFriend();

  FIELDS(Ref<Label>, VisitNameCafeLabel_, VisitNameLabel_);
  FIELDS(Ref<TouchArea>, VisitNameButtonCollider_);
  FIELDS(Ref<Object>, VisitButtonFriend_, VisitButtonAddFriend_);
  std::shared_ptr<void> hears_friends_;
};

}  // namespace game
