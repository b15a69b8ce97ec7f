#pragma once
// Motions and flows as small objects: move, scale, fade, wait, call, one after the other or side by side.
//
//   Actions::Util::RunAsCoroutine(this, Actions::Sequence::Create(
//       {Actions::ScaleTo::Create(window, 0.2f, {1, 1, 1}, Easing::BackOut), Actions::Func::Create(end)}));

#include <functional>
#include <memory>
#include <vector>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/uikit/motions/easing.h"

namespace game::Actions {

// Something that takes time. One owner steps it, once a frame; never share one between two owners.
class Action {
 public:
  virtual ~Action() = default;
  // Back to the beginning.
  virtual void Init() = 0;
  // Goes on by `delta` seconds. Negative: still running. Otherwise it has ended, and the value is what was
  // left of this step for whatever comes next.
  virtual float Apply(float delta) = 0;
  virtual void Stop() {}
};

using ActionPtr = std::shared_ptr<Action>;

// An action of fixed length, in seconds.
class ActionAccTimeBase : public Action {
 public:
  void Init() override { second_acc_ = 0; }
  bool IsReverse() const { return is_reverse_; }
  void SetReverse(bool reverse) { is_reverse_ = reverse; }

 protected:
  explicit ActionAccTimeBase(float second) : second_(second) {}

  float second_;
  float second_acc_ = 0;

 private:
  bool is_reverse_ = false;
};

// Shows a share from 0 to 1 in each step: that of the time before the step, so the first shows the beginning.
// One of no length shows its end at once.
class InterpolateAction : public ActionAccTimeBase {
 public:
  float Apply(float delta) override;

 protected:
  using ActionAccTimeBase::ActionAccTimeBase;
  virtual void Interpolate(float share) = 0;
};

// --- motions of an object; they do nothing once it is gone ---

// All factories: `second` is the length in seconds, without an ease the motion is even.
struct Move {
  enum CoordinateSpace { World, Local };
  static ActionPtr Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease = Easing::Linear,
                          CoordinateSpace space = World);
  // The length follows from the distance and a speed in units a second.
  static ActionPtr CreateWithSpeed(Object* target, float speed, Vec3 start, Vec3 end,
                                   Ease ease = Easing::Linear, CoordinateSpace space = World);
};
struct MoveLocal {
  static ActionPtr Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease = Easing::Linear);
  static ActionPtr CreateWithSpeed(Object* target, float speed, Vec3 start, Vec3 end,
                                   Ease ease = Easing::Linear);
};
// From where the target is when the action is made.
struct MoveLocalTo {
  static ActionPtr Create(Object* target, float second, Vec3 end, Ease ease = Easing::Linear);
  static ActionPtr CreateWithSpeed(Object* target, float speed, Vec3 end, Ease ease = Easing::Linear);
};
struct MoveLocalPlus {
  static ActionPtr Create(Object* target, float second, Vec3 add, Ease ease = Easing::Linear);
  static ActionPtr CreateWithSpeed(Object* target, float speed, Vec3 add, Ease ease = Easing::Linear);
};
struct Scale {
  static ActionPtr Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease = Easing::Linear);
};
struct ScaleTo {
  static ActionPtr Create(Object* target, float second, Vec3 end, Ease ease = Easing::Linear);
};
// Degrees.
struct Rotate {
  static ActionPtr Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease = Easing::Linear);
};
struct RotateTo {
  static ActionPtr Create(Object* target, float second, Vec3 end, Ease ease = Easing::Linear);
};
// Opacity of the target's sprite, texture, panel or label, whichever it has first.
struct WidgetAlpha {
  static ActionPtr Create(Object* target, float second, float start, float end, Ease ease = Easing::Linear);
};
struct WidgetAlphaTo {
  static ActionPtr Create(Object* target, float second, float end, Ease ease = Easing::Linear);
};
// Fill of the target's sprite, or else the value of its slider.
struct WidgetSlider {
  static ActionPtr Create(Object* target, float second, float start, float end, Ease ease = Easing::Linear);
};
struct WidgetSliderTo {
  static ActionPtr Create(Object* target, float second, float end, Ease ease = Easing::Linear);
};
// Hands the even share to a function. An ease given here changes nothing.
struct CustomInterpolate {
  static ActionPtr Create(float second, std::function<void(float)> func);
};

// --- calls and waits ---

// Calls once and passes the whole step on.
struct Func {
  static ActionPtr Create(std::function<void()> func);
};
struct Wait {
  static ActionPtr Create(float second);
};
// After the wait it calls in every further step, until its owner stops stepping it.
struct WaitFunc {
  static ActionPtr Create(float second, std::function<void()> func);
};
// Calls `Func` once, then waits until somebody has called OnFinish().
class WaitCallback : public Action {
 public:
  static std::shared_ptr<WaitCallback> Create() { return std::make_shared<WaitCallback>(); }
  void Init() override { is_finish_ = is_executed_ = false; }
  float Apply(float delta) override;
  void OnFinish() { is_finish_ = true; }

  std::function<void()> func;

 private:
  bool is_finish_ = false;
  bool is_executed_ = false;
};
// Runs a routine on `updater` to its end.
struct Coroutine {
  static ActionPtr Create(Component* updater, std::function<Routine()> routine);
};

// --- groups ---

// One after the other. Whoever has ended leaves the queue; new ones may join while it runs.
class Sequence : public Action {
 public:
  static std::shared_ptr<Sequence> Create(std::vector<ActionPtr> actions = {});
  explicit Sequence(std::vector<ActionPtr> actions) : actions_(std::move(actions)) {}
  void Init() override;
  float Apply(float delta) override;
  void Add(ActionPtr action) { actions_.push_back(std::move(action)); }
  size_t Count() const { return actions_.size(); }

 private:
  std::vector<ActionPtr> actions_;
};

// Side by side, until the last has ended. The others keep showing their end meanwhile.
class Spawn : public Action {
 public:
  static std::shared_ptr<Spawn> Create(std::vector<ActionPtr> actions = {});
  explicit Spawn(std::vector<ActionPtr> actions) : actions_(std::move(actions)) {}
  void Init() override;
  float Apply(float delta) override;
  void Add(ActionPtr action) { actions_.push_back(std::move(action)); }

 private:
  std::vector<ActionPtr> actions_;
};

// There and back, for as long as it is stepped. It reports an end after each leg.
class PingPong : public Action {
 public:
  // `action` must be one of fixed length.
  explicit PingPong(const ActionPtr& action);
  void Init() override;
  float Apply(float delta) override;

 private:
  std::shared_ptr<ActionAccTimeBase> action_;
};

struct Util {
  // Steps the action on `updater` from now on, once a frame, until it has ended.
  static RoutineHandle RunAsCoroutine(Component* updater, ActionPtr action);
};

}  // namespace game::Actions
