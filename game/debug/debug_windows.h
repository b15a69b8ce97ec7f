#pragma once
// Which tool, and which server.

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

enum class DebugTool { None = -1, ServerSelect, PuzzleTest, CharacterTest };

struct AskDebugTool {
  static constexpr WindowLayout kLayout{"debug/DebugMenu"};
  using Answer = DebugTool;
};

// The rows of Server::server_list(); gives one back, or -1. The server where the game is reviewed can't be
// chosen.
struct AskServer {
  static constexpr WindowLayout kLayout{"debug/ServerSelect"};
  using Answer = int;
};

}  // namespace game
