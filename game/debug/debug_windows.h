#pragma once
// The windows for choosing a tool, and a server.

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

enum class DebugTool { None = -1, ServerSelect, PuzzleTest, CharacterTest };

struct AskDebugTool {
  static constexpr WindowLayout kLayout{"debug/DebugMenu"};
  using Answer = DebugTool;
};

// Shows the rows of Server::server_list(). The answer is the chosen one, or -1. The review server can't be
// chosen.
struct AskServer {
  static constexpr WindowLayout kLayout{"debug/ServerSelect"};
  using Answer = int;
};

}  // namespace game
