/*
 * Simulates all enabled bodies in one shared Box2D world and keeps it in agreement with their
 * objects. OnEnable and OnDisable only register and remove a body; its Box2D counterpart is made
 * in the next step. In each step, Prepare and PrepareShape carry changes of the objects into the
 * world, the world advances, and Follow moves the objects to the result. Contacts are collected
 * meanwhile and sent as hit events afterwards.
 */
#include "engine/physics/body.h"

#include <box2d/box2d.h>

#include <cmath>
#include <cstdint>
#include <numbers>
#include <optional>
#include <utility>
#include <vector>

#include "engine/object/description.h"

namespace engine {
namespace {

constexpr float kStep = 1 / 60.f;
constexpr int kParts = 4;              // sub-steps, so that a heap isn't compressed by what falls on it
constexpr float kUnitsPerMeter = 100;  // Box2D works best with bodies of about a metre
constexpr float kHalfScreen = 568 / kUnitsPerMeter;
// 9.81 half screens of 5.68 m each make about 55.7 m/s² in the world of Box2D.
constexpr float kGravity = 9.81f * kHalfScreen;
constexpr float kDegrees = 180 / std::numbers::pi_v<float>;

b2Vec2 ToMeters(Vec2 units) {
  return {units.x / kUnitsPerMeter, units.y / kUnitsPerMeter};
}
Vec2 ToUnits(b2Vec2 meters) {
  return Vec2{meters.x, meters.y} * kUnitsPerMeter;
}
b2Vec2 ToMetersASecond(Vec2 speed) {
  return {speed.x * kHalfScreen, speed.y * kHalfScreen};
}
Vec2 ToSpeed(b2Vec2 meters) {
  return Vec2{meters.x, meters.y} * (1 / kHalfScreen);
}

float AngleOf(const Matrix& placement) {
  return std::atan2(placement.right.y, placement.right.x);
}

}  // namespace

// All simulated bodies.
class Physics : b2ContactListener {
 public:
  static Physics& Inst() {
    static Physics physics;
    return physics;
  }

  void Add(Body& body) { bodies_.push_back(&body); }

  void Remove(Body& body) {
    std::erase(bodies_, &body);
    DropFixture(body);
    if (body.body_) {
      // DestroyBody also frees the fixtures of the shapes below this body. Their pointers must be
      // cleared first; shapes that are still enabled get a new fixture in PrepareShape.
      for (b2Fixture* fixture = body.body_->GetFixtureList(); fixture; fixture = fixture->GetNext()) {
        BodyOf(fixture).fixture_ = nullptr;
      }
      world_->DestroyBody(body.body_);
      body.body_ = nullptr;
    }
    // Start each game with a new world: an old one depends on the order in which bodies were added and
    // removed.
    if (bodies_.empty()) Begin();
  }

  void Step(float seconds) {
    // Round, so that a frame that is slightly early or late is still one step.
    owed_ += seconds;
    const int steps = static_cast<int>(std::lround(owed_ / kStep));
    // The remainder is carried over and can be negative: a frame of 0.016 s is 0.96 steps, runs
    // one, and leaves about -0.0007 s.
    owed_ -= static_cast<float>(steps) * kStep;
    if (bodies_.empty()) return;
    for (int i = 0; i < steps; ++i) {
      // All bodies come before all shapes, because a shape is attached to the body_ of its whole,
      // which may be later in the list.
      for (Body* body : bodies_) Prepare(*body);
      for (Body* body : bodies_) PrepareShape(*body);
      for (int part = 0; part < kParts; ++part) world_->Step(kStep / kParts, 8, 8);
      for (Body* body : bodies_) Follow(*body);
      // Listeners run only now, since Box2D's world is locked during its own step and bodies_ is
      // no longer being iterated. They may therefore enable or disable bodies; the Ref notices if
      // one is gone.
      for (const Meeting& meeting : std::exchange(meetings_, {})) {
        if (meeting.body) meeting.body->hit(meeting.hit);
      }
    }
  }

  Body* At(Vec2 world) {
    struct Query : b2QueryCallback {
      b2Vec2 point;
      Body* found = nullptr;
      bool ReportFixture(b2Fixture* fixture) override {
        if (!fixture->IsSensor() && fixture->TestPoint(point)) found = &BodyOf(fixture);
        // Returning false ends the query at the first fixture that contains the point.
        return !found;
      }
    } query;
    query.point = ToMeters(world);
    world_->QueryAABB(&query, {query.point, query.point});
    return query.found;
  }

