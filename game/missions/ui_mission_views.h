#pragma once
// Three pages of the mission window.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/slider.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/mission_data.h"

namespace game {

class UIMissionDailyView : public Component {
 public:
  static void Describe(Description& d);
  void Show(const state::MissionData& day);

 private:
  Ref<Grid> GridList_;
  Ref<Progress> SliderProgress_;
  Ref<UISpriteAssetBundle> SpriteRewardItem_;
  Ref<Label> LabelRewardView_, LabelMissionCount_;
  Ref<Object> ObjectNoClear_, ObjectClear_;
};

class UIMissionEventView : public Component {
 public:
  static void Describe(Description& d);
  void Show(const state::MissionData& festival);

 private:
  Ref<Grid> GridList_;
  Ref<Progress> SliderProgress_;
  Ref<UISpriteAssetBundle> SpriteReward_;
  Ref<Label> LabelMissionCompleteRewardName_, LabelRewardCount_, LabelEndTime_, LabelMissionCount_;
  Ref<Object> ObjectEndTime_, ObjectMissionComplete_;
};

// A ladder of titles in each row; a tap shows its steps.
class UIMissionFameView : public Component {
 public:
  static void Describe(Description& d);
  void Show(const state::MissionData& ladders);

 private:
  Ref<Grid> GridList_;
};

// The steps of one ladder: those that are ahead, then the last one that was reached.
class UIMissionFameDetailController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Open(const state::MissionData& ladder);
  void OnClose() { Close({}); }

 private:
  Ref<Grid> GridList_;
  Ref<Label> LabelTitle_;
};

}  // namespace game
