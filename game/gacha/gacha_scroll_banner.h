#pragma once
// The pictures of a gacha.

#include "engine/object/description.h"
#include "game/assets/bundle_picture.h"
#include "game/uikit/lists/pager.h"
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
  // They come when they are downloaded.
  void Show(wire::Id<wire::Gacha> gacha);

  HANDLER(OnClickNext) { TurnBy(1); }
  HANDLER(OnClickPrev) { TurnBy(-1); }

  void OnFrame(float delta) override;

 private:
  void MakePages(Atlas& pictures);
  // Beyond the last comes the first, and the other way round.
  void TurnBy(int step);

  FIELDS(Ref<Object>, ArrowPanel_, OriginalBannerObject_);  // the second: page 0, which the others copy
  FIELDS(Ref<Scroll>, ScrollView_);
  FIELDS(Ref<Pager>, Pager_);

  BundlePicture bundle_;
  state::Timer turning_;
};

}  // namespace game
