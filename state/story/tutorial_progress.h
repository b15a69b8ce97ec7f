#pragma once
// The player's progress in the tutorials.

#include <memory>
#include <vector>

#include "wire/list.h"
#include "wire/symbols.h"

namespace wire {
struct User;
struct UserAchievedTutorial;
struct UserFirstTutorial;
}  // namespace wire

namespace state {

using wire::AchievedTutorial;
using wire::FirstTutorialStep;

class TutorialProgress {
 public:
  // --- the first tutorial, step by step ---
  // True until the first tutorial is finished.
  bool AreFirstStepsLeft() const;
  // Whether the server has sent the player's progress; and the next step, or Finished if it hasn't.
  bool KnowsFirstSteps() const { return step_first_ != nullptr; }
  FirstTutorialStep NextStep() const;
  bool HasDone(FirstTutorialStep step) const { return NextStep() > step; }
  // The player has no avatar to show yet.
  bool HasNoAvatar() const;

  bool is_login = false;  // the player's status was received
  bool is_first_tutorial_finished = false;

  // --- the small ones ---
  bool IsAchieved(AchievedTutorial type) const;

  // --- replies ---
  void UpdateUser(const wire::User& user);
  void UpdateFirst(const std::shared_ptr<wire::UserFirstTutorial>& step) { step_first_ = step; }
  void ReplaceAchieved(const wire::List<wire::UserAchievedTutorial>& achieved);
  void AddAchieved(const std::shared_ptr<wire::UserAchievedTutorial>& achieved);

 private:
  std::shared_ptr<wire::UserFirstTutorial> step_first_;
  std::vector<std::shared_ptr<wire::UserAchievedTutorial>> achieved_;
};

}  // namespace state
