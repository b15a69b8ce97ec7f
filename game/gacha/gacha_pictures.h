#pragma once
// The pictures of a gacha.

#include "engine/object/description.h"
#include "game/assets/picture_bundle.h"
#include "game/uikit/lists/pager.h"
#include "state/common/timer.h"
#include "wire/id.h"

namespace wire {
struct Gacha;
}

namespace game {

// Shows them one after the other, four seconds each. The player can also turn them, with the arrows or with a
// finger.
class GachaPictures : public Component {
 public:
  // The pictures appear once they are loaded.
  void Show(wire::Id<wire::Gacha> gacha);

  HANDLER(OnNext) { TurnBy(1); }
  HANDLER(OnPrevious) { TurnBy(-1); }

  void OnFrame(float delta) override;

 private:
  void MakePages(Atlas& pictures);
  // After the last picture comes the first, and vice versa.
  void TurnBy(int step);

  FIELDS(Ref<Object>, Loading_, ArrowPanel_);
  FIELDS(Ref<Object>, OriginalBannerObject_);  // page 0; the others are its copies
  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(Ref<Pager>, Pager_);

  PictureBundle bundle_;
  state::Timer turning_;
};

}  // namespace game
