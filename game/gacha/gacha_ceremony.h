#pragma once
// The effect of a draw.

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/animator.h"
#include "game/names.h"
#include "state/gacha/gacha.h"

namespace game {

// A silver dome waits for a tap. Then the goddess appears and breathes a ball for each prize, and the balls
// burst one after the other. If one of the prizes is rare, she is golden.
class GachaCeremony : public Component {
 public:
  // Covers the screen, and ends when the player has seen all prizes or skips the rest.
  Routine Show(std::vector<state::GachaPrize> prizes);

  HANDLER(OnButtonTap);

 private:
  void Prepare(const std::vector<state::GachaPrize>& prizes);
  Routine Bless(bool is_single);
  Routine Reveal(std::vector<state::GachaPrize> prizes);
  // Shows the messages about a prize. True if the player wants to read a new clerk's episode.
  RoutineOf<bool> TellAbout(state::GachaPrize prize);
  // Waits for a tap, or until the goddess's animation has reached this share of its length.
  WaitFor Reach(float share);

  FIELDS(Template, ResultLayout_);
  FIELDS(Ref<Object>, ResultRoot_, ResultBackground_, SingleBall_, MultiBall_, Arrow_, Glow_);
  FIELDS(Ref<Animator>, Goddess_);
  FIELDS(std::vector<Ref<Sprite>>, GoddessSprites_);  // the silver one and the golden one
  bool is_tapped_ = false;
};

}  // namespace game
