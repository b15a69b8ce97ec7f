#pragma once
// Motions that a designer has drawn up, and when one follows the other.

#include <map>

#include "engine/draw/picture.h"
#include "engine/object/event.h"
#include "engine/ui/keys.h"

namespace engine {

// Plays one state at a time: <animator>. A state moves objects and calls methods; it ends in the next one, or
// stays as it is, and triggers, numbers and flags lead from one to another. It begins anew whenever its
// object is shown; disabled, it pauses.
class Animator : public Component {
 public:
  static void Describe(Description& d);

  // From a share of the state's length on. False if there is no such state.
  bool Play(std::string_view state, float share = 0);
  // The present state from its beginning.
  void Rewind();

  // --- the present state ---
  const std::string& state() const;
  // How often its length has passed: 0 at the beginning, 1 at the end. A loop counts on, others stay at 1.
  float Share() const;
  // Seconds of one round at speed 1.
  float Length() const;
  float speed() const { return speed_; }

  // --- what leads from state to state; names that it doesn't know are left alone ---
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
  // A way from one state to another: when "Trigger" was set, or when "Name=value" holds.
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
  // Calls what lies between two moments of the state. False if something has changed the state meanwhile.
  bool CallBetween(float from, float to, bool with_from);
  bool FollowWays();

  std::string start_;
  std::vector<State> states_;
  std::vector<Way> ways_;
  std::map<std::string, Value, std::less<>> values_;

  size_t now_ = 0;  // place in states_
  float time_ = 0, rounds_ = 0;
  float speed_ = 1;
  int entered_ = 0;       // counts the states, to notice changes from inside calls
  bool is_fresh_ = true;  // calls at second 0 are still to come
  bool is_of_layout_ = false;
};

}  // namespace engine
