#pragma once
// How far the player has come in the tutorials.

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

using wire::SymbolDefine::AchievedTutorial;
using wire::SymbolDefine::FirstTutorialStep;

class TutorialInfo {
 public:
  // --- the first tutorial, step by step ---
  // It still has to run, or is running.
  bool AreFirstStepsLeft() const;
  // Whether the server has said how far the player is, and which step comes next; Finished if it hasn't.
  bool KnowsFirstSteps() const { return step_first_ != nullptr; }
  FirstTutorialStep NextStep() const;
  bool HasDone(FirstTutorialStep step) const { return NextStep() > step; }
  // The player has no avatar yet that the café could show.
  bool HasNoAvatar() const;

  bool is_login = false;  // the player's status has come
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
