/*
 * Builds motions from small actions that are driven by Apply, frame by frame: it returns a
 * negative number while the action runs, then zero or the time it left over. The factories for
 * moving, scaling, turning and fading wrap a setter in Between, which eases from start to end. A
 * Sequence hands the time left to its next action, a Spawn runs its actions side by side, and
 * Util::RunAsCoroutine drives an action from a component's routine.
 */
#include "game/uikit/motions/caction.h"

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/object/clock.h"
#include "engine/ui/slider.h"

namespace game::Actions {
namespace {

class Interpolation : public InterpolateAction {
 public:
  Interpolation(float second, std::function<void(float)> show)
      : InterpolateAction(second), show_(std::move(show)) {}

 protected:
  void Interpolate(float share) override { show_(share); }

 private:
  std::function<void(float)> show_;
};

ActionPtr Interpolated(float second, std::function<void(float)> show) {
  return std::make_shared<Interpolation>(second, std::move(show));
}

// A motion between two values of a target that may go meanwhile.
template <typename Value, typename Set>
ActionPtr Between(Object* target, float second, Value start, Value end, Ease ease, Set set) {
  // The Ref is empty once the target is gone; the motion still takes its whole time, so what
  // follows in a Sequence keeps its moment.
  return Interpolated(second, [target = Ref(target), start, end, ease, set](float share) {
    if (target) set(*target, start + (end - start) * ease(share));
  });
}

// Whose colour an object's opacity is: that of its sprite, else of its label. A panel has none and fades as a
// whole.
Widget* FindWidget(const Object& object) {
  if (auto* sprite = object.Get<Sprite>()) return sprite;
  return object.Get<Panel>() ? nullptr : object.Get<Label>();
}

void SetAlpha(Object& object, float alpha) {
  Widget* widget = FindWidget(object);
  if (!widget) return object.SetAlpha(alpha);
  Colour colour = widget->colour();
  colour.a = alpha;
  widget->SetColour(colour);
}

// A way of (30, 40, 0) at speed 100 takes 0.5 seconds. The speed must not be 0, or the motion
// would have no end.
float SecondsAtSpeed(Vec3 start, Vec3 end, float speed) {
  const Vec3 way = end - start;
  return std::hypot(way.x, way.y, way.z) / speed;
}

class Call : public Action {
 public:
  explicit Call(std::function<void()> func) : func_(std::move(func)) {}
  void Init() override {}
  float Apply(float delta) override {
    // The function is taken out before it runs, so it runs once, even if the action is applied
    // again.
    if (func_) std::exchange(func_, nullptr)();
    return delta;
  }

 private:
  std::function<void()> func_;
};

class Waiting : public ActionAccTimeBase {
 public:
  Waiting(float second, std::function<void()> func) : ActionAccTimeBase(second), func_(std::move(func)) {}
  float Apply(float delta) override {
    second_acc_ += delta;
    // With 0.5 to wait and 0.48 gone, a frame of 0.05 ends the wait and leaves 0.03 for the next
    // action.
    if (second_acc_ <= second_) return -1;
    if (func_) func_();
    return second_acc_ - second_;
  }

 private:
  std::function<void()> func_;
};

// Takes both by value, so the function with its captures and the waiting action live in the
// routine's frame until it has ended.
Routine RunThenTell(std::function<Routine()> routine, std::shared_ptr<WaitCallback> waiting) {
  co_await routine();
  waiting->OnFinish();
}

}  // namespace

// Shows the share first and adds the time after. With 0.5 seconds and frames of 0.2 the shares are
// 0, 0.4 and 0.8; the fourth call finds 0.6 gone, shows exactly 1 and returns 0.1. A time of 0
// goes to the end at once, which also avoids a division by 0.
float InterpolateAction::Apply(float delta) {
  const auto show = [this](float share) { Interpolate(IsReverse() ? 1 - share : share); };
  if (second_acc_ > second_ || second_ <= 0) {
    show(1);
    return std::max(second_acc_ - second_, 0.f);
  }
  show(second_acc_ / second_);
  second_acc_ += delta;
  return -1;
}

// --- motions ---

ActionPtr Move::Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease, CoordinateSpace space) {
  return Between(target, second, start, end, ease, [space](Object& object, Vec3 place) {
    space == Local ? object.SetPosition(place) : object.SetWorldPosition(place);
  });
}
ActionPtr Move::CreateWithSpeed(Object* target, float speed, Vec3 start, Vec3 end, Ease ease,
                                CoordinateSpace space) {
  return Create(target, SecondsAtSpeed(start, end, speed), start, end, ease, space);
}

