#include "game/gacha/episode.h"

#include "game/uikit/dialogs/answers.h"

namespace game {

Outcome AskToReadEpisode() {
  return SaysYes(UIDialogYesNo::Open("スタッフのエピソードを読みますか？"));
}

}  // namespace game
