#pragma once
// The hearts that a puzzle costs.

#include <vector>

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

// Shows the player's hearts, and how long it takes until all are back.
class UIMainMenuStaminaView : public Component {
 public:
  static void Describe(Description& d);

  void Init();

  void OnFrame(float delta) override;

 private:
  void SetViewHeartNum();
  void SetStaminaTimeLabel(int64_t seconds);

  std::vector<Ref<Object>> HeartObjs_;
  Ref<Object> TimeLabelObj_;
  Ref<Label> OverNumLbl_;
  int64_t seconds_ = -1;  // on the label
};

}  // namespace game
