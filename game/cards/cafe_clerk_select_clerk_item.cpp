/*
 * Shows one deck member at a time and rebuilds the place only when another card comes in. Set
 * compares the new card with the old one, clears what the old one left, then adds stars, foods and
 * a figure for the new one.
 */
#include "game/cards/cafe_clerk_select_clerk_item.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/figures/ui_avatar.h"
#include "game/uikit/ui_button_ex.h"
#include "state/cards/card_data.h"

namespace game {

void CafeClerkSelectClerkItem::Describe(Description& d) {
  ClerkUIBase::Describe(d);
  d.Fields<&CafeClerkSelectClerkItem::Button_, &CafeClerkSelectClerkItem::TouchEvent_,
           &CafeClerkSelectClerkItem::CharacterObject_>();
  d.Handlers<&CafeClerkSelectClerkItem::OnCharacterSelectClick,
             &CafeClerkSelectClerkItem::OnCharacterSelectLongPress>();
}
COMPONENT(CafeClerkSelectClerkItem)

CafeClerkSelectClerkItem& CafeClerkSelectClerkItem::Create(Object& parent) {
  auto& place = *InstantiateAs<CafeClerkSelectClerkItem>("cards/CafeClerkSelectItem", &parent);
  // Stays off until Set brings a card, because the tap handlers dereference `card_`.
  place.Button_->SetEnabled(false);
  return place;
}

void CafeClerkSelectClerkItem::Set(std::shared_ptr<CardData> card, bool is_action) {
  // This and the next line need the old card, so they must come before it is replaced.
  const bool was_empty = !card_;
  const bool stays = card && card_ && card->user_card_id == card_->user_card_id;
  card_ = std::move(card);
  if (stays) return;

  while (!CharacterObject_->children().empty()) CharacterObject_->children().front()->DestroyNow();
  ClearRarity();
  ClearSpecialtyFood();
  Button_->SetEnabled(card_ != nullptr);
  CharacterObject_->SetActive(card_ != nullptr);
  if (!card_) return;

  SetRarity(card_->rarity);
  SetSpecialtyFood(card_->rarity, card_->specialty_foods_id);
  auto& figure = *InstantiateAs<PartAnimationManager>("cards/CafeClerkSelectFigure", CharacterObject_.get());
  figure.object().SetScale({0.64f, 0.64f, 1});
  // A clerk who replaces another doesn't cheer, since the place wasn't empty.
  const bool cheers = was_empty && is_action;
  // The guard is on the figure and not on the place: a later Set may destroy the figure while the
  // place lives on.
  figure.Init(CharacterLook::Clerk(card_->character_asset_id), Guard(&figure, [&figure, cheers] {
                if (cheers) Cheer(figure);
              }));
}

}  // namespace game
