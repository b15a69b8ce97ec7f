/*
 * Opens a yes/no window and turns its answer into an Outcome.
 */
#include "game/gacha/episode.h"

#include "game/uikit/windows/answers.h"

namespace game {

Outcome AskToReadEpisode() {
  return SaysYes(YesNoWindow::Open("スタッフのエピソードを読みますか？"));
}

}  // namespace game
