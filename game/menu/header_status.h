#pragma once
// The café's level, coins and gems in the header.

#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "engine/ui/tween.h"
#include "game/names.h"
#include "state/player/user.h"

namespace game {

class NextLevelBalloon;

// Follows the player's status. New coins fly up as a number.
class HeaderStatus : public Component {
 public:
  void Init();

  HANDLER(OnGemShop);

  // While the player presses the level, shows the exp needed for the next one.
  HANDLER(OnNextLevelPress);
  HANDLER(OnNextLevelPressRelease);

 private:
  Label& LabelOf(std::string_view name) const;
  void UpdateExpProgress();
  void OnUpdateCoin(int64_t coin, int64_t add_coin);
  void OnUpdateGem(int64_t gem);

  FIELDS(Ref<Progress>, SliderReviewsExp_);
  FIELDS(Ref<Object>, EffectCoin_);
  FIELDS(Ref<TweenPosition>, TweenPositionCoin_);
  FIELDS(Ref<TweenAlpha>, TweenAlphaCoin_);
  FIELDS(Ref<NextLevelBalloon>, LevelBar_);
  std::vector<std::shared_ptr<void>> hears_;
};

}  // namespace game
