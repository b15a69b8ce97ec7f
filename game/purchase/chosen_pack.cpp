/*
 * Shows the contents of one chosen pack in a panel that pops in, and hides it again after popping
 * out. Show keeps a copy of the offer, and the pay button hands on that copy, so it doesn't depend
 * on the list that the pack came from.
 */
#include "game/purchase/chosen_pack.h"

#include "base/text.h"

namespace game {

COMPONENT(ChosenPack)

void ChosenPack::Show(const state::GemOffer& offer, const std::string& picture) {
  offer_ = offer;
  const auto count = [](int number) { return "×" + base::WithCommas(number); };
  SpriteGemIcon_->SetPicture(picture);
  LabelPrice_->SetText(offer.price);
  LabelTotalGem_->SetText(count(offer.Gems()));
  LabelTollGem_->SetText(count(offer.paid_gems));
  LabelFreeGem_->SetText(count(offer.free_gems));
  constexpr float kToTheMiddle = -110;  // without items, the gems take their place
  ObjectPack_->SetPosition({0, offer.bonus_items.empty() ? kToTheMiddle : 0, 0});
  ObjectBonus_->SetActive(!offer.bonus_items.empty());
  // The layout fixes the number of slots. With two items, slots 0 and 1 are filled and the others
  // hidden; items beyond the last slot aren't shown.
  for (size_t i = 0; i < ObjectItemList_.size(); ++i) {
    ObjectItemList_[i]->SetActive(i < offer.bonus_items.size());
    if (i >= offer.bonus_items.size()) continue;
    const state::Reward& item = offer.bonus_items[i];
    LabelItemName_[i]->SetText(item.name);
    LabelItemCount_[i]->SetText(count(item.count));
    SpriteItem_[i]->SetSpriteItem(item);
  }
  object().SetActive(true);
  Panel_->ChangeButtonList(object());
  Panel_->SetHighPriority();
  Panel_->PopIn();
}

void ChosenPack::Close() {
  // The shop also calls this after crediting an old purchase, when no pack may be open.
  if (!object().IsActiveItself()) return;
  Start([this]() -> Routine {
    co_await Panel_->PopOut();
    object().SetActive(false);
  });
}

}  // namespace game
