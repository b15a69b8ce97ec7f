#pragma once
// The show of a draw.

#include "engine/draw/sprite.h"
#include "engine/ui/animator.h"
#include "state/gacha/gacha_info.h"
#include "state/names.h"

namespace game {

// A silver dome waits for a tap; then the goddess comes, her breath brings a ball for each prize, and one
// after the other they burst. If one of them is rare, she is golden.
class GachaEffectView : public Component {
 public:
  static void Describe(Description& d);

  // Over the whole screen, until the player has seen all prizes or skips the rest.
  Routine Show(std::vector<GachaPrize> prizes);

  void OnButtonTap();

 private:
  void Prepare(const std::vector<GachaPrize>& prizes);
  Routine Bless(bool is_single);
  Routine Reveal(std::vector<GachaPrize> prizes);
  // What there is to say of a prize. True if the player wants to read a new friend's episode.
  RoutineOf<bool> TellAbout(GachaPrize prize);
  // Until a tap, or until the goddess has come so far: a share of her whole time.
  WaitFor Reach(float share);

  Template ResultLayout_;
  Ref<Object> ResultRoot_, ResultBackground_;
  Ref<Object> SingleBall_, MultiBall_;
  Ref<Animator> Goddess_;
  std::vector<Ref<Sprite>> GoddessSprites_;  // the silver one and the golden one
  Ref<Object> Arrow_;
  bool is_tapped_ = false;
};

}  // namespace game
