/*
 * Answers how far the player is in the first tutorial and which small ones are achieved, from what
 * the server's replies have left here. Questions about a single step compare it with NextStep, so
 * they depend on the order of FirstTutorialStep's values.
 */
#include "state/story/tutorial_info.h"

#include <algorithm>

#include "state/story/create_user_avator.h"
#include "wire/structures/user.h"
#include "wire/structures/user_progress.h"

namespace game {

bool TutorialInfo::IsStepFirstExist() const {
  // The finished flag counts only once UpdateUser has run, and then outweighs any stored step.
  // Without a step, the tutorial counts as open as soon as the status is there.
  if (IsLogin && IsFirstTutorialFinished) return false;
  if (!step_first_) return IsLogin;
  return NextStep() != FirstTutorialStep::Finished;
}

// Finished also stands for a step that isn't known yet, so this alone doesn't prove that the
// tutorial is over.
FirstTutorialStep TutorialInfo::NextStep() const {
  return step_first_ ? FirstTutorialStep{step_first_->_next_first_tutorial_step_type}
                     : FirstTutorialStep::Finished;
}

bool TutorialInfo::IsNotDoneChangeCafeLayout() const {
  return IsStepFirstExist() && NextStep() <= FirstTutorialStep::ChangeCafeLayout;
}

bool TutorialInfo::IsNotDoneCreateDish() const {
  return IsStepFirstExist() && NextStep() <= FirstTutorialStep::CreateDish;
}

bool TutorialInfo::IsDoneAvatar() const {
  return NextStep() > FirstTutorialStep::CreateUserAvator;
}

bool TutorialInfo::IsDoneGacha() const {
  return NextStep() > FirstTutorialStep::Gacha;
}

bool TutorialInfo::IsCafeDeployAvatarNone() const {
  if (!IsStepFirstExist() || IsDoneAvatar()) return false;
  // If the avatar's step isn't running, nothing has been saved yet; if it is, its own flag decides
  // before NextStep moves on.
  const auto* step = TutorialManager::Util::Running<CreateUserAvator>();
  return !step || step->IsWaitingSave;
}

bool TutorialInfo::IsAchieved(AchievedTutorial type) const {
  return std::ranges::any_of(achieved_,
                             [&](const auto& done) { return done->_achieved_tutorial_type == type; });
}

void TutorialInfo::UpdateUser(const wire::User& user) {
  IsFirstTutorialFinished = user._first_tutorial_finished_flag;
  IsLogin = true;
}

void TutorialInfo::ReplaceAchieves(const wire::List<wire::UserAchievedTutorial>& achieved) {
  // A reply without a list leaves the old entries in place.
  if (achieved) achieved_ = achieved.Elements();
}

void TutorialInfo::UpdateAchieveTryAdd(const std::shared_ptr<wire::UserAchievedTutorial>& achieved) {
  // Keeps a type from being added twice. The null test must come first, since the second test
  // reads through the pointer.
  if (!achieved || IsAchieved(AchievedTutorial{achieved->_achieved_tutorial_type})) return;
  achieved_.push_back(achieved);
}

}  // namespace game
