// The scene that shows any character from all sides, in every action.

#include <fmt/format.h>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "engine/ui/text_input.h"
#include "game/debug/screens.h"
#include "game/figures/part_animation_manager.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/frame/app_manager.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/member_names.h"
#include "state/player/avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_passers.h"

namespace game {

using state::CafeDefine::CustomerType;

enum class CharacterType { Avatar, Customer, Clerk };

// Finds a character by an id, and shows it. The answer is its look, or nullopt. Avatars are found by a
// costume, customers by their row or their asset, clerks by a card.
struct AskForCharacter {
  static constexpr WindowLayout kLayout{"debug/MotionDialog"};
  using Answer = std::optional<CharacterLook>;
  CharacterType type = CharacterType::Avatar;
};

// --- the scene ---

// Shows the player's own avatar until another character is chosen.
class UIDebugMotionController : public SceneFor<TestFigures> {
 public:
  using CharacterAngle = PartAnimationDefine::CharacterAngle;
  using ActionName = PartAnimationDefine::ActionName;

  void Show(TestFigures) override;

  // Turns the character, and starts the last action again.
  HANDLER(OnDirection, CharacterAngle angle) {
    Character_->SetAngle(angle);
    OnMotion(motion_);
  }
  HANDLER(OnChangeCharacter, CharacterType type) { Start(Change(type)); }
  HANDLER(OnBack) { AppManager::Reboot(); }

 private:
  void OnMotion(ActionName action);
  Routine Change(CharacterType type);

  FIELDS(Ref<PartAnimationManager>, Character_);
  FIELDS(Ref<Grid>, Grid_);
  ActionName motion_ = ActionName::Waiting;
};
COMPONENT(UIDebugMotionController)

void UIDebugMotionController::Show(TestFigures) {
  for (auto action = ActionName::None; action <= ActionName::OpenEye;
       action = ActionName{static_cast<int>(action) + 1}) {
    Object& item = Instantiate("debug/MotionButton", &Grid_->object());
    item.SetName(fmt::format("Motion_{}", NameOfMember(action)));
    PartOf<Label>(item).SetText(NameOfMember(action));
    PartOf<Button>(item).click.Add(Bind(this, &UIDebugMotionController::OnMotion, action));
  }
  Grid_->Reposition();
  Character_->Init(CharacterLook::Avatar(state::GameDataInfo::Inst().avatar->GetParts()));
}

void UIDebugMotionController::OnMotion(ActionName action) {
  motion_ = action;
  const CharacterAngle angle = Character_->Angle();
  Character_->PlayAction(ActionName::None);  // otherwise a running action would continue
  Character_->PlayAction(action);
  Character_->SetAngle(angle);  // some actions turn to the player
}

Routine UIDebugMotionController::Change(CharacterType type) {
  const std::optional<CharacterLook> look = co_await Ask(AskForCharacter{type});
  if (look) Character_->Init(*look);
}

// --- choosing a character ---

namespace {

// The asset id of a customer, by row or by the asset id itself; 0 if there is none.
template <typename Row>
uint64_t AssetOf(uint64_t id) {
  const Row* row = state::master::First(&Row::_id, id);
  if (!row) row = state::master::First(&Row::_character_asset_id, id);
  return row ? uint64_t{row->_character_asset_id} : 0;
}

uint64_t AssetOf(CustomerType type, uint64_t id) {
  switch (type) {
    case CustomerType::Takeout:
      return AssetOf<wire::TakeoutCustomer>(id);
    case CustomerType::Special:
      return AssetOf<wire::SpecialCustomer>(id);
    case CustomerType::Vip:
      return AssetOf<wire::VipCustomer>(id);
    case CustomerType::Passer:
      return AssetOf<wire::Passer>(id);
    default:
      return AssetOf<wire::NormalCustomer>(id);
  }
}

// By the list's entries.
constexpr CustomerType kKinds[] = {CustomerType::Normal, CustomerType::Takeout, CustomerType::Special,
                                   CustomerType::Vip, CustomerType::Passer};

}  // namespace

class UIDebugMotionDialogController : public WindowFor<AskForCharacter> {
 public:
  void Show(AskForCharacter what) override;

  HANDLER(OnClickId);
  HANDLER(OnClickDecide);
  HANDLER(OnClickClose) { Answer(std::optional<CharacterLook>()); }

 private:
  CharacterType type_ = CharacterType::Avatar;
  std::optional<CharacterLook> found_;
  FIELDS(Ref<Label>, IdKind_, NoData_);
  FIELDS(Ref<UIPartAnimationTexture>, Figure_);
  FIELDS(Ref<Object>, CustomerParent_);
  FIELDS(Ref<PopupList>, PopupList_);
  FIELDS(Ref<TextInput>, Id_);
};
COMPONENT(UIDebugMotionDialogController)

void UIDebugMotionDialogController::Show(AskForCharacter what) {
  constexpr std::string_view kSearch[] = {"AvatarId検索", "CustomerId検索", "CardId検索"};
  type_ = what.type;
  IdKind_->SetText(kSearch[static_cast<size_t>(type_)]);
  CustomerParent_->SetActive(type_ == CharacterType::Customer);
}

void UIDebugMotionDialogController::OnClickId() {
  const uint64_t id = base::ReadNumber<uint64_t>(Id_->value()).value_or(0);
  if (type_ == CharacterType::Avatar) {
    const auto parts = state::AvatarInfo::ClothesOnly(id);
    if (!parts.empty()) found_ = CharacterLook::Avatar(parts);
  } else if (type_ == CharacterType::Customer) {
    const CustomerType kind = kKinds[std::max(0, PopupList_->Index())];
    if (const uint64_t asset = AssetOf(kind, id)) found_ = CharacterLook::Customer(kind, asset);
  } else if (const uint64_t asset = AssetOf<wire::Card>(id)) {
    found_ = CharacterLook::Clerk(asset);
  }
  NoData_->object().SetActive(!found_);
  Figure_->object().SetActive(found_.has_value());
  if (found_) Figure_->CreateTexture(*found_);
}

void UIDebugMotionDialogController::OnClickDecide() {
  if (found_) return Answer(found_);
  UIDialogYes::Open("Idの値が不正です。");
}

}  // namespace game
