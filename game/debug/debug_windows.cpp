#include "game/debug/debug_windows.h"

#include <fmt/format.h>

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/reply/server.h"

namespace game {

class UIDebugMenuController : public WindowFor<AskDebugTool> {
 public:
  void Show(AskDebugTool) override {}

  HANDLER(OnClickSelect, DebugTool tool) { Answer(tool); }
  HANDLER(OnClickClose) { Answer(DebugTool::None); }
};
COMPONENT(UIDebugMenuController)

class UIDebugServerSelectController : public WindowFor<AskServer> {
 public:
  void Show(AskServer) override;

  HANDLER(OnSelectServerClick) { Answer(selected_); }
  HANDLER(OnClickClose) { Answer(-1); }

 private:
  void OnSet(int row);

  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Label>, SelectedServer_);
  std::vector<Ref<Label>> rows_;
  int selected_ = -1;
};
COMPONENT(UIDebugServerSelectController)

void UIDebugServerSelectController::Show(AskServer) {
  for (const state::Server::Info& server : state::Server::server_list()) {
    const int row = static_cast<int>(rows_.size());
    Object& item = Instantiate("debug/ServerSelectItem", &Grid_->object());
    item.SetName(fmt::format("Server_{}", row));
    rows_.push_back(PartOf<Label>(item));
    rows_.back()->SetText(fmt::format("{} : {}", row, server.name));
    PartOf<Button>(item).click.Add(Bind(this, &UIDebugServerSelectController::OnSet, row));
  }
  Grid_->Reposition();
  OnSet(state::Server::Index());
}

void UIDebugServerSelectController::OnSet(int row) {
  if (row == state::Server::kJudgeServerIndex) {
    UIDialogYes::Open("このバイナリでの\n本番/審査用接続はできません。");
    return;
  }
  selected_ = row;
  SelectedServer_->SetText(
      fmt::format("選択したサーバ: {}", state::Server::server_list()[static_cast<size_t>(row)].name));
  for (size_t i = 0; i < rows_.size(); ++i)
    rows_[i]->SetColour(Colour::FromRgba(static_cast<int>(i) == row ? 0x1E9A3CFF : 0x000000FF));
}

}  // namespace game
