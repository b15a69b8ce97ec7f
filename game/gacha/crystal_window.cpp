/*
 * Tells the player that a prize they already owned was turned into a crystal, with its picture and
 * name.
 */
#include <fmt/format.h>

#include "engine/draw/label.h"
#include "game/assets/bundle_sprite.h"
#include "game/gacha/screens.h"
#include "wire/structures/master_items.h"

namespace game {

class CrystalWindow : public WindowFor<ShowCrystal> {
 public:
  void Show(ShowCrystal what) override {
    const auto* crystal = what.prize.Crystal();
    // A prize without a crystal leaves the picture and the text as they were.
    if (!crystal) return;
    Crystal_->SetSpriteItem(state::Wealth::ItemBreakLimits, crystal->_id);
    Text_->SetText(fmt::format("すでに所持していたため、\n{}に変換しました。", crystal->_name));
  }

 private:
  FIELDS(Ref<BundleSprite>, Crystal_);
  FIELDS(Ref<Label>, Text_);
};
COMPONENT(CrystalWindow)

}  // namespace game
