/*
 * Presents a costume in a window when a ShowCostume request is opened. Show fills the texts, stars
 * and effects from the costume and its effect rows, then builds a figure from the player's present
 * parts with the costume added.
 */
#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/avatar/screens.h"
#include "game/figures/ui_avatar.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"

namespace game {

// Shows a costume on the player's avatar, which turns round when it is tapped.
class ClothesDetailController : public WindowFor<ShowCostume, UIDialogView> {
 public:
  void Show(ShowCostume what) override {
    const wire::AvatarCostume& costume = what.costume;
    UILabelName_->SetText(costume._name);
    UILabelDescription_->SetText(costume._detail);
    // The original star stands for the first point of rarity, so rarity 4 adds three copies, and 1
    // or less adds none.
    for (int i = 1; i < costume._rarity; ++i) Instantiate(*ObjectOriginStar_, &GridStar_->object());
    GridStar_->Reposition();
    const auto effects = state::master::All(&wire::AvatarCostumeEffect::_avatar_costume_id, costume._id);
    // The notice takes the place of the list when the costume has no effect rows.
    NoEffect_->SetActive(effects.empty());
    for (const auto* effect : effects) {
      PartOf<Label>(Instantiate(EffectLayout_, &EffectGrid_->object())).SetText(effect->_detail);
    }
    // Laid out once, after the last row has been added.
    EffectGrid_->Reposition();

    auto parts = state::GameDataInfo::Inst().avatar->GetParts();
    // `parts` is a local copy: the costume is tried on here without being worn or saved.
    parts[state::AvatarInfo::FigurePartOf(costume._equipable_type)] = costume._id;
    auto& avatar = UIAvatar::Create(*PosAvatar_, CharacterLook::Avatar(parts));
    avatar.EnableTouch([&avatar] {
      using enum PartAnimationDefine::CharacterAngle;
      // The first tap on a figure facing Down turns it Up, and the next turns it back.
      avatar.SetAngle(avatar.Angle() == Down ? Up : Down);
    });
  }
  HANDLER(OnClickClose) { Close(); }

 private:
  FIELDS(Ref<Object>, PosAvatar_, ObjectOriginStar_, NoEffect_);
  FIELDS(Ref<Grid>, GridStar_, EffectGrid_);
  FIELDS(Ref<Label>, UILabelName_, UILabelDescription_);
  FIELDS(Template, EffectLayout_);
};
COMPONENT(ClothesDetailController)

}  // namespace game
