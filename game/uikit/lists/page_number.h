#pragma once
// "2/5".

#include "engine/draw/label.h"
#include "game/uikit/lists/more_sign.h"

namespace game {

// The current page, and an arrow on each side where there is another one; used by the part `pager`. A Pager
// or a SwipeView updates the one that its layout names. Other code calls Show.
class PageNumber : public Component {
 public:
  static void Describe(Description& d);

  // `page` is counted from 0. Without any page it says 0/0.
  void Show(int page, int count);

 private:
  Ref<Label> Label_;
  Ref<MoreSign> Back_, Next_;
  bool GoesRound_ = false;  // the first page follows the last one
};

}  // namespace game
