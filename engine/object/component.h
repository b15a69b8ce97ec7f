#pragma once
// The base class of components.

#include <cstdint>
#include <type_traits>
#include <utility>

#include "engine/object/marks.h"
#include "engine/object/ref.h"
#include "engine/routine/called.h"

namespace engine {

class Object;
class Description;
struct ComponentType;

// Base class of everything that is attached to an object. Components are created by Object::Add or by a
// layout, never with `new`, and live as long as their object unless they are removed earlier.
//
// The hooks are public so that the engine can detect which of them a class overrides; only those are called.
// Don't call them yourself.
class Component : public Tracked {
 public:
  // Declares the fields that layouts fill and the methods that their events call; see description.h.
  static void Describe(Description&) {}

  // Called while the component is created, before its fields are filled.
  virtual void OnCreate() {}
  // Called while a layout or a copy is created, once all fields are filled and the objects are active.
  virtual void OnLayout() {}
  // Called once, when the object is active for the first time, before the first OnFrame.
  virtual void OnStart() {}
  // Called in each frame while active and enabled. `delta` is in scaled seconds.
  virtual void OnFrame(float delta) {}
  // Called in each frame after all OnFrame, physics and routines.
  virtual void OnAfterFrame(float delta) {}
  // Called when the object, or one above it, is switched on or off. An active object also gets OnDisable
  // before it is destroyed.
  virtual void OnEnable() {}
  virtual void OnDisable() {}
  // The last call. References to this component already read as null.
  virtual void OnDestroy() {}
  // Called when the player leaves the game (true) or comes back (false), and when the program ends.
  virtual void OnPause(bool paused) {}
  virtual void OnQuit() {}
  virtual void OnLowMemory() {}

  Object& object() const { return *object_; }
  // Shorthands for the object's methods.
  template <typename T>
  T* Get() const;
  template <typename T>
  T& GetOrAdd() const;

  // A disabled component gets no OnFrame and OnAfterFrame, but its routines continue.
  bool enabled() const { return enabled_; }
  virtual void SetEnabled(bool enabled) { enabled_ = enabled; }

  // Starts a routine of this component, which runs immediately up to its first wait. The routine is silently
  // ended when the component is destroyed or its object is switched off. Does nothing on an inactive object.
  RoutineHandle Start(Routine routine);
  // The same for a lambda that returns a routine; the lambda lives as long as the routine.
  template <typename Function>
    requires std::is_invocable_r_v<Routine, Function&>
  RoutineHandle Start(Function function) {
    return Start(CallAndKeep(std::move(function)));
  }
  // Starts a routine, unless one that was started in this way is still running. For what a tap sets off: a
  // second tap then does nothing.
  void StartAlone(Routine routine);
  template <typename Function>
    requires std::is_invocable_r_v<Routine, Function&>
  void StartAlone(Function function) {
    StartAlone(CallAndKeep(std::move(function)));
  }
  // Whether a routine of StartAlone is running.
  bool IsOccupied() const { return alone_.IsRunning(); }
  // The same as Start for a routine with a result, which any other routine may await. If the routine is ended
  // early, those that await it end too.
  template <typename Result>
  OutcomeOf<Result> Start(RoutineOf<Result> routine) {
    return Called<Result>([&](auto tell) { Start(GiveResultTo(tell, std::move(routine))); });
  }
  // Ends all routines of this component. If called from one of them, that one continues to its next wait.
  void StopRoutines();

  // Lets drawing and touches find the components they need.
  enum class Role : uint8_t { None, Camera, Panel, Widget, TouchTarget };
  Role role() const { return role_; }
  const ComponentType& type() const { return *type_; }

 protected:
  explicit Component(Role role = Role::None) : role_(role) {}

 private:
  friend class Object;
  friend class World;

  template <typename Function>
  static Routine CallAndKeep(Function function) {
    co_await function();
  }
  template <typename Result, typename Listener>
  static Routine GiveResultTo(Listener listener, RoutineOf<Result> routine) {
    listener(co_await routine);
  }

  Object* object_ = nullptr;
  const ComponentType* type_ = nullptr;
  RoutineSet routines_;
  RoutineHandle alone_;
  Role role_;
  bool enabled_ = true;
  bool started_ = false;
  bool is_stepped_ = false;  // true if the world runs its routines
};

}  // namespace engine
