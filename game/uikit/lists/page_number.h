#pragma once
// "2/5".

#include "engine/draw/label.h"
#include "game/uikit/lists/more_sign.h"

namespace game {

// The page at which something stands, and an arrow at each side where there is another one: the part `pager`.
// A Pager and a SwipeView are told of theirs by the layout; whoever turns pages by himself calls Show.
class PageNumber : public Component {
 public:
  static void Describe(Description& d);

  // `page` is counted from 0. Without any page it says 1/1.
  void Show(int page, int count);

 private:
  Ref<Label> Label_;
  Ref<MoreSign> Back_, Next_;
  bool GoesRound_ = false;  // beyond the last page comes the first
};

}  // namespace game
