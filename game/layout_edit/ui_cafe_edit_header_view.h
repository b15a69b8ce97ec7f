#pragma once
// The costs of the new layout, and the player's coins and gems.

#include "engine/draw/label.h"
#include "game/names.h"
#include "state/cafe/ui_cafe_edit_furniture_model.h"

namespace game {

class UICafeEditHeaderView : public Component {
 public:
  void Show(const state::UICafeEditFurnitureModel::Cost& cost);

 private:
  FIELDS(Ref<Label>, LabelUseCoin_, LabelUseGem_, LabelPossessCoin_, LabelPossessGem_);
};

}  // namespace game
