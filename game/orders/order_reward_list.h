#pragma once
// The page of all rewards that a guest can give.

#include <array>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"
#include "state/cafe/cafe_define.h"

namespace wire {
struct Reward;
}

namespace game {

class OrderRewardListView;

class OrderRewardList : public DialogViewControllerBase {
 public:
  static constexpr auto kView = CafeDefine::DialogView::OrderRewardList;
  // `type` is Special or VIP.
  struct Opening {
    CafeDefine::CustomerType type = CafeDefine::CustomerType::Special;
    uint64_t customerId = 0;
  };

  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose() { Destroy(true); }

 private:
  std::vector<Ref<OrderRewardListView>> ListView_;  // by OrderRewardType
};

// The rewards for one thing.
class OrderRewardListView : public Component {
 public:
  static void Describe(Description& d);
  // Without any, empty places stand there.
  void CreateRewardList(std::vector<const wire::Reward*> data, CafeDefine::OrderRewardType rewardType);

 private:
  Ref<Grid> Grid_;
  // Apart from the others: the main reward of an order; once more what everybody gets who helps, beside what
  // is for the best.
  Ref<Grid> GridSpecial_;
};

// One of them. It says its name while a finger rests on it.
class OrderRewardItem : public Component {
 public:
  static void Describe(Description& d);
  // Null is an empty place.
  void Init(const wire::Reward* data, bool isMain);

  void OnIconPress() { ShowName(true); }
  void OnIconRelease() { ShowName(false); }

 private:
  void ShowName(bool on);

  Ref<UISpriteAssetBundle> Icon_;
  Ref<Label> Name_, Count_;
  Ref<Object> SprBG_, SprBGSP_, NameBack_;
  bool IsInvalid_ = false;
};

}  // namespace game
