#pragma once
// What gives an object its behaviour.

#include "engine/object/marks.h"
#include "engine/object/ref.h"
#include "engine/routine/called.h"

namespace engine {

class Object;
class Description;
struct ComponentType;

// Base of everything that stands on an object. A component is made by Object::Add or by a layout, never with
// `new`, and lives as long as its object, unless it is removed before.
//
// The hooks are public so that the engine sees which of them a class has; nobody else calls them. Only the
// hooks that a class overrides cost anything.
class Component : public Tracked {
 public:
  // Names the fields that layouts fill and the methods that their events call; see description.h.
  static void Describe(Description&) {}

  // Inside the call that makes the component, before its fields are filled.
  virtual void OnCreate() {}
  // Inside the call that makes a layout or a copy, once all fields are filled and the objects are active.
  virtual void OnLayout() {}
  // Once, when the object is active for the first time, before its first OnFrame.
  virtual void OnStart() {}
  // Each frame while active and enabled; `delta` is scaled seconds.
  virtual void OnFrame(float delta) {}
  // Each frame after all OnFrame, the physics and the routines.
  virtual void OnAfterFrame(float delta) {}
  // The object, or one above it, was switched on or off. Off also comes before the end of an active one.
  virtual void OnEnable() {}
  virtual void OnDisable() {}
  // The last call. References to this component are already absent.
  virtual void OnDestroy() {}
  // The player left the game for something else (true) or came back (false); the program ends.
  virtual void OnPause(bool paused) {}
  virtual void OnQuit() {}
  virtual void OnLowMemory() {}

  Object& object() const { return *object_; }
  // Shorthands for the object's own.
  template <typename T>
  T* Get() const;
  template <typename T>
  T& GetOrAdd() const;

  // A disabled component gets no OnFrame and OnAfterFrame; its routines go on.
  bool enabled() const { return enabled_; }
  virtual void SetEnabled(bool enabled) { enabled_ = enabled; }

  // Starts a routine of this component; it runs at once up to its first wait. It ends for good, without a
  // word, when the component goes or its object is switched off. On an inactive object nothing starts.
  RoutineHandle Start(Routine routine);
  // The same for a lambda that makes one; the lambda lives as long as the routine.
  template <typename Function>
    requires std::is_invocable_r_v<Routine, Function&>
  RoutineHandle Start(Function function) {
    return Start(CallAndKeep(std::move(function)));
  }
  // The same for a routine with a result. It may be awaited by anybody, who ends with the routine if that
  // doesn't come to its end.
  template <typename Result>
  OutcomeOf<Result> Start(RoutineOf<Result> routine) {
    return Called<Result>([&](auto tell) { Start(GiveResultTo(tell, std::move(routine))); });
  }
  // Ends all routines of this component, also from inside one of them: that one still runs to its next wait.
  void StopRoutines();

  // What the drawing and the touches look for when they walk the scene.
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
  Role role_;
  bool enabled_ = true;
  bool started_ = false;
  bool is_stepped_ = false;  // the world steps its routines
};

}  // namespace engine
