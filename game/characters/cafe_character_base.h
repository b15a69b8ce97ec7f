#pragma once
// Somebody on the café's map.

#include <functional>
#include <vector>

#include "engine/object/event.h"
#include "game/figures/part_animation_manager.h"
#include "state/cafe/point.h"

namespace state {
class CafeMapInfo;
}
namespace game {

class CafeCharacterEmotion;

// The body of everybody in the café, from the layout "characters/Character_{0}": it walks, looks and can be
// touched. What he wants is told by another component on the same object, as a routine:
//
//   co_await body().Walk(street);
//   if (co_await body().WalkTo(chair)) …
class CafeCharacterBase : public Component {
 public:
  // Puts it on a square, before anything else. `map` must outlive it.
  void Init(const state::CafeMapInfo& map, state::Point square);
  PartAnimationManager& Looks() const { return *Looks_; }
  CafeCharacterEmotion& Emotion() const { return *Emotion_; }

  // --- moving ---
  // Through these squares, one after the other. Begun on another one, it goes to the first in a straight
  // line. `is_called_off` is asked on each of them, and ends the walk there.
  Routine Walk(std::vector<state::Point> way, std::function<bool()> is_called_off = {});
  // Between the furniture. False if it doesn't arrive; without a way it stays where it is.
  RoutineOf<bool> WalkTo(state::Point goal, std::function<bool()> is_called_off = {});
  // At once.
  void Place(state::Point square);
  // Seconds in which it isn't held.
  Routine Wait(float seconds);

  state::Point PointCurrent() const { return square_; }
  // It stands on the square, or steps onto it.
  bool IsOn(state::Point square) const { return square == square_ || square == next_; }
  // Nobody else on the map is on it.
  bool IsFree(state::Point square) const;
  // Turns in the direction of a step; other steps than to a neighbour turn it the nearest way.
  void Face(state::Point step);

  // --- being touched ---
  // Nobody hears a touch before EnableTouch; it goes through to what stands behind.
  Event<> did_tap;
  void EnableTouch(bool on);
  HANDLER(OnTouchCharacter);

  // Whatever it does waits for as long as its Hold lives. Then it goes on as it was, with the same face.
  class Hold {
   public:
    explicit Hold(CafeCharacterBase& body);
    ~Hold();
    Hold(const Hold&) = delete;
    Hold& operator=(const Hold&) = delete;

   private:
    Ref<CafeCharacterBase> body_;
    const PartAnimationManager::ActionName action_;
    const PartAnimationManager::CharacterAngle angle_;
  };
  bool IsHeld() const { return is_held_; }

  // Hidden, it goes on with what it does, but can't be touched.
  void SetVisible(bool is_visible);
  bool IsVisible() const { return is_visible_; }
  // Before what stands behind its square.
  int RendererDepth() const;

 private:
  void SetDepth(state::Point square);

  FIELDS(Ref<PartAnimationManager>, Looks_);
  FIELDS(Ref<CafeCharacterEmotion>, Emotion_);
  const state::CafeMapInfo* map_ = nullptr;
  state::Point square_, next_;
  bool is_held_ = false, is_visible_ = true;
  Vec3 scale_;  // while it is hidden
};

}  // namespace game
