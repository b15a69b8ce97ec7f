/*
 * Fills a dialog with the theme, title and text of a new story, and turns its two buttons into the
 * answer: true to read, false to skip.
 */
#include "game/story/screens.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

class UIDialogReadStory : public WindowFor<AskToReadAdventure, UIDialogView> {
 public:
  void Show(AskToReadAdventure what) override {
    LabelMainTitle_->SetText(what.theme);
    LabelStoryTitle_->SetText(what.title);
    LabelDetail_->SetText(what.text);
  }

  HANDLER(OnClickSkip) { Answer(false); }
  HANDLER(OnClickRead) { Answer(true); }

 private:
  FIELDS(Ref<Label>, LabelMainTitle_, LabelStoryTitle_, LabelDetail_);
};
COMPONENT(UIDialogReadStory)

}  // namespace game
