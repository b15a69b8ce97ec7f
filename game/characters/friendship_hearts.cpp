/*
 * Shows hearts over a clerk as a routine that the caller can await. ShowFriendship creates and
 * places the component, and Show then waits until is_over_ is set, either by the handler or by a
 * late enough tap. ShowThanks has nothing to await: it returns at once and leaves the particles to
 * a routine that removes them.
 */
#include "game/characters/friendship_hearts.h"

#include <fmt/format.h>

#include <optional>

#include "engine/draw/label.h"
#include "engine/draw/particles.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/object/temporary.h"
#include "engine/ui/layouts.h"
#include "game/uikit/windows/touch_blocker.h"

namespace game {
namespace {

constexpr Vec3 kOverHead{0, 120};
constexpr double kLookFirst = 0.5;  // seconds in which taps don't end it: they were meant for the clerk

}  // namespace

class FriendshipHearts : public Component {
 public:
  Routine Show(int level) {
    LevelUpSprite_->SetActive(level > 0);
    LevelUpLabel_->object().SetActive(level > 0);
    // The blocker lives in the routine's frame, so touches are free again when Show ends or is
    // dropped early.
    std::optional<TouchBlocker> blocker;
    if (level > 0) {
      LevelUpLabel_->SetText(fmt::format("Lv.{}", level));
      // Begun at second 10, a tap at 10.4 is swallowed and one at 10.5 ends the wait.
      blocker.emplace([this, seen = TheClock().Time() + kLookFirst] {
        if (TheClock().Time() >= seen) OnFinishedTween();
      });
    }
    co_await Until([this] { return is_over_; });
  }

  // Only sets a flag that Until looks at, so a second call changes nothing.
  HANDLER(OnFinishedTween) { is_over_ = true; }

 private:
  FIELDS(Ref<Label>, LevelUpLabel_);
  FIELDS(Ref<Object>, LevelUpSprite_);
  bool is_over_ = false;
};
COMPONENT(FriendshipHearts)

Routine ShowFriendship(Ref<Object> clerk, int level) {
  const engine::Temporary<FriendshipHearts> hearts(
      InstantiateAs<FriendshipHearts>("characters/FriendshipHearts", clerk.get()));
  hearts->object().SetPosition(kOverHead);
  co_await hearts->Show(level);
}

void ShowThanks(Object& clerk) {
  auto* hearts = InstantiateAs<Particles>("characters/ThanksHearts", &clerk);
  hearts->object().SetPosition(kOverHead);
  hearts->Start([hearts]() -> Routine {
    co_await Seconds(hearts->Duration() + 1);
    hearts->object().Destroy();
  });
}

}  // namespace game
