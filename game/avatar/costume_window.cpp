/*
 * Answers a ShowCostume request with a window about the costume. Texts, stars and effects come
 * from the master tables; the figure combines the player's present parts with the costume shown,
 * which isn't saved.
 */
#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/avatar/screens.h"
#include "game/figures/placed_figure.h"
#include "state/player/player.h"
#include "state/tables/master.h"

namespace game {

// Shows a costume on the player's avatar, which turns round when it is tapped.
class CostumeWindow : public WindowFor<ShowCostume> {
 public:
  void Show(ShowCostume what) override {
    const wire::AvatarCostume& costume = what.costume;
    LabelName_->SetText(costume._name);
    LabelDescription_->SetText(costume._detail);
    // Copies are added to the original star, so the loop runs rarity minus one times: two for
    // rarity 3.
    for (int i = 1; i < costume._rarity; ++i) Instantiate(*ObjectOriginStar_, &GridStar_->object());
    GridStar_->Reposition();
    const auto effects = state::master::Where(&wire::AvatarCostumeEffect::_avatar_costume_id, costume._id);
    // Shown just when the effect query found no rows; the loop below then adds none.
    NoEffect_->SetActive(effects.empty());
    for (const auto* effect : effects) {
      PartOf<Label>(Instantiate(EffectLayout_, &EffectGrid_->object())).SetText(effect->_detail);
    }
    EffectGrid_->Reposition();

    auto parts = state::ThePlayer().avatar->GetParts();
    // Overwrites the part that this costume fills, and the other parts stay as the player wears
    // them.
    parts[state::Avatar::FigurePartOf(costume._equipable_type)] = costume._id;
    auto& avatar = PlacedFigure::Create(*PosAvatar_, CharacterLook::Avatar(parts));
    avatar.StopBlinking();
    avatar.EnableTouch([&avatar] {
      using enum CharacterActions::CharacterAngle;
      // Reads the present angle on each tap, so no separate state is needed for the side shown.
      avatar.SetAngle(avatar.Angle() == Down ? Up : Down);
    });
  }

 private:
  FIELDS(Ref<Object>, PosAvatar_, ObjectOriginStar_, NoEffect_);
  FIELDS(Ref<Grid>, GridStar_, EffectGrid_);
  FIELDS(Ref<Label>, LabelName_, LabelDescription_);
  FIELDS(Template, EffectLayout_);
};
COMPONENT(CostumeWindow)

}  // namespace game
