#pragma once
// Compares records.

#include "wire/type.h"

namespace wire {

// Compares nested records by value, too. Absent and empty lists are different.
bool Same(const Type& type, const void* a, const void* b);

template <typename Record>
bool Same(const Record& a, const Record& b) {
  return Same(TypeOf<Record>(), &a, &b);
}

}  // namespace wire
