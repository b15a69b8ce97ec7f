#include "game/story/ui_dialog_read_story.h"

namespace game {

void UIDialogReadStory::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIDialogReadStory::LabelMainTitle_, &UIDialogReadStory::LabelStoryTitle_,
           &UIDialogReadStory::LabelDetail_>();
  d.Handlers<&UIDialogReadStory::OnClickSkip, &UIDialogReadStory::OnClickRead>();
}
COMPONENT(UIDialogReadStory)

void UIDialogReadStory::Show(const std::string& main_title, const std::string& story_title,
                             const std::string& text) {
  LabelMainTitle_->SetText(main_title);
  LabelStoryTitle_->SetText(story_title);
  LabelDetail_->SetText(text);
}

}  // namespace game
