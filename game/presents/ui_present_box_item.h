#pragma once
// A present in the box.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "wire/structures/user_progress.h"

namespace game {

class UIPresentBoxItem : public Component {
 public:
  static void Describe(Description& d);

  // `did_receive` makes the button do something.
  void Init(const wire::UserPresentbox& present, std::function<void()> did_receive);
  void OnReceive() { did_receive_(); }

  void OnFrame(float delta) override;

 private:
  Ref<UISpriteAssetBundle> Icon_;
  Ref<Label> LabelPresentTitle_, LabelItemName_, LabelSetTime_, LabelResetTime_;
  base::DateTime reset_time_;
  int64_t minute_ = -1;  // of which the time left is shown
  std::function<void()> did_receive_;
};

}  // namespace game
