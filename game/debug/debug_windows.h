#pragma once
// Which tool, and which server.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

enum class DebugTool { None = -1, ServerSelect, PuzzleTest, CharacterTest };

class UIDebugMenuController : public Question<DebugTool> {
 public:
  static constexpr std::string_view kLayout = "debug/DebugMenu";
  static void Describe(Description& d);
  void Show() {}

  void OnClickSelect(DebugTool tool) { Answer(tool); }
  void OnClickClose() { Answer(DebugTool::None); }
};

// The rows of Server::server_list(); gives one back, or -1. The server where the game is reviewed can't be
// chosen.
class UIDebugServerSelectController : public Question<int> {
 public:
  static constexpr std::string_view kLayout = "debug/ServerSelect";
  static void Describe(Description& d);
  void Show();

  void OnSelectServerClick() { Answer(selected_); }
  void OnClickClose() { Answer(-1); }

 private:
  void OnSet(int row);

  Ref<Grid> Grid_;
  Ref<Label> SelectedServer_;
  std::vector<Ref<Label>> rows_;
  int selected_ = -1;
};

}  // namespace game
