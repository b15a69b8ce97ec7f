/*
 * Shows one figure that can be turned and put through its actions, and a dialog that looks up
 * another figure by number. The scene makes a button for each action and remembers the last one,
 * so that turning can replay it. Change opens the dialog, waits for its answer and gives the look
 * to Chara_. In the dialog, a search fills found_, and only the decide button hands that on.
 */
#include "game/debug/ui_debug_motion_ctrl.h"

#include <fmt/format.h>

#include "base/text.h"
#include "game/frame/app_mng.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/member_names.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_passers.h"

namespace game {

using CafeDefine::CustomerType;

// --- the scene ---

void UIDebugMotionCtrl::Describe(Description& d) {
  d.Fields<&UIDebugMotionCtrl::Chara_, &UIDebugMotionCtrl::Grid_>();
  d.Handlers<&UIDebugMotionCtrl::OnDirection, &UIDebugMotionCtrl::OnChangeCharacter,
             &UIDebugMotionCtrl::OnBack>();
}
COMPONENT(UIDebugMotionCtrl)

void UIDebugMotionCtrl::OnStart() {
  // Counts through the enum by value, so None must stay the first action, OpenEye the last, and
  // the values between them without gaps.
  for (auto action = EActionName::None; action <= EActionName::OpenEye;
       action = EActionName{static_cast<int>(action) + 1}) {
    Object& item = Instantiate("Debug/Character/MotionButton", &Grid_->object());
    item.SetName(fmt::format("Motion_{}", NameOfMember(action)));
    PartOf<Label>(item).SetText(NameOfMember(action));
    PartOf<Button>(item).click.Add(Bind(this, &UIDebugMotionCtrl::OnMotion, action));
  }
  Grid_->Reposition();
  Chara_->Init(CharacterLook::Avatar(GameDataInfo::Inst().Avatar->GetParts()));
}

void UIDebugMotionCtrl::OnDirection(ECharaAngle angle) {
  // The angle has to be set first, because OnMotion reads it from the figure and restores it after
  // the action has started.
  Chara_->SetAngle(angle);
  OnMotion(motion_);
}

void UIDebugMotionCtrl::OnMotion(EActionName action) {
  motion_ = action;
  // Read before the actions are played, since they may change it.
  const ECharaAngle angle = Chara_->Angle();
  Chara_->PlayAction(EActionName::None);  // what goes on would go on
  Chara_->PlayAction(action);
  Chara_->SetAngle(angle);  // some turn to the player
}

void UIDebugMotionCtrl::OnChangeCharacter(CharaType type) {
  // Starts the routine and returns, so the handler does not wait for the dialog.
  Start(Change(type));
}

Routine UIDebugMotionCtrl::Change(CharaType type) {
  const std::optional<CharacterLook> look = co_await Ask<UIDebugMotionDialogCtrl>(type);
  // Closing the dialog gives nullopt, and the present figure stays.
  if (look) Chara_->Init(*look);
}

void UIDebugMotionCtrl::OnBack() {
  AppMng::Reboot();
}

// --- who ---

namespace {

// The looks of a guest, by his row, or by the looks themselves; 0 for nobody.
template <typename Row>
uint64_t AssetOf(uint64_t id) {
  // The row's own id goes first: if 5 is the id of one row and the asset of another, the asset of
  // the row with id 5 is the result.
  const Row* row = master::First(&Row::_id, id);
  if (!row) row = master::First(&Row::_character_asset_id, id);
  return row ? uint64_t{row->_character_asset_id} : 0;
}

uint64_t AssetOf(CustomerType type, uint64_t id) {
  switch (type) {
    case CustomerType::Takeout:
      return AssetOf<wire::TakeoutCustomer>(id);
    case CustomerType::Special:
      return AssetOf<wire::SpecialCustomer>(id);
    case CustomerType::VIP:
      return AssetOf<wire::VipCustomer>(id);
    case CustomerType::Passer:
      return AssetOf<wire::Passer>(id);
    // Normal customers come here, as does any type without a case of its own.
    default:
      return AssetOf<wire::NormalCustomer>(id);
  }
}

// By the list's entries.
constexpr CustomerType kKinds[] = {CustomerType::Normal, CustomerType::Takeout, CustomerType::Special,
                                   CustomerType::VIP, CustomerType::Passer};

}  // namespace

void UIDebugMotionDialogCtrl::Describe(Description& d) {
  using C = UIDebugMotionDialogCtrl;
  Question::Describe(d);
  d.Fields<&C::IdKind_, &C::NoData_, &C::Figure_, &C::CustomerParent_, &C::PopupList_, &C::Id_>();
  d.Handlers<&C::OnClickId, &C::OnClickDeside, &C::OnClickClose>();
}
COMPONENT(UIDebugMotionDialogCtrl)

void UIDebugMotionDialogCtrl::Show(CharaType type) {
  constexpr std::string_view kSearch[] = {"AvatarId検索", "CustomerId検索", "CardId検索"};
  type_ = type;
  // The texts stand in the order of CharaType: Avatar is 0, Customer 1, Clerk 2. A new type needs
  // its text at the same place.
  IdKind_->SetText(kSearch[static_cast<size_t>(type)]);
  CustomerParent_->SetActive(type == CharaType::Customer);
}

void UIDebugMotionDialogCtrl::OnClickId() {
  // Text that is not a number is searched as 0.
  const uint64_t id = base::ReadNumber<uint64_t>(Id_->value()).value_or(0);
  if (type_ == CharaType::Avatar) {
    const auto parts = GameDataAvatarInfo::GetAvatarCostumeParts(id);
    if (!parts.empty()) found_ = CharacterLook::Avatar(parts);
  } else if (type_ == CharaType::Customer) {
    // A negative index counts as the first entry, Normal. There is no upper limit here, so the
    // list must not have more entries than kKinds.
    const CustomerType kind = kKinds[std::max(0, PopupList_->Index())];
    // An asset of 0 means that no row matched, so no look is made from it.
    if (const uint64_t asset = AssetOf(kind, id)) found_ = CharacterLook::Customer(kind, asset);
  } else if (const uint64_t asset = AssetOf<wire::Card>(id)) {
    found_ = CharacterLook::Clerk(asset);
  }
  NoData_->object().SetActive(!found_);
  Figure_->object().SetActive(found_.has_value());
  if (found_) Figure_->CreateTexture(*found_);
}

void UIDebugMotionDialogCtrl::OnClickDeside() {
  // Without a look only the message opens; the dialog is not answered, and another number can be
  // tried.
  if (found_) return Answer(found_);
  UIDialog_Yes::Open("Idの値が不正です。");
}

}  // namespace game
