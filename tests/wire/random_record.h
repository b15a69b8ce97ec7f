/*
 * Fills records of any wire type with reproducible pseudo-random values, among them extreme
 * numbers, control characters and absent lists. Make creates a record and Fill walks over its
 * fields: plain values go to the Set overload for their type, nested ones back to Make. One
 * generator feeds them all, so the results depend on the seed and on the order of the calls.
 */
#pragma once
// Creates records with random values.

#include <cstdint>
#include <limits>
#include <random>
#include <string>
#include <type_traits>
#include <utility>

#include "wire/visit.h"

namespace wire {

class RandomRecords {
 public:
  explicit RandomRecords(uint32_t seed) : source_(seed) {}

  AnyRecord Make(const Type& type) {
    AnyRecord record(type, type.Make());
    Fill(type, record.get());
    return record;
  }

 private:
  // Gives 0 to end - 1; end must not be 0.
  uint64_t Number(uint64_t end) { return source_() % end; }

  void Fill(const Type& type, void* record) {
    for (const Field& field : type.Fields()) {
      if (!field.nested) {
        VisitField(field, record, [&](auto&& value) { Set(value); });
      } else if (const size_t count = Number(4); count < 3) {  // otherwise absent
        void* place = &field.In<char>(record);
        field.nested->clear(place);
        // A single record is added once even if count is 0; a list gets 0 to 2 elements.
        for (size_t i = 0; i < (field.kind == Kind::Record ? 1 : count); ++i) {
          field.nested->add(place, Make(*field.type).Share());
        }
      }
    }
  }

  template <typename Whole>
    requires std::is_integral_v<Whole>
  void Set(Whole& value) {
    const Whole edges[] = {0, 1, std::numeric_limits<Whole>::min(), std::numeric_limits<Whole>::max()};
    value = Number(4) ? static_cast<Whole>(source_()) : edges[Number(4)];
  }
  // A whole number of thousandths is never NaN, which would not equal itself when records are
  // compared.
  void Set(float& value) { value = static_cast<float>(static_cast<int32_t>(source_())) / 1000.f; }
  void Set(std::string& value) {
    static const char* const kPieces[] = {"ブラメルデン", "\"",   "\\", "\n", "#n",
                                          "café",         "\x01", "a",  " ",  "&=+%"};
    value.clear();
    for (uint64_t i = Number(8); i > 0; --i) value += kPieces[Number(std::size(kPieces))];
  }
  void Set(base::DateTime& value) {
    // Dividing and multiplying back leaves whole seconds below the maximum.
    value = {static_cast<int64_t>(Number(base::DateTime::Max().ticks / base::Duration::kPerSecond)) *
             base::Duration::kPerSecond};
  }
  void Set(base::Duration& value) { value = base::Duration::WholeSeconds(static_cast<int32_t>(source_())); }
  template <typename Element>
  void Set(List<Element>& list) {
    if (Number(4) == 0) return;  // absent
    list.clear();
    for (uint64_t i = Number(4); i > 0; --i) {
      Element element;
      Set(element);
      list.push_back(std::move(element));
    }
  }
  // Fill handles nested fields itself; this overload lets its lambda compile for them.
  void Set(const NestedRecords&) {}

  std::mt19937_64 source_;
};

}  // namespace wire