ActionPtr MoveLocal::Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease) {
  return Move::Create(target, second, start, end, ease, Move::Local);
}
ActionPtr MoveLocal::CreateWithSpeed(Object* target, float speed, Vec3 start, Vec3 end, Ease ease) {
  return Move::CreateWithSpeed(target, speed, start, end, ease, Move::Local);
}

// The start is read when the action is made, not when its turn comes. Of two made together for a
// target at 0, to 100 and then to 200, the second would start from 0 again; a later step needs
// MoveLocal with its own start.
ActionPtr MoveLocalTo::Create(Object* target, float second, Vec3 end, Ease ease) {
  return MoveLocal::Create(target, second, target->position(), end, ease);
}
ActionPtr MoveLocalTo::CreateWithSpeed(Object* target, float speed, Vec3 end, Ease ease) {
  return MoveLocal::CreateWithSpeed(target, speed, target->position(), end, ease);
}

ActionPtr MoveLocalPlus::Create(Object* target, float second, Vec3 add, Ease ease) {
  return MoveLocalTo::Create(target, second, target->position() + add, ease);
}
ActionPtr MoveLocalPlus::CreateWithSpeed(Object* target, float speed, Vec3 add, Ease ease) {
  return MoveLocalTo::CreateWithSpeed(target, speed, target->position() + add, ease);
}

ActionPtr Scale::Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease) {
  return Between(target, second, start, end, ease,
                 [](Object& object, Vec3 scale) { object.SetScale(scale); });
}
ActionPtr ScaleTo::Create(Object* target, float second, Vec3 end, Ease ease) {
  return Scale::Create(target, second, target->scale(), end, ease);
}

ActionPtr Rotate::Create(Object* target, float second, Vec3 start, Vec3 end, Ease ease) {
  return Between(target, second, start, end, ease, [](Object& object, Vec3 turn) { object.SetTurn(turn); });
}
ActionPtr RotateTo::Create(Object* target, float second, Vec3 end, Ease ease) {
  return Rotate::Create(target, second, target->turn(), end, ease);
}

ActionPtr WidgetAlpha::Create(Object* target, float second, float start, float end, Ease ease) {
  return Between(target, second, start, end, ease,
                 [](Object& object, float alpha) { SetAlpha(object, alpha); });
}
ActionPtr WidgetAlphaTo::Create(Object* target, float second, float end, Ease ease) {
  // Reads the opacity from where SetAlpha will write it, so the fade starts without a jump.
  const Widget* widget = FindWidget(*target);
  return WidgetAlpha::Create(target, second, widget ? widget->colour().a : target->alpha(), end, ease);
}

ActionPtr WidgetSlider::Create(Object* target, float second, float start, float end, Ease ease) {
  return Between(target, second, start, end, ease, [](Object& object, float value) {
    // A Sprite comes before a Progress; WidgetSliderTo must look in the same order to start from
    // the value that is changed.
    if (auto* sprite = object.Get<Sprite>()) {
      sprite->SetFill(value);
    } else if (auto* slider = object.Get<Progress>()) {
      slider->SetValue(value);
    }
  });
}
ActionPtr WidgetSliderTo::Create(Object* target, float second, float end, Ease ease) {
  const auto* sprite = target->Get<Sprite>();
  const auto* slider = target->Get<Progress>();
  const float start = sprite ? sprite->fill() : slider ? slider->value() : 0;
  return WidgetSlider::Create(target, second, start, end, ease);
}

