#pragma once
// Three pages of the mission window.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/slider.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/mission_data.h"

namespace game {

class UIMissionDialog_Daily : public Component {
 public:
  static void Describe(Description& d);
  void Show(const MissionData& day);

 private:
  Ref<Grid> GldList_;
  Ref<Progress> SldProgress_;
  Ref<UISpriteAssetBundle> SpRewardItem_;
  Ref<Label> LblRewardView_, LblMissionCount_;
  Ref<Object> ObjNoClear_, ObjClear_;
};

class UIMissionDialog_Event : public Component {
 public:
  static void Describe(Description& d);
  void Show(const MissionData& festival);

 private:
  Ref<Grid> GldList_;
  Ref<Progress> SldProgress_;
  Ref<UISpriteAssetBundle> SpReward_;
  Ref<Label> LblMissionCompRewardName_, LblRewardCount_, LblEndTime_, LblMissionCount_;
  Ref<Object> ObjEndTime_, ObjMissionComplete_;
};

// A ladder of titles in each row; a tap shows its steps.
class UIMissionDialog_Fame : public Component {
 public:
  static void Describe(Description& d);
  void Show(const MissionData& ladders);

 private:
  Ref<Grid> GldList_;
};

// The steps of one ladder: those that are ahead, then the last one that was reached.
class UIMissionDialog_FameDetail : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Open(const MissionData& ladder);
  void OnClose() { Close({}); }

 private:
  Ref<Grid> GldList_;
  Ref<Label> LblTitle_;
};

}  // namespace game
