#pragma once
// The buttons over a visited café.

#include <memory>

#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"
#include "game/names.h"

namespace game {

// The owner's name, the buttons that lead to other cafés, and the one that hides everything but the café.
class CafeVisitMenu : public Component {
 public:
  // Prepares it for the café in VisitedCafe.
  void Init();

  // The player wants to see nothing but the café.
  Event<> did_full_screen;

  HANDLER(OnFullScreen) { did_full_screen(); }
  // Lead to another café.
  HANDLER(OnNextFriend);
  HANDLER(OnNextStranger);
  // The owner's profile.
  HANDLER(OnOwner);
  // Sends the owner a friend request, or accepts the owner's.
  HANDLER(OnAddFriend) { Start(AddFriend()); }

 private:
  // Updates the buttons that depend on whether the owner is a friend.
  void ShowFriendship();
  Routine AddFriend();

  FIELDS(Ref<Label>, VisitNameCafeLabel_, VisitNameLabel_);
  FIELDS(Ref<TouchArea>, VisitNameButtonCollider_);
  FIELDS(Ref<Object>, VisitButtonFriend_, VisitButtonAddFriend_);
  std::shared_ptr<void> hears_friends_;
};

}  // namespace game
