/*
 * Keeps the latest replies about the tutorials and answers from them. The first tutorial is judged
 * by the received status, its finished flag and the next step together; the small ones by
 * searching a list for their type.
 */
#include "state/story/tutorial_progress.h"

#include <algorithm>

#include "state/story/tutorial_steps.h"
#include "wire/structures/user.h"
#include "wire/structures/user_progress.h"

namespace state {

bool TutorialProgress::AreFirstStepsLeft() const {
  if (is_login && is_first_tutorial_finished) return false;
  // With the status but no step, the tutorial still lies ahead; before the status has come, the
  // answer is no.
  if (!step_first_) return is_login;
  return NextStep() != FirstTutorialStep::Finished;
}

FirstTutorialStep TutorialProgress::NextStep() const {
  return step_first_ ? FirstTutorialStep{step_first_->_next_first_tutorial_step_type}
                     : FirstTutorialStep::Finished;
}

bool TutorialProgress::HasNoAvatar() const {
  if (!AreFirstStepsLeft() || HasDone(FirstTutorialStep::CreateUserAvatar)) return false;
  const auto* step = Tutorials::Running<CreateUserAvatarStep>();
  // While the step runs, is_saved lets the avatar show even before a new next step is stored.
  return !step || !step->is_saved;
}

bool TutorialProgress::IsAchieved(AchievedTutorial type) const {
  return std::ranges::any_of(achieved_,
                             [&](const auto& done) { return done->_achieved_tutorial_type == type; });
}

void TutorialProgress::UpdateUser(const wire::User& user) {
  is_first_tutorial_finished = user._first_tutorial_finished_flag;
  is_login = true;
}

void TutorialProgress::ReplaceAchieved(const wire::List<wire::UserAchievedTutorial>& achieved) {
  // Without a list in the reply, the old entries stay.
  if (achieved) achieved_ = achieved.Elements();
}

void TutorialProgress::AddAchieved(const std::shared_ptr<wire::UserAchievedTutorial>& achieved) {
  // Null and types that are already listed are ignored.
  if (!achieved || IsAchieved(AchievedTutorial{achieved->_achieved_tutorial_type})) return;
  achieved_.push_back(achieved);
}

}  // namespace state
