#pragma once
// Accesses a field of any record with its C++ type.

#include <cstdint>
#include <string>

#include "wire/type.h"

namespace wire {

// The other records in a field, one or a list of them.
struct NestedRecords {
  const Field& field;
  const void* place;

  const Type& type() const { return *field.type; }
  bool IsList() const { return field.kind == Kind::Records; }
  bool IsThere() const { return field.nested->there(place); }
  size_t size() const { return field.nested->count(place); }
  const void* operator[](size_t i) const { return field.nested->at(place, i); }
};

// Calls `use` with a reference to the field's value, for example a std::string&, or with its NestedRecords.
template <typename Record, typename Use>
auto VisitField(const Field& field, Record* record, Use&& use) {
  switch (field.kind) {
    case Kind::U64:
      return use(field.In<uint64_t>(record));
    case Kind::I64:
      return use(field.In<int64_t>(record));
    case Kind::I32:
      return use(field.In<int32_t>(record));
    case Kind::U32:
      return use(field.In<uint32_t>(record));
    case Kind::F32:
      return use(field.In<float>(record));
    case Kind::Flag:
      return use(field.In<bool>(record));
    case Kind::Text:
      return use(field.In<std::string>(record));
    case Kind::Date:
      return use(field.In<base::DateTime>(record));
    case Kind::Duration:
      return use(field.In<base::Duration>(record));
    case Kind::Numbers:
      return use(field.In<List<uint64_t>>(record));
    case Kind::Texts:
      return use(field.In<List<std::string>>(record));
    case Kind::Record:
    case Kind::Records:
      break;
  }
  return use(NestedRecords{field, &field.In<char>(record)});
}

}  // namespace wire
