#pragma once
// What a draw has brought.

#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/gacha/gacha_info.h"

namespace game {

// All prizes of a draw at once:  co_await Ask<GachaResultController>(prizes);
class GachaResultController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "gacha/GachaResult";
  static void Describe(Description& d);

  void Show(std::vector<GachaPrize> prizes);
  void OnClickBack() { Answer(true); }

 private:
  Ref<Grid> Grid_;
};

}  // namespace game
