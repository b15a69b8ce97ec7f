#pragma once
// Writes records to a sink, field by field in order. A sink is a class with
//   void StartMap(size_t fields); void Key(std::string_view); void EndMap();
//   void StartList(size_t elements); void EndList(); void Nothing();
// and a Value(…) for int64_t, uint64_t, float, bool and std::string_view.

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "wire/visit.h"

namespace wire {

template <typename Sink>
void PourFields(Sink& sink, const Type& type, const void* record);

template <typename Sink>
void PourRecord(Sink& sink, const Type& type, const void* record) {
  sink.StartMap(type.Fields().size());
  PourFields(sink, type, record);
  sink.EndMap();
}

template <typename Sink, typename Value>
void PourValue(Sink& sink, const Value& value) {
  if constexpr (std::is_same_v<Value, base::DateTime>) {
    sink.Value(std::string_view(value.Text()));
  } else if constexpr (std::is_same_v<Value, base::Duration>) {
    sink.Value(value.ticks / base::Duration::kPerSecond);
  } else if constexpr (std::is_same_v<Value, std::string>) {
    sink.Value(std::string_view(value));
  } else if constexpr (std::is_same_v<Value, int32_t>) {
    sink.Value(int64_t{value});
  } else if constexpr (std::is_same_v<Value, uint32_t>) {
    sink.Value(uint64_t{value});
  } else if constexpr (std::is_same_v<Value, NestedRecords>) {
    if (!value.IsThere()) return sink.Nothing();
    if (value.IsList()) sink.StartList(value.size());
    for (size_t i = 0; i < value.size(); ++i) PourRecord(sink, value.type(), value[i]);
    if (value.IsList()) sink.EndList();
  } else if constexpr (requires { value.Elements(); }) {
    if (!value) return sink.Nothing();
    sink.StartList(value.size());
    for (const auto& element : value) PourValue(sink, element);
    sink.EndList();
  } else {
    sink.Value(value);
  }
}

template <typename Sink>
void PourFields(Sink& sink, const Type& type, const void* record) {
  for (const Field& field : type.Fields()) {
    sink.Key(field.key);
    VisitField(field, record, [&](const auto& value) { PourValue(sink, value); });
  }
}

}  // namespace wire
