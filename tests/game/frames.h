/*
 * Finishes background work, moves the clock on by 1/60 s and then takes the world through its
 * stages, from starts to the end of the frame, in a fixed order.
 */
#pragma once
// Runs frames in tests that have no window.

#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/names.h"

namespace game {

inline void Frames(int count = 30) {
  for (int i = 0; i < count; ++i) {
    engine::FinishWork();
    engine::TheClock().StepBy(1 / 60.0);
    TheWorld().RunStarts();
    TheWorld().RunFrame(engine::TheClock().Delta());
    TheWorld().RunRoutines();
    TheWorld().RunAfterFrame(engine::TheClock().Delta());
    TheWorld().RunEndOfFrame();
  }
}

}  // namespace game
