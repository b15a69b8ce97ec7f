#include "game/story/ui_dialog_read_story.h"

namespace game {

void UIDialog_ReadStory::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIDialog_ReadStory::LabelMainTitle_, &UIDialog_ReadStory::LabelStoryTitle_,
           &UIDialog_ReadStory::LabelDetail_>();
  d.Handlers<&UIDialog_ReadStory::OnClickSkip, &UIDialog_ReadStory::OnClickRead>();
}
COMPONENT(UIDialog_ReadStory)

void UIDialog_ReadStory::Show(const std::string& mainTitle, const std::string& storyTitle,
                              const std::string& text) {
  LabelMainTitle_->SetText(mainTitle);
  LabelStoryTitle_->SetText(storyTitle);
  LabelDetail_->SetText(text);
}

}  // namespace game