 private:
  struct Meeting {
    Ref<Body> body;
    Body::Hit hit;
  };

  Physics() { Begin(); }

  void Begin() {
    // Replacing the world frees everything in it, so this may only run while no Body holds a body_
    // or fixture_. The new world needs the listener again.
    world_.emplace(b2Vec2{0, -kGravity});
    world_->SetContactListener(this);
    owed_ = 0;
  }

  static Body& BodyOf(b2Fixture* fixture) { return *reinterpret_cast<Body*>(fixture->GetUserData().pointer); }

  // The body that this one is a shape of, or itself.
  static Body& Whole(Body& body) {
    Object* above = body.object().parent();
    Body* whole = above ? above->GetAbove<Body>() : nullptr;
    return whole ? *whole : body;
  }

  static void DropFixture(Body& body) {
    if (body.fixture_) body.fixture_->GetBody()->DestroyFixture(body.fixture_);
    body.fixture_ = nullptr;
  }

  // Applies changes made by the code since the last step to the simulation.
  void Prepare(Body& body) {
    // A shape has no Box2D body of its own; it moves with its whole.
    if (&Whole(body) != &body) return;
    const Matrix& placement = body.object().ToWorld();
    const Vec2 place = placement.shift.xy();
    const float angle = AngleOf(placement);
    if (!body.body_) {
      if (!body.first_turn_) body.first_turn_ = body.object().turn();
      b2BodyDef about;
      about.position = ToMeters(place);
      about.angle = angle;
      about.angularDamping = 0.05f;
      body.body_ = world_->CreateBody(&about);
    } else if (place != body.place_ || angle != body.angle_) {
      // The object isn't where Follow left it, so code has moved it, or something above it. Wake
      // the body, as a sleeping one would stay in the air.
      body.body_->SetTransform(ToMeters(place), angle);
      body.body_->SetAwake(true);
    }
    const bool still = body.fixed_ || body.frozen_;
    const b2BodyType type = still ? b2_staticBody : body.ghost_ ? b2_kinematicBody : b2_dynamicBody;
    if (type != body.body_->GetType()) ChangeType(body, type);
    // Taken even if the body can't move now, so that pushes to a fixed, frozen or ghost body are
    // lost and don't pile up until it is released.
    const Vec2 push = std::exchange(body.push_, {});
    const float twist = std::exchange(body.twist_, 0.f);
    if (type != b2_dynamicBody) return;
    body.body_->ApplyLinearImpulseToCenter(ToMetersASecond(push), true);
    // A torque that acts for one step is an impulse of torque times kStep. Two factors of
    // kHalfScreen convert it, as lengths enter it squared.
    body.body_->ApplyAngularImpulse(twist * kHalfScreen * kHalfScreen * kStep, true);
  }

  static void ChangeType(Body& body, b2BodyType type) {
    b2Body& moving = *body.body_;
    // Save the speed before SetType, which clears it when a body becomes static. It is given back
    // once the body is dynamic again; without a saved speed it starts at rest.
    if (body.frozen_) {
      body.kept_speed_ = ToSpeed(moving.GetLinearVelocity());
      body.kept_spin_ = moving.GetAngularVelocity();
    }
    moving.SetType(type);
    moving.SetLinearVelocity({0, 0});
    moving.SetAngularVelocity(0);
    if (type == b2_dynamicBody) {
      moving.SetLinearVelocity(ToMetersASecond(std::exchange(body.kept_speed_, {})));
      moving.SetAngularVelocity(std::exchange(body.kept_spin_, 0.f));
    }
  }

  void PrepareShape(Body& body) {
    if (body.size_.x <= 0) return;
    Body& whole = Whole(body);
    Matrix seen;
    // Combines the placements from the shape up to, but not including, its whole. For the whole
    // itself the loop doesn't run, which is why its own scale has no effect.
    for (const Object* object = &body.object(); object != &whole.object(); object = object->parent()) {
      seen = Matrix::Place(object->position(), object->turn(), object->scale()) * seen;
    }
    if (!body.fixture_ || !(seen == body.seen_from_body_)) MakeFixture(body, whole, seen);
    if (body.fixture_ && body.fixture_->IsSensor() != whole.ghost_) body.fixture_->SetSensor(whole.ghost_);
  }

