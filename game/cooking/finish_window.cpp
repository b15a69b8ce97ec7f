// Asks whether to pay for finishing a dish now.

#include <fmt/format.h>

#include <string>

#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "game/uikit/windows/window_with_message.h"
#include "wire/structures/master_items.h"

namespace game {

class FinishWindow : public WindowFor<AskToFinish, MessagePanel> {
 public:
  void Show(AskToFinish what) override {
    // The names bind by position, so they must follow the order of the offer's fields.
    const auto& [item, cost, owned] = what.offer;
    SpriteDish_->SetSpriteDish(what.dish);
    LabelNowCount_->SetText(fmt::format("{}コ", owned));
    // The wording for gems is the default; an offer with an item replaces it below, which is why
    // the other branch only sets the picture.
    std::string price = fmt::format("ジュエル {}コ", cost);
    if (item) {
      price = fmt::format("{}×{}", item->_name, cost);
      SpriteItem_->SetSpriteCafeItem(item->_item_asset_id);
    } else {
      SpriteItem_->SetSpriteCommon(ArtKinds::CommonIconType::Gem);
    }
    // Two of an item named A read "A×2を使用して" on the first line.
    View_->Init(fmt::format("{}を使用して\n料理をすぐに完成させますか？", price));
  }

  // The window only reports the choice; nothing is paid here.
  HANDLER(OnYes) { Answer(true); }
  HANDLER(OnNo) { Answer(false); }

 private:
  FIELDS(Ref<BundleSprite>, SpriteDish_, SpriteItem_);
  FIELDS(Ref<Label>, LabelNowCount_);
};
COMPONENT(FinishWindow)

}  // namespace game