ActionPtr CustomInterpolate::Create(float second, std::function<void(float)> func) {
  return Interpolated(second, std::move(func));
}

// --- calls and waits ---

ActionPtr Func::Create(std::function<void()> func) {
  return std::make_shared<Call>(std::move(func));
}
ActionPtr Wait::Create(float second) {
  return std::make_shared<Waiting>(second, nullptr);
}
ActionPtr WaitFunc::Create(float second, std::function<void()> func) {
  return std::make_shared<Waiting>(second, std::move(func));
}

float WaitCallback::Apply(float) {
  // Marked as executed before the call, so func runs in the first step only.
  if (!std::exchange(is_executed_, true) && func) func();
  return is_finish_ ? 0 : -1;
}

ActionPtr Coroutine::Create(Component* updater, std::function<Routine()> routine) {
  auto waiting = WaitCallback::Create();
  // func is kept in the action itself, so a strong pointer here would hold the action for ever.
  // The lock hands a strong one to the routine instead, which keeps the action until it has ended.
  waiting->func = Guard(updater, [updater, routine, weak = std::weak_ptr(waiting)] {
    if (auto alive = weak.lock()) updater->Start(RunThenTell(routine, alive));
  });
  return waiting;
}

// --- groups ---

std::shared_ptr<Sequence> Sequence::Create(std::vector<ActionPtr> actions) {
  return std::make_shared<Sequence>(std::move(actions));
}

void Sequence::Init() {
  for (const ActionPtr& action : actions_) action->Init();
}

float Sequence::Apply(float delta) {
  // The time an action leaves goes to the next in the same frame: with a frame of 0.25, two waits
  // of 0.1 leave 0.15 and then 0.05.
  while (!actions_.empty()) {
    const ActionPtr first = actions_.front();  // its step may add to the queue
    delta = first->Apply(delta);
    if (delta < 0) return -1;
    // Takes out the front, so a step may add actions only at the back.
    actions_.erase(actions_.begin());
  }
  return delta;
}

std::shared_ptr<Spawn> Spawn::Create(std::vector<ActionPtr> actions) {
  return std::make_shared<Spawn>(std::move(actions));
}

void Spawn::Init() {
  for (const ActionPtr& action : actions_) action->Init();
}

float Spawn::Apply(float delta) {
  bool running = false;
  // The |= has no short circuit, so every action gets its step. One that has ended is applied
  // again while others run; an interpolation then shows its last share again.
  for (size_t i = 0; i < actions_.size(); ++i) running |= actions_[i]->Apply(delta) < 0;
  return running ? -1 : 0;
}

// The action must be an ActionAccTimeBase: the cast gives null for any other, and Init and Apply
// rely on it.
PingPong::PingPong(const ActionPtr& action) : action_(std::dynamic_pointer_cast<ActionAccTimeBase>(action)) {}

void PingPong::Init() {
  action_->Init();
  action_->SetReverse(false);
}

// At the end of a run the action is turned round: an interpolation that went from 0 to 1 is set to
// go from 1 to 0 and gets the time left over at once.
float PingPong::Apply(float delta) {
  const float left = action_->Apply(delta);
  if (left < 0) return left;
  action_->Init();
  action_->SetReverse(!action_->IsReverse());
  action_->Apply(left);
  return left;
}

// Applies the action from where it stands, without Init; the time left at the end is dropped.
RoutineHandle Util::RunAsCoroutine(Component* updater, ActionPtr action) {
  return updater->Start([action]() -> Routine {
    while (action->Apply(TheClock().Delta()) < 0) co_await NextFrame();
  });
}

}  // namespace game::Actions
