// Asks where to put a finished dish.

#include <fmt/format.h>

#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "state/story/tutorials.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {

// Fills itself from the request's dish and count, then turns each way out into an answer: the
// three buttons give Tray, Stock or Donate, and closing gives Stay, so whoever asked gets an
// answer even if no button is pressed.
class WhereToWindow : public WindowFor<AskWhereTo, MessagePanel> {
 public:
  void Show(AskWhereTo what) override {
    View_->Init("完成した料理をどうしますか？");
    SpriteDish_->SetSpriteDish(what.dish);
    LabelDishName_->SetText(fmt::format("{} x {}", state::master::NameOf<wire::Dish>(what.dish), what.count));
    state::Tutorials::EndWait();
  }

  HANDLER(OnTray) { Answer(StockChoice::Tray); }
  HANDLER(OnStock) { Answer(StockChoice::Stock); }
  HANDLER(OnDonate) { Answer(StockChoice::Donate); }
  void OnClose() override { Answer(StockChoice::Stay); }

 private:
  FIELDS(Ref<BundleSprite>, SpriteDish_);
  FIELDS(Ref<Label>, LabelDishName_);
};
COMPONENT(WhereToWindow)

}  // namespace game
