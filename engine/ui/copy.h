#pragma once
// Copies existing objects.

#include "engine/object/object.h"

namespace engine {

// Copies an object and everything below it, in their current state. References inside it refer to the copy.
Object& CopyObject(const Object& original, Object* parent);

}  // namespace engine
