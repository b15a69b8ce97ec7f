#pragma once
// The show of a draw.

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/animator.h"
#include "game/names.h"
#include "state/gacha/gacha_info.h"

namespace game {

// A silver dome waits for a tap; then the goddess comes, her breath brings a ball for each prize, and one
// after the other they burst. If one of them is rare, she is golden.
class GachaEffectView : public Component {
 public:
  // Covers the screen, and ends when the player has seen all prizes or skips the rest.
  Routine Show(std::vector<state::GachaPrize> prizes);

  HANDLER(OnButtonTap);

 private:
  void Prepare(const std::vector<state::GachaPrize>& prizes);
  Routine Bless(bool is_single);
  Routine Reveal(std::vector<state::GachaPrize> prizes);
  // What there is to say of a prize. True if the player wants to read a new friend's episode.
  RoutineOf<bool> TellAbout(state::GachaPrize prize);
  // Until a tap, or until the goddess has come so far: a share of her whole time.
  WaitFor Reach(float share);

  FIELDS(Template, ResultLayout_);
  FIELDS(Ref<Object>, ResultRoot_, ResultBackground_, SingleBall_, MultiBall_, Arrow_);
  FIELDS(Ref<Animator>, Goddess_);
  FIELDS(std::vector<Ref<Sprite>>, GoddessSprites_);  // the silver one and the golden one
  bool is_tapped_ = false;
};

}  // namespace game
