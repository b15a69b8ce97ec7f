/*
 * Checks the endpoints, the middle and the overshoot of the easing curves.
 */
#include "engine/object/easing.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(Easing, EveryCurveStartsAt0AndEndsAt1) {
  for (const Ease ease : {ease::Linear, ease::Spring, ease::QuadInOut, ease::CubicInOut, ease::QuartInOut,
                          ease::QuintInOut, ease::SineInOut, ease::CircInOut, ease::BounceInOut,
                          ease::BackInOut, ease::ElasticInOut, ease::BackIn, ease::BackOut}) {
    EXPECT_NEAR(ease(0), 0, 1e-3);
    EXPECT_NEAR(ease(1), 1, 1e-3);
    // Wide enough, -0.1 to 1.1, for curves that swing past their ends.
    EXPECT_NEAR(ease(0.5f), 0.5f, 0.6f);
  }
  EXPECT_GT(ease::BackOut(0.6f), 1);
}

}  // namespace
}  // namespace engine
