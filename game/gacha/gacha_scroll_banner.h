#pragma once
// The pictures of a gacha.

#include "engine/draw/label.h"
#include "engine/object/description.h"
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
  void Show(wire::Id<wire::Gacha> gacha);

  HANDLER(OnClickNext) { SetPage(page_ + 1); }
  HANDLER(OnClickPrev) { SetPage(page_ - 1); }

  void OnFrame(float delta) override;

 private:
  void MakePages(Atlas& pictures);
  // Beyond the last comes the first, and the other way round.
  void SetPage(int page);
  void ShowPage(int page);

  FIELDS(Ref<Object>, ArrowPanel_, OriginalBannerObject_);  // the second is the first page
  FIELDS(Ref<Scroll>, ScrollView_);
  FIELDS(Ref<Label>, PageNumLabel_);
  FIELDS(Ref<UICenterOnChildEx>, Center_);

  BundlePicture bundle_;
  Timer turning_;
  int page_ = 0;
};

}  // namespace game
