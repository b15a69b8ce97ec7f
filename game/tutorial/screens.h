#pragma once
// The windows of the tutorials.

#include <optional>
#include <string>

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// A new player says how he is called. Shows one of three: the field, what was wrong with a name, or the
// question whether it is right. Gives the text back, or nothing if the player has said No to it.
struct AskPlayerName {
  static constexpr WindowLayout kLayout{"tutorial/PlayerNameInput"};
  using Answer = std::optional<std::string>;
  enum class Mode { Input, Error, Confirm } mode = Mode::Input;
  std::string text;
};

// What the help says on something, sheet by sheet. The window closes after the last one.
struct ShowTutorialHelp {
  static constexpr WindowLayout kLayout{"tutorial/TutorialHelp"};
  enum class Topic { Puzzle, Furniture, Day, Missions } topic = Topic::Puzzle;
};

}  // namespace game
