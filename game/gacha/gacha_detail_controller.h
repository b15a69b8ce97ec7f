#pragma once
// The books of a gacha.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/gacha/gacha_info.h"

namespace game {

// Everything that a gacha can give, the rarest first, and how likely each prize is:
//   co_await Ask<GachaDetailController>(draws);
class GachaDetailController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "gacha/GachaDetail";
  static void Describe(Description& d);

  // `draws`: the ways to draw from it.
  void Show(std::vector<GachaInfo> draws);
  void OnClickBack() { Answer(true); }

 private:
  Ref<Grid> Grid_;
  Ref<Label> Odds_;
};

}  // namespace game
