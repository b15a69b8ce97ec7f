#pragma once
// Whether two records hold the same values.

#include "wire/type.h"

namespace wire {

// Nested records are compared by their values, too. Absent and empty lists differ.
bool Same(const Type& type, const void* a, const void* b);

template <typename Record>
bool Same(const Record& a, const Record& b) {
  return Same(TypeOf<Record>(), &a, &b);
}

}  // namespace wire
