#pragma once
// A mission in a list: what to do, how far it is, what it brings.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/slider.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/missions/mission_data.h"

namespace game {

class UIMissionDialog_ListItem : public Component {
 public:
  static void Describe(Description& d);

  // With `isDetail` it tells all of the task instead of its name.
  void Show(const MissionData& mission, bool isDetail);
  void OnListClick() { DidClick(); }

  Event<> DidClick;

 private:
  Ref<Label> LblTitle_, LblNowMax_, LblRewardCount_;
  Ref<Progress> SldProgress_;
  Ref<Sprite> SpCategory_;
  Ref<UISpriteAssetBundle> SpRewardItem_;
  Ref<Object> ObjReward_, ObjCompleteWindow_, ObjCompleteText_;
};

}  // namespace game
