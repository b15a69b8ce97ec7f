// Asks where to put a finished dish.

#include <fmt/format.h>

#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/screens.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {

// Shows the dish and its count, then turns each button into one StockChoice. Moving the dish is
// left to whoever asked, as the handlers do nothing but answer.
class UIDialogStockTray : public WindowFor<AskWhereTo, UIDialogView> {
 public:
  void Show(AskWhereTo what) override {
    View_->Init("完成した料理をどうしますか？");
    SpriteDish_->SetSpriteDish(what.dish);
    LabelDishName_->SetText(fmt::format("{} x {}", state::master::NameOf<wire::Dish>(what.dish), what.count));
    // Ends the tutorial's wait after the text and picture are set, so the tutorial goes on with a
    // filled window.
    state::TutorialManager::EndWait();
  }

  HANDLER(OnClickTray) { Answer(StockChoice::Tray); }
  HANDLER(OnClickStock) { Answer(StockChoice::Stock); }
  HANDLER(OnClickRevocation) { Answer(StockChoice::Revocation); }
  // Closing is an answer too, so the asker hears that the dish stays where it is.
  HANDLER(OnClose) { Answer(StockChoice::Stay); }

 private:
  FIELDS(Ref<UISpriteAssetBundle>, SpriteDish_);
  FIELDS(Ref<Label>, LabelDishName_);
};
COMPONENT(UIDialogStockTray)

}  // namespace game
