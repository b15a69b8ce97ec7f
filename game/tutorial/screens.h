#pragma once
// The windows of the tutorials.

#include <optional>
#include <string>

#include "game/uikit/windows/window_base.h"

namespace game {

// Asks a new player for a name. Shows one of three: the input field, what is wrong with the name, or the
// question whether it is right. The answer is the text, or nullopt if the player has said no.
struct AskPlayerName {
  static constexpr WindowLayout kLayout{"tutorial/PlayerNameWindow"};
  using Answer = std::optional<std::string>;
  enum class Mode { Input, Error, Confirm } mode = Mode::Input;
  std::string text;
};

// The help about a topic, sheet by sheet. The window closes after the last one.
struct ShowTutorialHelp {
  static constexpr WindowLayout kLayout{"tutorial/TutorialHelpWindow"};
  enum class Topic { Puzzle, Furniture, Day, Missions } topic = Topic::Puzzle;
};

}  // namespace game
