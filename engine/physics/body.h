#pragma once
// Things that fall, roll and push each other.

#include "engine/object/event.h"
#include "engine/object/object.h"

class b2Body;
class b2Fixture;

namespace engine {

// A solid thing: <body>. One that stands below another is a shape of that one, and makes it larger when it
// grows; the scale of the upper object is only for the eye. Code may move the object at any time. A thing
// that is shown again begins at rest, turned as it was at first.
//
// Speeds are counted in screen halves: 1 is 568 design units a second, and falling adds 9.81 of them each
// second.
class Body : public Component {
 public:
  enum class Shape { circle, box };

  struct Hit {
    Vec2 speed;  // of the other as this one sees it
    Vec2 place;  // in the world
  };
  // It has met another body. Told after the step in which they met.
  Event<const Hit&> hit;

  // Adds to its speed; a mass of 2 gets half of it. What stands still stays where it is.
  void Push(Vec2 push);
  // Turns it for one step with this torque; positive is to the left.
  void Twist(float torque);
  // Stands still, solid as ever, until it goes on with the speed that it had.
  void SetFrozen(bool frozen);
  // Falls no more and touches nothing; only code moves it.
  void SetGhost(bool ghost);

  static void Describe(Description& d);
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Physics;

  // As the layout says.
  Shape shape_ = Shape::circle;
  Vec2 size_, at_;
  bool fixed_ = false;
  float mass_ = 1, bounce_ = 0.2f, friction_ = 0.4f;

  bool frozen_ = false, ghost_ = false;
  Vec2 push_;  // for the next step
  float twist_ = 0;
  b2Body* body_ = nullptr;        // none for a shape of another
  b2Fixture* fixture_ = nullptr;  // none without a size
  Matrix seen_from_body_;         // where the fixture was made
  Vec2 place_;                    // where the last step left the object
  float angle_ = 0;
  Vec2 kept_speed_;  // while frozen
  float kept_spin_ = 0;
  std::optional<Vec3> first_turn_;
};

// The solid shape under a point of the world, or null; ghosts are none. The thing itself may be an object
// above it.
Body* BodyAt(Vec2 world);

// Lets so many seconds pass, in steps of 1/60. The frame loop does this.
void StepPhysics(float seconds);

}  // namespace engine