  static void MakeFixture(Body& body, Body& whole, const Matrix& seen) {
    DropFixture(body);
    body.seen_from_body_ = seen;
    const float scale = std::hypot(seen.right.x, seen.right.y);
    // A shape scaled to almost nothing gets no fixture. As fixture_ stays null, PrepareShape tries
    // again in each step.
    if (scale < 0.01f) return;
    const b2Vec2 center = ToMeters((seen * Vec3(body.at_)).xy());
    const b2Vec2 half = ToMeters(body.size_ * (scale / 2));
    b2CircleShape circle;
    circle.m_p = center;
    // A circle uses only the width: size 60 at scale 2 gives a radius of 60 units, or 0.6 m.
    circle.m_radius = half.x;
    b2PolygonShape box;
    box.SetAsBox(half.x, half.y, center, AngleOf(seen));

    b2FixtureDef about;
    about.shape = body.shape_ == Body::Shape::circle ? static_cast<b2Shape*>(&circle) : &box;
    about.density = 1;
    about.friction = whole.friction_;
    about.restitution = whole.bounce_;
    about.userData.pointer = reinterpret_cast<uintptr_t>(&body);
    body.fixture_ = whole.body_->CreateFixture(&about);

    b2MassData weight;
    whole.body_->GetMassData(&weight);
    if (weight.mass <= 0) return;
    // With a density of 1, the mass follows from the area. Mass and inertia are scaled by the same
    // factor, so that the body turns as its shape demands: from 0.5 to a mass_ of 2, both grow
    // fourfold.
    weight.I *= whole.mass_ / weight.mass;
    weight.mass = whole.mass_;
    whole.body_->SetMassData(&weight);
  }

  // Moves the object to its position after the step.
  static void Follow(Body& body) {
    if (!body.body_) return;
    Object& object = body.object();
    if (body.body_->GetType() == b2_dynamicBody && body.body_->IsAwake()) {
      const Vec2 place = ToUnits(body.body_->GetPosition());
      // Box2D knows only angles in the world, but the object's turn is relative to its parent: 90°
      // below a parent at 30° becomes 60°.
      const float around = object.parent() ? AngleOf(object.parent()->ToWorld()) : 0;
      object.SetWorldPosition({place.x, place.y, object.WorldPosition().z});
      object.SetTurn({0, 0, (body.body_->GetAngle() - around) * kDegrees});
    }
    // Read back from the object, not from Box2D, so that rounding in the conversion doesn't look
    // like a move by code in the next Prepare.
    body.place_ = object.ToWorld().shift.xy();
    body.angle_ = AngleOf(object.ToWorld());
  }

  void BeginContact(b2Contact* contact) override {
    if (contact->GetFixtureA()->IsSensor() || contact->GetFixtureB()->IsSensor()) return;
    b2WorldManifold touching;
    contact->GetWorldManifold(&touching);
    // Both sides are told, each with the other's speed relative to its own.
    Tell(contact->GetFixtureA(), contact->GetFixtureB(), touching.points[0]);
    Tell(contact->GetFixtureB(), contact->GetFixtureA(), touching.points[0]);
  }

  void Tell(b2Fixture* one, b2Fixture* other, b2Vec2 place) {
    Body& whole = Whole(BodyOf(one));
    if (whole.hit.empty()) return;
    const b2Vec2 speed = other->GetBody()->GetLinearVelocity() - one->GetBody()->GetLinearVelocity();
    meetings_.push_back({whole, {ToSpeed(speed), ToUnits(place)}});
  }

  std::optional<b2World> world_;
  std::vector<Body*> bodies_;
  std::vector<Meeting> meetings_;
  float owed_ = 0;
};

ELEMENT("body", Body)
void Body::Describe(Description& d) {
  d.Fields<&Body::shape_, &Body::size_, &Body::at_, &Body::fixed_, &Body::mass_, &Body::bounce_,
           &Body::friction_>();
}

void Body::Push(Vec2 push) {
  push_ = push_ + push;
}

void Body::Twist(float torque) {
  twist_ += torque;
}

void Body::SetFrozen(bool frozen) {
  frozen_ = frozen;
}

void Body::SetGhost(bool ghost) {
  ghost_ = ghost;
}

void Body::OnEnable() {
  Physics::Inst().Add(*this);
}

void Body::OnDisable() {
  Physics::Inst().Remove(*this);
  push_ = kept_speed_ = {};
  twist_ = kept_spin_ = 0;
  // Only set once a step has run; before that, the simulation can't have turned the object.
  if (first_turn_) object().SetTurn(*first_turn_);
}

Body* BodyAt(Vec2 world) {
  return Physics::Inst().At(world);
}

void StepPhysics(float seconds) {
  Physics::Inst().Step(seconds);
}

}  // namespace engine
