#pragma once
// The windows for choosing a tool, and a server.

#include "game/uikit/windows/window_base.h"

namespace game {

enum class DebugTool { None = -1, ServerSelect, PuzzleTest, CharacterTest };

struct AskDebugTool {
  static constexpr WindowLayout kLayout{"debug/DebugToolWindow"};
  using Answer = DebugTool;
};

// Shows the rows of Server::All(). The answer is the chosen one, or -1. The review server can't be chosen.
struct AskServer {
  static constexpr WindowLayout kLayout{"debug/ServerWindow"};
  using Answer = int;
};

}  // namespace game
