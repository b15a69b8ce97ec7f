/*
 * Opens a dialog about one costume, with its name, description, rarity stars, effects and a figure
 * wearing it. Create makes the dialog from its prefab and fills it before initialising it and
 * setting it as an overlay. The figure uses the player's present parts with this costume put in.
 */
#include "game/avatar/clothes_detail.h"

#include "state/player/game_data_info.h"
#include "state/tables/master.h"

namespace game {

void ClothesDetail::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&ClothesDetail::PosAvatar_, &ClothesDetail::GoOriginStar_, &ClothesDetail::GridStar_,
           &ClothesDetail::EffGrid_, &ClothesDetail::UILabelName_, &ClothesDetail::UILabelDescription_,
           &ClothesDetail::EffPref_>();
  d.Handlers<&ClothesDetail::OnClickClose>();
}
COMPONENT(ClothesDetail)

void ClothesDetail::Create(const wire::AvatarCostume& costume) {
  auto& dialog = *InstantiateAs<ClothesDetail>("BRM/UI/Scene/AvatarModify/ClothesDetail");
  dialog.Show(costume);
  dialog.Init();
  dialog.SetOverlay();
}

void ClothesDetail::Show(const wire::AvatarCostume& costume) {
  UILabelName_->SetText(costume._name);
  UILabelDescription_->SetText(costume._detail);
  // Starts at 1 because the original star counts as the first: rarity 3 adds two copies, rarity 1
  // none.
  for (int i = 1; i < costume._rarity; ++i) Instantiate(*GoOriginStar_, &GridStar_->object());
  GridStar_->Reposition();
  for (const auto* effect : master::All(&wire::AvatarCostumeEffect::_avatar_costume_id, costume._id)) {
    PartOf<Label>(Instantiate(EffPref_, &EffGrid_->object())).SetText(effect->_detail);
  }
  EffGrid_->Reposition();

  auto parts = GameDataInfo::Inst().Avatar->GetParts();
  // Replaces the entry for this kind of costume in a local copy, so looking at it doesn't change
  // what the player wears.
  parts[GameDataAvatarInfo::ConvertServerSymbolToPartAnim(costume._equipable_type)] = costume._id;
  auto& avatar = UiAvatar::Create(*PosAvatar_, CharacterLook::Avatar(parts));
  avatar.EnableTouch([&avatar] {
    using enum PartAnimDefine::ECharaAngle;
    // Any angle other than Down turns back to Down, so taps alternate between the two.
    avatar.SetAngle(avatar.Angle() == Down ? Up : Down);
  });
}

}  // namespace game
