/*
 * Shows the theme, title and text of a new story, and answers the question of AskToReadAdventure
 * with true for reading and false for skipping.
 */
#include "game/story/screens.h"
#include "game/uikit/windows/window_with_message.h"

namespace game {

class ReadAdventureWindow : public WindowFor<AskToReadAdventure, MessagePanel> {
 public:
  void Show(AskToReadAdventure what) override {
    LabelMainTitle_->SetText(what.theme);
    LabelStoryTitle_->SetText(what.title);
    LabelDetail_->SetText(what.text);
  }

  HANDLER(OnSkip) { Answer(false); }
  HANDLER(OnRead) { Answer(true); }

 private:
  FIELDS(Ref<Label>, LabelMainTitle_, LabelStoryTitle_, LabelDetail_);
};
COMPONENT(ReadAdventureWindow)

}  // namespace game
