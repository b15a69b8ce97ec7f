/*
 * Starts and stops the routines of a component.
 */
#include "engine/object/component.h"

#include "engine/object/world.h"

namespace engine {

RoutineHandle Component::Start(Routine routine) {
  if (!object_->IsActive()) return {};
  // The flag keeps a component with several routines from being listed twice.
  if (!std::exchange(is_stepped_, true)) TheWorld().routines_.push_back(this);
  return routines_.Start(std::move(routine));
}

void Component::StartAlone(Routine routine) {
  if (!IsOccupied()) alone_ = Start(std::move(routine));
}

void Component::StopRoutines() {
  routines_.StopAll();
}

}  // namespace engine
