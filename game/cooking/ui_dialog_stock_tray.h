/*
 * Declares the question about a finished dish and its four possible answers, one for each click
 * handler.
 */
#pragma once
// Where a finished dish goes.

#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// Stay comes first and so has the value 0, which makes it what a value-initialised choice holds.
enum class StockChoice { Stay, Tray, Stock, Revocation };

class UIDialog_StockTray : public Question<StockChoice, UIDialogView> {
 public:
  static constexpr std::string_view kLayout = "Common/Dialog_StockTrayService";
  static void Describe(Description& d);
  void Show(uint64_t dishId, int count);

  void OnClickTray() { Answer(StockChoice::Tray); }
  void OnClickStock() { Answer(StockChoice::Stock); }
  void OnClickRevocation() { Answer(StockChoice::Revocation); }
  // Closing the window gives a real answer instead of leaving the question open.
  void OnClose() { Answer(StockChoice::Stay); }

 private:
  Ref<UISpriteAssetBundle> SpCuisine_;
  Ref<Label> LblCuisineName_;
};

}  // namespace game
