/*
 * Two windows that give a developer's choice back to the routine that asked. The tool window
 * answers at once with the button pressed. The server window first marks a row, and answers with
 * it on a second button.
 */
#include "game/debug/debug_windows.h"

#include <fmt/format.h>

#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "engine/ui/grid.h"
#include "game/uikit/windows/ok_window.h"
#include "state/reply/server.h"

namespace game {

class DebugToolWindow : public WindowFor<AskDebugTool> {
 public:
  void Show(AskDebugTool) override {}

  HANDLER(OnTool, DebugTool tool) { Answer(tool); }
  void OnClose() override { Answer(DebugTool::None); }
};
COMPONENT(DebugToolWindow)

class ServerWindow : public WindowFor<AskServer> {
 public:
  void Show(AskServer) override;

  HANDLER(OnChoose) { Answer(selected_); }
  void OnClose() override { Answer(-1); }

 private:
  void OnSet(int row);

  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Label>, SelectedServer_);
  std::vector<Ref<Label>> rows_;
  // Stays -1 until a row is accepted, the same answer as closing.
  int selected_ = -1;
};
COMPONENT(ServerWindow)

void ServerWindow::Show(AskServer) {
  for (const state::Server::Entry& server : state::Server::All()) {
    // The row's number is its place in Server::All(), so rows must be added in that order and none
    // left out.
    const int row = static_cast<int>(rows_.size());
    Object& item = Instantiate("debug/ServerRow", &Grid_->object());
    item.SetName(fmt::format("Server_{}", row));
    rows_.push_back(PartOf<Label>(item));
    rows_.back()->SetText(fmt::format("{} : {}", row, server.name));
    PartOf<Button>(item).click.Add(Bind(this, &ServerWindow::OnSet, row));
  }
  Grid_->Reposition();
  // Marks the server in use by the same path as a click.
  OnSet(state::Server::Index());
}

void ServerWindow::OnSet(int row) {
  if (row == state::Server::kReviewIndex) {
    // Refused before anything changes, so the earlier choice stays marked.
    OkWindow::Open("このバイナリでの\n本番/審査用接続はできません。");
    return;
  }
  selected_ = row;
  SelectedServer_->SetText(
      fmt::format("選択したサーバ: {}", state::Server::All()[static_cast<size_t>(row)].name));
  // Colours all rows, which also takes the mark off the one chosen before.
  for (size_t i = 0; i < rows_.size(); ++i)
    rows_[i]->SetColour(Colour::FromRgba(static_cast<int>(i) == row ? 0x1E9A3CFF : 0x000000FF));
}

}  // namespace game
