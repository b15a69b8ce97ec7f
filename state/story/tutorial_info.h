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

namespace game {

using wire::SymbolDefine::AchievedTutorial;
using wire::SymbolDefine::FirstTutorialStep;

class TutorialInfo {
 public:
  // --- the first tutorial, step by step ---
  // It still has to run, or is running.
  bool IsStepFirstExist() const;
  // Whether the server knows of it, and which step comes next; Finished if it doesn't.
  bool HasStepFirst() const { return step_first_ != nullptr; }
  FirstTutorialStep NextStep() const;
  // The café isn't rearranged yet, and then is, with a chair at its table; nothing is cooked yet.
  bool IsNotDoneChangeCafeLayout() const;
  bool IsWithChair() const { return IsStepFirstExist() && !IsNotDoneChangeCafeLayout(); }
  bool IsNotDoneCreateDish() const;
  bool IsDoneAvatar() const;
  bool IsDoneGacha() const;
  // The player has no avatar yet that the café could show.
  bool IsCafeDeployAvatarNone() const;

  bool IsLogin = false;  // the player's status has come
  bool IsFirstTutorialFinished = false;

  // --- the small ones ---
  bool IsAchieved(AchievedTutorial type) const;

  // --- replies ---
  void UpdateUser(const wire::User& user);
  void UpdateFirst(const std::shared_ptr<wire::UserFirstTutorial>& step) { step_first_ = step; }
  void ReplaceAchieves(const wire::List<wire::UserAchievedTutorial>& achieved);
  void UpdateAchieveTryAdd(const std::shared_ptr<wire::UserAchievedTutorial>& achieved);

 private:
  std::shared_ptr<wire::UserFirstTutorial> step_first_;
  std::vector<std::shared_ptr<wire::UserAchievedTutorial>> achieved_;
};

}  // namespace game
