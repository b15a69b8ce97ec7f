#include "game/cards/cafe_clerk_select_clerk_item.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/figures/ui_avatar.h"
#include "game/uikit/ui_button_ex.h"
#include "state/cards/character_data.h"

namespace game {

void CafeClerkSelectClerkItem::Describe(Description& d) {
  ClerkUIBase::Describe(d);
  d.Fields<&CafeClerkSelectClerkItem::Button_, &CafeClerkSelectClerkItem::TouchEvent_,
           &CafeClerkSelectClerkItem::CharacterObject_>();
  d.Handlers<&CafeClerkSelectClerkItem::OnCharaSelectClick,
             &CafeClerkSelectClerkItem::OnCharaSelectLongPress>();
}
COMPONENT(CafeClerkSelectClerkItem)

CafeClerkSelectClerkItem& CafeClerkSelectClerkItem::Create(Object& parent) {
  auto& place =
      *InstantiateAs<CafeClerkSelectClerkItem>("CafeClerkSelect/CafeClerkSelect/ClerkSdItem", &parent);
  place.Button_->SetEnabled(false);
  return place;
}

void CafeClerkSelectClerkItem::Set(std::shared_ptr<CharacterData> card, bool isAction) {
  const bool was_empty = !card_;
  const bool stays = card && card_ && card->ServerUniqueId == card_->ServerUniqueId;
  card_ = std::move(card);
  if (stays) return;

  while (!CharacterObject_->children().empty()) CharacterObject_->children().front()->DestroyNow();
  ClearRarity();
  ClearForteFood();
  Button_->SetEnabled(card_ != nullptr);
  CharacterObject_->SetActive(card_ != nullptr);
  if (!card_) return;

  SetRarity(card_->Rarity);
  SetForteFood(card_->Rarity, card_->ForteFoodsId);
  auto& figure = *InstantiateAs<PartAnimAnimMng>("CafeClerkSelect/CafeClerkSelect/SdItemPartAnim",
                                                 CharacterObject_.get());
  figure.object().SetScale({0.64f, 0.64f, 1});
  const bool cheers = was_empty && isAction;
  figure.Init(CharacterLook::Clerk(card_->CharacterAssetId), Guard(&figure, [&figure, cheers] {
                if (cheers) Cheer(figure);
              }));
}

}  // namespace game
