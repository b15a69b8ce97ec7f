/*
 * Builds the dialog from its layout, fills in two titles and a text, and turns its two buttons
 * into calls of functions that the caller sets. Open() returns the dialog for that purpose, and a
 * button whose function is unset does nothing.
 */
#include "game/uikit/ui_dialog_read_story.h"

#include "engine/ui/layouts.h"

namespace game {

void UIDialog_ReadStory::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&UIDialog_ReadStory::LabelMainTitle_, &UIDialog_ReadStory::LabelStoryTitle_,
           &UIDialog_ReadStory::LabelDetail_>();
  d.Handlers<&UIDialog_ReadStory::OnClickSkip, &UIDialog_ReadStory::OnClickRead>();
}
COMPONENT(UIDialog_ReadStory)

UIDialog_ReadStory& UIDialog_ReadStory::Open(std::string_view mainTitle, std::string_view storyTitle,
                                             std::string_view text) {
  UIDialog_ReadStory& dialog = *InstantiateAs<UIDialog_ReadStory>("Common/Dialog_ReadStory");
  dialog.Init(text);
  dialog.LabelMainTitle_->SetText(mainTitle);
  dialog.LabelStoryTitle_->SetText(storyTitle);
  dialog.LabelDetail_->SetText(text);
  dialog.SetOverlay();
  return dialog;
}

void UIDialog_ReadStory::OnClickSkip() {
  // Calls a copy, because the handler may destroy the dialog and OnSkip with it.
  if (const std::function<void()> handler = OnSkip) handler();
}

void UIDialog_ReadStory::OnClickRead() {
  // Copied for the same reason as in OnClickSkip().
  if (const std::function<void()> handler = OnRead) handler();
}

}  // namespace game
