#pragma once
// A mission in a list: what to do, how far it is, what it brings.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/slider.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/missions/mission_data.h"

namespace game {

class UIMissionListItem : public Component {
 public:
  static void Describe(Description& d);

  // With `is_detail` it tells all of the task instead of its name.
  void Show(const state::MissionData& mission, bool is_detail);
  void OnListClick() { did_click(); }

  Event<> did_click;

 private:
  Ref<Label> LabelTitle_, LabelNowMax_, LabelRewardCount_;
  Ref<Progress> SliderProgress_;
  Ref<Sprite> SpriteCategory_;
  Ref<UISpriteAssetBundle> SpriteRewardItem_;
  Ref<Object> ObjectReward_, ObjectCompleteWindow_, ObjectCompleteText_;
};

}  // namespace game
