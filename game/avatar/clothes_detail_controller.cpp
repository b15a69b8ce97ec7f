#include "game/avatar/clothes_detail_controller.h"

#include "state/player/game_data_info.h"
#include "state/tables/master.h"

namespace game {

void ClothesDetailController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&ClothesDetailController::PosAvatar_, &ClothesDetailController::ObjectOriginStar_,
           &ClothesDetailController::GridStar_, &ClothesDetailController::EffectGrid_,
           &ClothesDetailController::UILabelName_, &ClothesDetailController::UILabelDescription_,
           &ClothesDetailController::EffectLayout_, &ClothesDetailController::NoEffect_>();
  d.Handlers<&ClothesDetailController::OnClickClose>();
}
COMPONENT(ClothesDetailController)

void ClothesDetailController::Create(const wire::AvatarCostume& costume) {
  auto& dialog = *InstantiateAs<ClothesDetailController>("avatar/ClothesDetail");
  dialog.Show(costume);
  dialog.Init();
  dialog.SetOverlay();
}

void ClothesDetailController::Show(const wire::AvatarCostume& costume) {
  UILabelName_->SetText(costume._name);
  UILabelDescription_->SetText(costume._detail);
  for (int i = 1; i < costume._rarity; ++i) Instantiate(*ObjectOriginStar_, &GridStar_->object());
  GridStar_->Reposition();
  const auto effects = master::All(&wire::AvatarCostumeEffect::_avatar_costume_id, costume._id);
  NoEffect_->SetActive(effects.empty());
  for (const auto* effect : effects) {
    PartOf<Label>(Instantiate(EffectLayout_, &EffectGrid_->object())).SetText(effect->_detail);
  }
  EffectGrid_->Reposition();

  auto parts = GameDataInfo::Inst().avatar->GetParts();
  parts[AvatarInfo::ConvertServerSymbolToPartAnimation(costume._equipable_type)] = costume._id;
  auto& avatar = UIAvatar::Create(*PosAvatar_, CharacterLook::Avatar(parts));
  avatar.EnableTouch([&avatar] {
    using enum PartAnimationDefine::CharacterAngle;
    avatar.SetAngle(avatar.Angle() == Down ? Up : Down);
  });
}

}  // namespace game
