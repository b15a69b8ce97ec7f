#pragma once
// An arrow that says: there is more.

#include <optional>

#include "engine/ui/scroll.h"
#include "game/names.h"

namespace game {

// Fades in while there is more on its side, and bobs if its layout wants that. As long as it can't be seen,
// it can't be tapped. Beside a scroll it looks by itself how far that has gone:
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

  Vec2 Bob_;  // to there and back
  Ref<Scroll> Scroll_;
  Side Side_ = Side::End;
  std::optional<Vec3> home_;
  bool is_more_ = false;
};

}  // namespace game
