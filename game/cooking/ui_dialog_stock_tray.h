#pragma once
// Where a finished dish goes.

#include "game/startup/ui_sprite_asset_bundle.h"
#include "game/uikit/ui_dialog.h"

namespace game {

class UIDialog_StockTray : public UIDialog {
 public:
  enum class Choice { Stay, Tray, Stock, Revocation };

  static void Describe(Description& d);
  // Offers so many dishes of a kind. `didChoose` runs once the window has gone; Stay if the player only
  // closed it.
  static void Open(uint64_t dishId, int count, std::function<void(Choice)> didChoose);

  void OnClickTray() { Choose(Choice::Tray); }
  void OnClickStock() { Choose(Choice::Stock); }
  void OnClickRevocation() { Choose(Choice::Revocation); }
  void OnClose() { Choose(Choice::Stay); }
  void OnDestroy() override;

 private:
  void Choose(Choice choice);

  Ref<UISpriteAssetBundle> SpCuisine_;
  Ref<Label> LblCuisineName_;
  std::function<void(Choice)> did_choose_;
};

}  // namespace game
