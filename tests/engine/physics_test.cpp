/*
 * Drops round food onto a small board and checks its fall, its landing, the rest of a heap and the
 * states that take a body out of play. The physics moves only in Step, by frames of 1/60 s, so
 * positions can be noted and compared between calls. Lengths are in the units of the layouts, and
 * y grows upwards.
 */
#include <gmock/gmock.h>

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/object/world.h"
#include "engine/physics/body.h"
#include "engine/ui/layouts.h"

namespace engine {
namespace {

// A small version of the puzzle's board: a floor, two walls, and food with its picture as a shape of the
// body.
class PhysicsTest : public testing::Test {
 protected:
  PhysicsTest() {
    // The floor's centre is at -50 and its height 100, so its top is at 0. The walls' inner sides
    // are at -280 and 280.
    AddLayout("test/board", R"(<object>
      <object at="0,-50"><body shape="box" size="700,100" fixed="yes"/></object>
      <object at="-330,500"><body shape="box" size="100,1000" fixed="yes"/></object>
      <object at="330,500"><body shape="box" size="100,1000" fixed="yes"/></object></object>)");
    // The food's own body has size 0, so the picture's circle gives it its shape. With a diameter
    // of 80 it rests at a height of 40.
    AddLayout("test/food", R"(<object><body size="0" bounce="0.12" friction="0.25"/>
      <object name="Picture"><body shape="circle" size="80"/></object></object>)");
    Instantiate("test/board");
  }
  ~PhysicsTest() override { TheWorld().EndAll(); }

  static Object& Food(Vec2 place) {
    Object& food = Instantiate("test/food");
    food.SetPosition(place);
    return food;
  }
  static void Step(int frames) {
    for (; frames > 0; --frames) StepPhysics(1 / 60.f);
  }
};

TEST_F(PhysicsTest, FallsAtTheExpectedSpeedAndReportsTheLanding) {
  Object& food = Food({0, 1000});
  Step(12);  // 0.2 s: g t² / 2 with 9.81 half screens a second each second
  EXPECT_NEAR(food.position().y, 1000 - 9.81 * 568 * 0.02, 15);
  std::vector<Body::Hit> hits;
  food.Get<Body>()->hit.Add([&](const Body::Hit& hit) { hits.push_back(hit); });
  Step(60);
  ASSERT_FALSE(hits.empty());
  EXPECT_GT(hits[0].speed.y, 5);  // relative to the food, the floor moves up
  EXPECT_NEAR(hits[0].place.y, 0, 10);
  Step(60);
  EXPECT_NEAR(food.position().y, 40, 1);

  // A push of 4 rises 4² / (2 * 9.81) = 0.82 half screens, about 463 units.
  food.Get<Body>()->Push({0, 4});
  float top = 0;
  for (int frame = 0; frame < 60; ++frame) {
    Step(1);
    top = std::max(top, food.position().y);
  }
  EXPECT_NEAR(top - 40, 460, 30);
}

TEST_F(PhysicsTest, AHeapComesToRestAndFallsTogetherWhenItShrinks) {
  std::vector<Object*> heap;
  for (int i = 0; i < 45; ++i)
    heap.push_back(&Food({-245.f + static_cast<float>(i % 7) * 80, 100.f + static_cast<float>(i / 7) * 85}));
  // Scaling the picture scales its shape too: the diameter becomes 80 * 1.6 = 128.
  heap[3]->Find("Picture")->SetScale({1.6f, 1.6f, 1});
  Step(600);
  std::vector<Vec2> places;
  for (Object* food : heap) places.push_back(food->position().xy());
  for (size_t i = 0; i < heap.size(); ++i) {
    for (size_t j = 0; j < i; ++j) {
      // Centres are at least the two radii apart: 64 + 40 = 104 with the enlarged food, otherwise
      // 40 + 40 = 80.
      const float room = i == 3 || j == 3 ? 104 : 80;
      EXPECT_GT(std::hypot(places[i].x - places[j].x, places[i].y - places[j].y), room - 2);
    }
  }
  Step(60);
  for (size_t i = 0; i < heap.size(); ++i) EXPECT_NEAR(heap[i]->position().y, places[i].y, 1);

  heap[3]->SetScale({1.2f, 0.7f, 1});  // only visual, so nothing moves
  Step(10);
  EXPECT_NEAR(heap[44]->position().y, places[44].y, 1);
}

TEST_F(PhysicsTest, FrozenGhostAndHiddenBodies) {
  Object& food = Food({0, 800});
  Body& body = *food.Get<Body>();
  Step(20);
  const float height = food.position().y;
  body.SetFrozen(true);
  body.Push({0, 20});  // has no effect, not even later
  Step(20);
  EXPECT_EQ(food.position().y, height);
  EXPECT_EQ(BodyAt({30, height}), food.Find("Picture")->Get<Body>());
  body.SetFrozen(false);
  Step(1);
  // After 20 frames the food falls about 31 units a frame. Starting from rest it would fall less
  // than 2.
  EXPECT_LT(food.position().y, height - 20);  // as fast as before

  body.SetGhost(true);
  food.SetPosition({0, 40});
  Object& other = Food({5, 300});
  Step(120);
  EXPECT_EQ(food.position(), (Vec3{0, 40}));
  EXPECT_NEAR(other.position().y, 40, 1);  // fell through it
  // Both foods cover this point, but a ghost isn't found.
  EXPECT_EQ(BodyAt({10, 40}), other.Find("Picture")->Get<Body>());

  other.SetTurn({0, 0, 50});
  other.SetActive(false);
  EXPECT_EQ(BodyAt({10, 40}), nullptr);
  body.SetGhost(false);
  other.SetPosition({100, 700});
  other.SetActive(true);
  EXPECT_EQ(other.turn(), Vec3());
  Step(1);
  // A drop of less than 5 shows that the old speed is gone, as is the turn.
  EXPECT_GT(other.position().y, 695);
}

}  // namespace
}  // namespace engine
