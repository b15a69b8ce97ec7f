#include "game/purchase/chosen_pack.h"

#include "base/text.h"

namespace game {

COMPONENT(ChosenPack)

void ChosenPack::Show(const state::GemOffer& data, const std::string& picture) {
  data_ = data;
  const auto count = [](int number) { return "×" + base::WithCommas(number); };
  SpriteGemIcon_->SetPicture(picture);
  LabelPrice_->SetText(data.price);
  LabelTotalGem_->SetText(count(data.Gem()));
  LabelTollGem_->SetText(count(data.toll_gem));
  LabelFreeGem_->SetText(count(data.free_gem));
  constexpr float kToTheMiddle = -110;  // without items, the gems take their place
  ObjectPack_->SetPosition({0, data.bonus_item.empty() ? kToTheMiddle : 0, 0});
  ObjectBonus_->SetActive(!data.bonus_item.empty());
  for (size_t i = 0; i < ObjectItemList_.size(); ++i) {
    ObjectItemList_[i]->SetActive(i < data.bonus_item.size());
    if (i >= data.bonus_item.size()) continue;
    const state::Reward& item = data.bonus_item[i];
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
  if (!object().IsActiveItself()) return;
  Start([this]() -> Routine {
    co_await Panel_->PopOut();
    object().SetActive(false);
  });
}

}  // namespace game
