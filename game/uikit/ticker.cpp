/*
 * Runs one endless routine that sets a text, puts the line at its start and moves it through to
 * its end.
 */
#include "game/uikit/ticker.h"

#include "engine/object/description.h"
#include "game/uikit/motion.h"

namespace game {

COMPONENT(Ticker)

void Ticker::OnStart() {
  Start(Run());
}

Routine Ticker::Run() {
  constexpr float kEnter = 1;  // seconds
  Object& line = Label_->object();
  const Vec3 home = line.position();
  for (size_t i = 0; !ListText_.empty(); i = (i + 1) % ListText_.size()) {
    Label_->SetText(ListText_[i]);
    line.SetPosition(home + From_);
    if (Rest_ > 0) {
      co_await Seconds(Rest_);
      co_await Motion(kEnter, MoveTo(line, home, ease::SineOut));
      co_await Seconds(Rest_);
    }
    co_await Motion(Second_, MoveTo(line, home + To_));
    // Gives up a frame in each round, so zero lengths can't keep the loop spinning within one
    // frame.
    co_await NextFrame();
  }
}

}  // namespace game
