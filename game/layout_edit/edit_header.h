#pragma once
// The costs of the new layout, and the player's coins and gems.

#include "engine/draw/label.h"
#include "game/names.h"
#include "state/cafe/layout_draft.h"

namespace game {

class EditCosts : public Component {
 public:
  void Show(const state::LayoutDraft::Cost& cost);

 private:
  FIELDS(Ref<Label>, LabelUseCoin_, LabelUseGem_, LabelPossessCoin_, LabelPossessGem_);
};

}  // namespace game
