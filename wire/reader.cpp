/*
 * Builds typed records from a flat stream of marks, keys and values. The Reader tracks the outer
 * list and its maps, finds the type of each record and passes everything inside it to the Filler.
 * The Filler keeps a stack with one level per open record, looks up the field for each key and
 * converts the next value to it. If the type depends on a class_code, the parts before that key
 * wait in the Reader and are replayed once the type is known. A false from either class means that
 * the stream must be abandoned.
 */
#include "wire/reader.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <concepts>
#include <limits>
#include <memory>
#include <type_traits>

#include "base/text.h"
#include "wire/visit.h"

namespace wire {
namespace {

template <typename Value>
concept Whole = std::same_as<Value, int64_t> || std::same_as<Value, uint64_t>;
// bool is left out, so a boolean converts to a bool field only and is an error for a number or a
// text.
template <typename Value>
concept Number = Whole<Value> || std::same_as<Value, double>;
template <typename Field>
concept WholeField = std::integral<Field> && !std::same_as<Field, bool>;

// Converts a value to the type of a field. Returns false if it doesn't fit.
bool Convert(auto, auto&) {
  // Taken when no other overload matches, for example a text for a number field.
  return false;
}
bool Convert(bool value, bool& field) {
  field = value;
  return true;
}
bool Convert(std::string_view value, std::string& field) {
  field = value;
  return true;
}
bool Convert(Bytes value, std::string& field) {
  return Convert(value.bytes, field);
}
bool Convert(std::string_view value, base::DateTime& field) {
  // A text that isn't a date gives the minimum instead of an error.
  field = base::DateTime::Parse(value).value_or(base::DateTime::Min());
  return true;
}
bool Convert(Number auto value, bool& field) {
  field = value != 0;
  return true;
}
bool Convert(Number auto value, float& field) {
  field = static_cast<float>(value);
  return true;
}
bool Convert(Number auto value, std::string& field) {
  field = fmt::to_string(value);
  return true;
}
bool Convert(Whole auto value, WholeField auto& field) {
  using Target = std::remove_reference_t<decltype(field)>;
  if (!std::in_range<Target>(value)) return false;
  field = static_cast<Target>(value);
  return true;
}
bool Convert(double value, WholeField auto& field) {
  using Target = std::remove_reference_t<decltype(field)>;
  const double rounded = std::nearbyint(value);  // rounds halves to even
  // One above the largest value, as a power of two that a double holds exactly; the largest 64-bit
  // values themselves would be rounded. For int32_t it is 2147483648: 2147483647.4 rounds to
  // 2147483647 and fits, 2147483647.5 rounds up to the limit and is refused.
  const double end = std::ldexp(1.0, std::numeric_limits<Target>::digits);
  if (!(rounded < end && rounded >= (std::is_signed_v<Target> ? -end : 0)))
    return false;  // also rejects "not a number"
  field = static_cast<Target>(rounded);
  return true;
}
bool Convert(Whole auto value, base::Duration& field) {
  // Passing through int32_t refuses numbers of seconds outside its range.
  int32_t seconds = 0;
  if (!Convert(value, seconds)) return false;
  field = base::Duration::WholeSeconds(seconds);
  return true;
}

// A null item becomes an empty element.
template <typename Value, typename Element>
bool Append(Value value, List<Element>& list) {
  Element element{};
  if constexpr (!std::same_as<Value, std::nullptr_t>) {
    if (!Convert(value, element)) return false;
  }
  list.push_back(std::move(element));
  return true;
}

}  // namespace

void Filler::Start(const Type& type, void* record) {
  levels_.clear();
  keys_.clear();
  ignored_ = 0;
  Enter(type, record);
}

void Filler::Enter(const Type& type, void* record) {
  levels_.push_back({&type, record, type.Fields().data()});
}

template <typename Value>
bool Filler::Take(Value value) {
  const Level& level = levels_.back();
  // This comes before any conversion, so a value under an unknown key can't cause an error.
  if (ignored_ > 0 || !level.field) return true;
  if (level.in_list) {
    switch (level.field->kind) {
      case Kind::Numbers:
        return Append(value, level.field->In<List<uint64_t>>(level.record));
      case Kind::Texts:
        return Append(value, level.field->In<List<std::string>>(level.record));
      default:
        return std::same_as<Value, std::nullptr_t>;  // null records in a list are skipped
    }
  }
  if constexpr (std::same_as<Value, std::nullptr_t>) {
    // Null leaves the field as it was, at its default in a new record.
    return true;
  } else {
    return VisitField(*level.field, level.record, [&](auto&& target) { return Convert(value, target); });
  }
}

bool Filler::Take(KeyText key) {
  if (ignored_ > 0) return true;
  Level& level = levels_.back();
  if (tidy_keys_) {
    key.text = base::Trim(key.text);
    if (levels_.size() == 1 && !IsNewKey(key.text)) return false;
  }
  const Field* end = level.type->Fields().data() + level.type->Fields().size();
  // Tries the expected field first and searches only if the key differs. An unknown key leaves
  // `next` alone, so the key after it can still match at once.
  level.field = level.next != end && level.next->key == key.text ? level.next : level.type->Find(key.text);
  if (level.field) level.next = level.field + 1;
  return true;
}

bool Filler::IsNewKey(std::string_view key) {
  if (std::ranges::find(keys_, key) != keys_.end()) return false;
  keys_.push_back(key);
  return true;
}

bool Filler::Take(Mark mark) {
  const bool starts = mark == Mark::StartMap || mark == Mark::StartList;
  Level& level = levels_.back();
  if (ignored_ > 0 || (starts && !level.field)) {
    // Counts the nesting so that the matching end mark is recognised. Below an unknown key, a list
    // with one empty map takes the count through 1, 2, 1, 0; after that, marks count for the
    // record again.
    ignored_ += starts ? 1 : -1;
    return true;
  }
  const auto holds = [&](auto... kinds) { return ((level.field->kind == kinds) || ...); };
  switch (mark) {
    case Mark::StartMap: {
      // A map needs a field of records inside a list and a field with a single record outside one.
      if (!holds(level.in_list ? Kind::Records : Kind::Record)) return false;
      const Field& field = *level.field;
      const std::shared_ptr<void> record = field.type->Make();
      // The local pointer ends with this block while the new level keeps only a raw one, so the
      // parent has to hold the record before it is filled.
      field.nested->add(&field.In<char>(level.record), record);
      // Adding a level can move the others in memory, so `level` must not be used after this call.
      Enter(*field.type, record.get());
      return true;
    }
    case Mark::EndMap:
      levels_.pop_back();
      return true;
    case Mark::StartList:
      if (level.in_list || !holds(Kind::Numbers, Kind::Texts, Kind::Records)) return false;
      level.in_list = true;
      if (holds(Kind::Numbers)) level.field->In<List<uint64_t>>(level.record).clear();
      if (holds(Kind::Texts)) level.field->In<List<std::string>>(level.record).clear();
      if (holds(Kind::Records)) level.field->nested->clear(&level.field->In<char>(level.record));
      return true;
    case Mark::EndList:
      level.in_list = false;
      return true;
  }
  return false;
}

std::string Filler::Place() const {
  if (levels_.empty()) return "";
  const Level& level = levels_.back();
  return fmt::format("{}.{}", level.type->Name(), level.field ? level.field->key : "?");
}

bool Reader::Open(const Type* type) {
  state_ = type ? State::Filling : State::PassingOver;
  if (!type) return true;
  records_.emplace_back(*type, type->Make());
  filler_.Start(*type, records_.back().get());
  // The kept parts go first, in their old order, before anything that follows the class_code.
  for (const StreamPart& part : waiting_) {
    if (!std::visit([&](auto value) { return filler_.Take(value); }, part)) return false;
  }
  return true;
}

template <typename Part>
bool Reader::PassOn(Part part) {
  if (state_ == State::Filling) return filler_.Take(part);
  if (state_ == State::Waiting) waiting_.push_back(part);
  return true;
}

bool Reader::Take(Mark mark) {
  // A class_code can't be a map or a list.
  if (at_class_code_) return false;
  if (mark == Mark::EndMap || mark == Mark::EndList) {
    // The end of the record itself brings the depth to 1 and isn't passed on, so the Filler keeps
    // its outermost level until the next Start.
    if (--depth_ >= 2) return PassOn(mark);
    return depth_ == 0 || state_ != State::Waiting;  // a record without a class_code is an error
  }
  if (++depth_ > 2) return PassOn(mark);
  if (depth_ == 1) return mark == Mark::StartList;
  state_ = State::Waiting;
  waiting_.clear();
  // With a fixed type the record opens at once; otherwise it waits for its class_code.
  return mark == Mark::StartMap && (!type_ || Open(type_));
}

bool Reader::Take(KeyText key) {
  // Only a key directly in the record counts; a "class_code" deeper down is an ordinary key.
  at_class_code_ = !type_ && depth_ == 2 && key.text == "class_code";
  return at_class_code_ || PassOn(key);
}

template <typename Value>
bool Reader::Take(Value value) {
  // Plain values can't stand outside a record, not even null.
  if (depth_ < 2) return false;
  if (!at_class_code_) return PassOn(value);
  at_class_code_ = false;
  uint32_t code = 0;
  if constexpr (std::same_as<Value, std::string_view>) {
    // The code may also come as text, so "12" and 12 name the same type.
    const auto digits = base::ReadNumber<uint32_t>(value);
    if (!digits) return false;
    code = *digits;
  } else if constexpr (!Number<Value>) {
    return false;
  } else if (!Convert(value, code)) {
    return false;
  }
  // A second class_code in the same map must be readable but no longer changes the type. An
  // unknown code opens nothing, and the rest of the map is passed over.
  return state_ != State::Waiting || Open(ReplyType(code));
}

// The template is defined in this file, so the value types that other files pass must be
// instantiated here.
template bool Reader::Take(std::nullptr_t);
template bool Reader::Take(bool);
template bool Reader::Take(int64_t);
template bool Reader::Take(uint64_t);
template bool Reader::Take(double);
template bool Reader::Take(std::string_view);
template bool Reader::Take(Bytes);

std::string Reader::Place() const {
  // The record is added before it is filled, so the count starts at 1. Maps that were passed over
  // aren't counted.
  return fmt::format("record {}{}{}", records_.size(), depth_ >= 2 ? ", " : "",
                     depth_ >= 2 ? filler_.Place() : "");
}

}  // namespace wire
