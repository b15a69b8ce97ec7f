#pragma once
// Where the foods grow that a dish takes.

#include "engine/ui/grid.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"

namespace game {

// A page of the café's window, opened with the dish. A tap on a place begins the puzzle there.
class CafeStageSelect : public DialogViewControllerBase {
 public:
  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose() { Destroy(true); }

 private:
  Ref<Grid> GldStageList_, GldNeedFood_;
};

}  // namespace game
