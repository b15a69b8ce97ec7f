/*
 * Checks actions, which move forward by Apply(seconds): it returns a negative number while the
 * action runs and the time left over once it has ended, so that a following action can use the
 * rest. Sequences run others in turn, spawns side by side, and easing curves map a share of time
 * to a share of the way.
 */
#include <gmock/gmock.h>

#include "engine/object/world.h"
#include "game/uikit/motions/caction.h"

namespace game::Actions {
namespace {

using testing::ElementsAre;
using testing::FloatNear;

TEST(Actions, AnInterpolationShowsTheTimeBeforeTheStepAWaitCountsIt) {
  std::vector<float> shown;
  const ActionPtr grow = CustomInterpolate::Create(1, [&](float share) { shown.push_back(share); });
  for (int i = 0; i < 3; ++i) EXPECT_LT(grow->Apply(0.4f), 0);
  // Three steps make 1.2, so the fourth shows 1 and returns the 0.2 beyond the end.
  EXPECT_NEAR(grow->Apply(0.4f), 0.2f, 1e-5);
  EXPECT_THAT(shown, ElementsAre(0, 0.4f, 0.8f, 1));

  int calls = 0;
  const auto flow =
      Sequence::Create({Func::Create([&] { ++calls; }), Wait::Create(0.5f), Func::Create([&] { ++calls; })});
  EXPECT_LT(flow->Apply(0.3f), 0);
  EXPECT_EQ(calls, 1);
  // 0.3 + 0.3 is 0.1 more than the wait, and the last Func runs in the same step.
  EXPECT_NEAR(flow->Apply(0.3f), 0.1f, 1e-5);
  EXPECT_EQ(calls, 2);

  EXPECT_EQ(Sequence::Create()->Apply(0.3f), 0.3f);
  EXPECT_EQ(CustomInterpolate::Create(0, [&](float share) { EXPECT_EQ(share, 1); })->Apply(0.1f), 0);
}

TEST(Actions, ASpawnEndsWithItsLastAndAPingPongNever) {
  float first = 0, second = 0;
  const auto both = Spawn::Create({CustomInterpolate::Create(0.5f, [&](float share) { first = share; }),
                                   CustomInterpolate::Create(1, [&](float share) { second = share; })});
  int steps = 0;
  while (both->Apply(0.25f) < 0) ++steps;
  EXPECT_EQ(steps, 5);
  EXPECT_EQ(first, 1);
  EXPECT_EQ(second, 1);

  std::vector<float> shown;
  PingPong swing(CustomInterpolate::Create(1, [&](float share) { shown.push_back(share); }));
  for (int i = 0; i < 6; ++i) swing.Apply(0.5f);
  // Six steps show seven shares, as the turn at 1 ends one pass and begins the next.
  EXPECT_THAT(shown, ElementsAre(0, 0.5f, 1, 1, 1, 0.5f, 0));
}

TEST(Actions, AMotionOutlivesItsTargetInPeace) {
  Object& object = Object::Make("moved");
  const ActionPtr move = MoveLocalPlus::Create(&object, 1, {10, 0});
  move->Apply(0.5f);
  move->Apply(0.5f);
  // The second step shows the time before it, 0.5, so half of the way.
  EXPECT_EQ(object.position(), Vec3(5, 0));
  object.DestroyNow();
  move->Apply(0.5f);
  engine::World::Inst().EndAll();
}

TEST(Easing, EveryCurveStartsAt0AndEndsAt1) {
  for (Ease ease : {Easing::Linear, Easing::Spring, Easing::QuadInOut, Easing::CubicInOut, Easing::QuartInOut,
                    Easing::QuintInOut, Easing::SineInOut, Easing::CircInOut, Easing::BounceInOut,
                    Easing::BackInOut, Easing::ElasticInOut, Easing::BackIn, Easing::BackOut}) {
    EXPECT_NEAR(ease(0), 0, 1e-3);
    EXPECT_NEAR(ease(1), 1, 1e-3);
    EXPECT_NEAR(ease(0.5f), 0.5f, 0.6f);
  }
  EXPECT_GT(Easing::BackOut(0.6f), 1);
  // From 350 to 10 the short way crosses 360, so half way is 360, not 180.
  EXPECT_NEAR(Easing::Clerp(350, 10, 0.5f), 360, 1e-3);
}

}  // namespace
}  // namespace game::Actions
