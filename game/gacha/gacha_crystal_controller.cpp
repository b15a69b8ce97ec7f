/*
 * Tells the player that a prize they already had was turned into a crystal, showing the crystal's
 * picture and a text with its name, until a tap closes the window.
 */
#include <fmt/format.h>

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/gacha/screens.h"
#include "wire/structures/master_items.h"

namespace game {

class GachaCrystalController : public WindowFor<ShowCrystal> {
 public:
  void Show(ShowCrystal what) override {
    const auto* crystal = what.prize.Crystal();
    // A prize without a crystal leaves picture and text untouched.
    if (!crystal) return;
    Crystal_->SetSpriteItem(state::Wealth::ItemBreakLimits, crystal->_id);
    Text_->SetText(fmt::format("すでに所持していたため、\n{}に変換しました。", crystal->_name));
  }
  HANDLER(OnClickYes) { Close(); }

 private:
  FIELDS(Ref<UISpriteAssetBundle>, Crystal_);
  FIELDS(Ref<Label>, Text_);
};
COMPONENT(GachaCrystalController)

}  // namespace game
