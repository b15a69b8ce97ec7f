/*
 * Compares two records of one type field by field. VisitField supplies the typed value from the
 * first record, and SameValue reads the same field of the second; nested records lead back to
 * Same.
 */
#include "tests/wire/same.h"

#include <algorithm>

#include "wire/visit.h"

namespace wire {
namespace {

template <typename Value>
bool SameValue(const Field& field, const Value& a, const void* b) {
  return a == field.In<Value>(b);
}

bool SameValue(const Field& field, const NestedRecords& a, const void* record_b) {
  const NestedRecords b{field, &field.In<char>(record_b)};
  // Checked before the loop, which indexes b by the size of a.
  if (a.IsThere() != b.IsThere() || a.size() != b.size()) return false;
  for (size_t i = 0; i < a.size(); ++i) {
    if (!Same(a.type(), a[i], b[i])) return false;
  }
  return true;
}

}  // namespace

bool Same(const Type& type, const void* a, const void* b) {
  return std::ranges::all_of(type.Fields(), [&](const Field& field) {
    return VisitField(field, a, [&](const auto& value) { return SameValue(field, value, b); });
  });
}

}  // namespace wire
