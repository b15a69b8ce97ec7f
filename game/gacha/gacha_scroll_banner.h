#pragma once
// The pictures of a gacha.

#include "engine/draw/label.h"
#include "game/assets/bundle_picture.h"
#include "game/uikit/lists/ui_scroll_view_ex.h"
#include "state/common/timer.h"
#include "wire/id.h"

namespace wire {
struct Gacha;
}

namespace game {

// Shows one after the other, four seconds each. The player may turn them himself, by the arrows or with a
// finger.
class GachaScrollBanner : public Component {
 public:
  static void Describe(Description& d);
  void Init(wire::Id<wire::Gacha> gacha);

  void OnClickNext() { SetPage(page_ + 1); }
  void OnClickPrev() { SetPage(page_ - 1); }

  void OnFrame(float delta) override;

 private:
  void MakePages(Atlas& pictures);
  // Beyond the last comes the first, and the other way round.
  void SetPage(int page);
  void ShowPage(int page);

  Ref<Object> ArrowPanel_;
  Ref<Scroll> ScrollView_;
  Ref<Object> OriginalBannerObject_;  // the first page
  Ref<Label> PageNumLabel_;
  Ref<UICenterOnChildEx> Center_;

  BundlePicture bundle_;
  Timer turning_;
  int page_ = 0;
};

}  // namespace game
