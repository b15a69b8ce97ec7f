#pragma once
// What the edit costs, and what the player has.

#include "engine/draw/label.h"
#include "state/cafe/ui_cafe_edit_furniture_model.h"

namespace game {

class UICafeEditHeaderView : public Component {
 public:
  static void Describe(Description& d);

  void Show(const UICafeEditFurnitureModel::Cost& cost);

 private:
  Ref<Label> LabelUseCoin_, LabelUseGem_, LabelPossessCoin_, LabelPossessGem_;
};

// The drawer at the edge, which a tap on its handle slides out and in.
class UICafeEditSideTabView : public Component {
 public:
  static void Describe(Description& d);

  void OnOpenCloseTab();

 private:
  bool is_open_ = false;
};

}  // namespace game
