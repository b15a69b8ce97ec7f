#include "game/gacha/episode.h"

#include "game/uikit/dialogs/answers.h"

namespace game {

Outcome AskToReadEpisode() {
  return Answer(UIDialogYesNo::Open("スタッフのエピソードを読みますか？", false).SetCheckBox(false, false));
}

}  // namespace game
