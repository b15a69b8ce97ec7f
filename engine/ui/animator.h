#pragma once
// State machines for animations made by designers.

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/picture.h"
#include "engine/object/event.h"
#include "engine/ui/keys.h"

namespace engine {

// Plays one state at a time: <animator>. A state moves objects and calls methods. It stops at its end or
// continues with the next state; triggers, numbers and flags switch states, too. Restarts whenever its object
// is shown; pauses while disabled.
class Animator : public Component {
 public:
  static void Describe(Description& d);

  // Starts at a share of the state's length. Returns false if there is no such state.
  bool Play(std::string_view state, float share = 0);
  // Restarts the current state.
  void Rewind();

  // --- the current state ---
  const std::string& state() const;
  // Its progress: 0 at the beginning, 1 at the end. Loops count on, other states stay at 1.
  float Share() const;
  // Length of one round in seconds, at speed 1.
  float Length() const;
  float speed() const { return speed_; }

  // --- parameters that switch states; unknown names are ignored ---
  enum class Parameter { None, Trigger, Number, Flag };
  Parameter KindOf(std::string_view name) const;
  void SetTrigger(std::string_view name);
  void ResetTrigger(std::string_view name);
  void SetNumber(std::string_view name, float value);
  void SetFlag(std::string_view name, bool value);

  void OnLayout() override;
  void OnEnable() override;
  void OnFrame(float delta) override;

 private:
  struct Move {
    static void Describe(Description& d);
    void Show(float time) const;

    Ref<Object> of;
    Ease ease = ease::Linear;
    Keys<Vec2> at, size;
    Keys<Vec3> scale, turn;
    Keys<float> alpha;
    Keys<Colour> tint;
    Keys<PicturePtr> picture;
    Keys<bool> active;
  };
  struct Call {
    static void Describe(Description& d);
    float at = 0;
    Event<> event;
  };
  struct State {
    static void Describe(Description& d);
    std::string name, next;
    float time = 1;
    bool loop = false;
    std::vector<Move> moves;
    std::vector<Call> calls;
  };
  // A transition from one state to another: if "Trigger" is set, or while "Name=value" holds.
  struct Way {
    static void Describe(Description& d);
    std::string from, to, when;
  };
  struct Value {
    Parameter kind;
    float now = 0;
  };

  void Begin();
  void Enter(size_t state, float time);
  void Show() const;
  // Makes the calls between two moments of the state. Returns false if one of them has changed the state.
  bool CallBetween(float from, float to, bool with_from);
  bool FollowWays();

  std::string start_;
  std::vector<State> states_;
  std::vector<Way> ways_;
  std::map<std::string, Value, std::less<>> values_;

  size_t now_ = 0;  // index in states_
  float time_ = 0, rounds_ = 0;
  float speed_ = 1;
  int entered_ = 0;       // counts state changes, to detect those made by calls
  bool is_fresh_ = true;  // calls at second 0 haven't been made yet
  bool is_of_layout_ = false;
};

}  // namespace engine
