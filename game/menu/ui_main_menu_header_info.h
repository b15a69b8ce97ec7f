#pragma once
// The café's level, coins and gems in the header.

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "engine/ui/tween.h"
#include "game/names.h"
#include "state/player/user_info.h"

namespace game {

class UIMainMenuHeaderNextLevel;

// Follows the player's status. Coins that come in fly up as a number.
class UIMainMenuHeaderInfo : public Component {
 public:
  static void Describe(Description& d);

  void Init();

  void OnGemShopClick();

  // The level is held: it tells how much the next one needs.
  void OnNextLevelPress();
  void OnNextLevelPressRelease();

 private:
  state::UserInfo::Status& Status() const;
  Label& LabelOf(std::string_view name) const;
  void UpdateExpProgress();
  void OnUpdateCoin(int64_t coin, int64_t add_coin);
  void OnUpdateGem(int64_t gem);

  Ref<Progress> SliderReviewsExp_;
  Ref<Object> EffectCoin_;
  Ref<TweenPosition> TweenPositionCoin_;
  Ref<TweenAlpha> TweenAlphaCoin_;
  Ref<UIMainMenuHeaderNextLevel> LevelBar_;
  std::vector<std::shared_ptr<void>> hears_;
};

}  // namespace game
