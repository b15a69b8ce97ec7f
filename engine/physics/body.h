#pragma once
// Rigid bodies for the puzzle.

#include <optional>

#include "engine/object/event.h"
#include "engine/object/object.h"

class b2Body;
class b2Fixture;

namespace engine {

// A rigid body: <body>. A body below another one is a shape of the upper one, and enlarges it when it is
// scaled; the scale of the upper object itself is only visual. Code may move the object at any time. A body
// that is shown again starts at rest, with its original rotation.
//
// Speeds are in half screens: 1 is 568 design units per second. Gravity adds 9.81 of them each second.
class Body : public Component {
 public:
  enum class Shape { circle, box };

  struct Hit {
    Vec2 speed;  // of the other body relative to this one
    Vec2 place;  // in the world
  };
  // Sent after the step in which it has hit another body.
  Event<const Hit&> hit;

  // Adds to its speed; a mass of 2 gets half of it. Fixed and frozen bodies don't move.
  void Push(Vec2 push);
  // Applies a torque for one step; positive is anticlockwise.
  void Twist(float torque);
  // While frozen it doesn't move, but stays solid; afterwards it continues at its previous speed.
  void SetFrozen(bool frozen);
  // A ghost doesn't fall and doesn't collide; only code moves it.
  void SetGhost(bool ghost);

  static void Describe(Description& d);
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Physics;

  // Set by the layout.
  Shape shape_ = Shape::circle;
  Vec2 size_, at_;
  bool fixed_ = false;
  float mass_ = 1, bounce_ = 0.2f, friction_ = 0.4f;

  bool frozen_ = false, ghost_ = false;
  Vec2 push_;  // for the next step
  float twist_ = 0;
  b2Body* body_ = nullptr;        // null if it is a shape of another body
  b2Fixture* fixture_ = nullptr;  // null without a size
  Matrix seen_from_body_;         // transformation for which the fixture was made
  Vec2 place_;                    // position of the object after the last step
  float angle_ = 0;
  Vec2 kept_speed_;  // while frozen
  float kept_spin_ = 0;
  std::optional<Vec3> first_turn_;
};

// The solid body at a point of the world, or null; ignores ghosts. It may be a shape of a body above it.
Body* BodyAt(Vec2 world);

// Simulates this many seconds in steps of 1/60 s. Called by the frame loop.
void StepPhysics(float seconds);

}  // namespace engine
