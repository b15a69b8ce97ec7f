#pragma once
// The step of the first tutorial in which the player makes an avatar.

#include "state/story/tutorial_manager.h"

namespace state {

// The avatar's editor saves with TutorialApi::NextAvatar meanwhile, which also moves the tutorial on.
class CreateUserAvatar : public StepBase {
 public:
  // Until the avatar is saved; the editor clears it, for the face only. The café shows no avatar till then.
  bool is_waiting_save = true;
};

}  // namespace state
