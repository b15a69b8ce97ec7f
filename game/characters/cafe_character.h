#pragma once
// A character on the café's map.

#include <functional>
#include <vector>

#include "engine/object/event.h"
#include "game/figures/character_figure.h"
#include "state/cafe/point.h"

namespace state {
class FloorPlan;
}
namespace game {

class CafeCharacterEmotion;

// The body of every character in the café, from the layout "characters/CafeCharacter": it walks, turns and
// can be touched. Another component on the same object controls it, in a routine:
//
//   co_await body().Walk(street);
//   if (co_await body().WalkTo(chair)) …
class CafeCharacter : public Component {
 public:
  // Puts it on a square. Call this first. `map` must outlive it.
  void Init(const state::FloorPlan& map, state::Point square);
  CharacterFigure& Looks() const { return *Looks_; }
  CafeCharacterEmotion& Emotion() const { return *Emotion_; }

  // --- moving ---
  // Walks through these squares. Goes to the first one in a straight line. `is_called_off` is checked on each
  // square; if it returns true, the walk ends there.
  Routine Walk(std::vector<state::Point> way, std::function<bool()> is_called_off = {});
  // Walks to a square between the furniture. False if it doesn't arrive, or if there is no path.
  RoutineOf<bool> WalkTo(state::Point goal, std::function<bool()> is_called_off = {});
  // Moves it at once.
  void Place(state::Point square);
  // Waits; seconds in which it is paused don't count.
  Routine Wait(float seconds);

  state::Point Square() const { return square_; }
  // Whether it is on the square, or stepping onto it.
  bool IsOn(state::Point square) const { return square == square_ || square == next_; }
  // Whether nobody else is on the square.
  bool IsFree(state::Point square) const;
  // Turns in the direction of a step. For longer ways, takes the nearest direction.
  void Face(state::Point step);
  // Turns to the lower left or the lower right, at random.
  void FaceFront();

  // --- being touched ---
  // Doesn't fire before EnableTouch: until then, touches go through to what is behind.
  Event<> did_tap;
  void EnableTouch(bool on);
  HANDLER(OnTap);

  // Pauses the character while it exists. Afterwards the character continues, in the same direction.
  class Pause {
   public:
    explicit Pause(CafeCharacter& body);
    ~Pause();
    Pause(const Pause&) = delete;
    Pause& operator=(const Pause&) = delete;

   private:
    Ref<CafeCharacter> body_;
    const CharacterFigure::ActionName action_;
    const CharacterFigure::CharacterAngle angle_;
  };
  bool IsPaused() const { return is_paused_; }

  // A hidden character continues what it does, but can't be touched.
  void SetVisible(bool is_visible);
  bool IsVisible() const { return is_visible_; }
  // In front of everything behind its square.
  int RendererDepth() const;

 private:
  void SetDepth(state::Point square);

  FIELDS(Ref<CharacterFigure>, Looks_);
  FIELDS(Ref<CafeCharacterEmotion>, Emotion_);
  const state::FloorPlan* map_ = nullptr;
  state::Point square_, next_;
  bool is_paused_ = false, is_visible_ = true;
  Vec3 scale_;  // while it is hidden
};

}  // namespace game
