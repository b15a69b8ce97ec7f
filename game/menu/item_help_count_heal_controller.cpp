/*
 * Asks whether to spend an item on help points and passes the answer to a callback. Create builds
 * the dialog, lets its view write the item's picture, description, count and time, and stores the
 * callback. Either button then goes through Answer, which closes the dialog and reports yes or no.
 */
#include "game/menu/item_help_count_heal_controller.h"

#include "engine/ui/layouts.h"
#include "state/tables/localize_text.h"
#include "wire/values.h"

namespace game {

void ItemHelpCountHealView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Fields<&ItemHelpCountHealView::LabelDescription_, &ItemHelpCountHealView::LabelCount_,
           &ItemHelpCountHealView::LabelTime_, &ItemHelpCountHealView::SpriteItem_>();
}
COMPONENT(ItemHelpCountHealView)

void ItemHelpCountHealView::Init(const state::ItemStruct<wire::ItemCafe>& item) {
  SpriteItem_->SetSpriteItem(state::Wealth::ItemCafes, item.item._id);
  LabelDescription_->SetText(
      state::LocalizeText::Create("UseItemCafeHelpCountRecoverDescription", item.item._name));
  LabelCount_->SetText(state::LocalizeText::Create("UseItemCafeHelpCountRecoverCount", item.count));
  // Integer divisions from ticks to seconds to hours, so a part of an hour is dropped.
  constexpr int64_t kHour = wire::ValueDefine::KelvraTime::Dateline.ticks / base::Span::kPerSecond / 3600;
  LabelTime_->SetText(state::LocalizeText::Create("UseItemCafeHelpCountRecoverTime", kHour));
}

void ItemHelpCountHealController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&ItemHelpCountHealController::OnClickYes, &ItemHelpCountHealController::OnClickNo>();
}
COMPONENT(ItemHelpCountHealController)

void ItemHelpCountHealController::Create(const state::ItemStruct<wire::ItemCafe>& item,
                                         std::function<void(bool)> did_answer) {
  auto& dialog = *InstantiateAs<ItemHelpCountHealController>("menu/ItemHelpCountHeal");
  dialog.Init();
  dialog.SetOverlay();
  dialog.View_->Init(item);
  dialog.did_answer_ = std::move(did_answer);
}

void ItemHelpCountHealController::Answer(bool yes) {
  // Copies the callback into the closing step instead of capturing this, since the dialog has gone
  // when it runs.
  Close([did_answer = did_answer_, yes] { did_answer(yes); });
}

}  // namespace game
