#pragma once
// An arrow that shows that a list continues.

#include <optional>

#include "engine/ui/scroll.h"
#include "game/names.h"

namespace game {

// Visible while there is more on its side; bobs if its layout says so. It can't be tapped while it is
// invisible. Beside a scroll, it follows the scroll's position by itself:
//
//   <sprite picture="focus_down"><MoreSign Scroll="#List" Bob="0,30"/></sprite>
class MoreSign : public Component {
 public:
  enum class Side { Beginning, End };

  static void Describe(Description& d);

  void SetMore(bool is_more);

  void OnStart() override;
  void OnEnable() override;
  void OnFrame(float delta) override;

 private:
  Routine Swing();

  Vec2 Bob_;  // moves there and back
  Ref<Scroll> Scroll_;
  Side Side_ = Side::End;
  std::optional<Vec3> home_;
  bool is_more_ = false;
};

}  // namespace game
