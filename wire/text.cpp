/*
 * Converts a single field of any record to text and back. VisitField passes the field's typed
 * value to a lambda, and overload resolution picks the ToText or FromText for that type. Each
 * FromText writes to its target only after the whole text has been read, which is how SetText
 * leaves a field unchanged on failure.
 */
#include "wire/text.h"

#include <fmt/format.h>

#include <concepts>
#include <cstdint>
#include <utility>

#include "base/text.h"
#include "wire/visit.h"

namespace wire {
namespace {

template <typename Value>
std::string ToText(const Value& value) {
  return fmt::to_string(value);
}
// Needed beside the template, since fmt writes a bool as "true"; on an equal match the
// non-template wins.
std::string ToText(bool flag) {
  return flag ? "True" : "False";
}
std::string ToText(base::DateTime date) {
  return date.Text();
}
std::string ToText(base::Duration duration) {
  return fmt::to_string(duration.ticks / base::Duration::kPerSecond);
}
template <typename Element>
std::string ToText(const List<Element>& list) {
  return fmt::format("{}", fmt::join(list, ","));
}
std::string ToText(const NestedRecords& records) {
  return fmt::to_string(records.size());
}

template <typename Number>
  requires std::integral<Number> || std::floating_point<Number>
bool FromText(std::string_view text, Number& number) {
  const auto read = base::ReadNumber<Number>(text);
  if (read) number = *read;
  return read.has_value();
}
bool FromText(std::string_view text, bool& flag) {
  const bool yes = text == "True" || text == "true" || text == "1";
  if (!yes && text != "False" && text != "false" && text != "0") return false;
  flag = yes;
  return true;
}
bool FromText(std::string_view text, std::string& value) {
  value = text;
  return true;
}
bool FromText(std::string_view text, base::DateTime& date) {
  auto read = text.empty() ? base::DateTime::Min() : base::DateTime::Parse(text);
  if (!read)
    read = base::DateTime::Parse("1-" + std::string(text));  // "12-24 05:00:00" is a day of every year
  if (read) date = *read;
  return read.has_value();
}
bool FromText(std::string_view text, base::Duration& duration) {
  int32_t seconds = 0;
  if (!FromText(text, seconds)) return false;
  duration = base::Duration::WholeSeconds(seconds);
  return true;
}
// Must stay below the overloads for numbers and std::string, because the call for each piece finds
// only those declared earlier.
template <typename Element>
bool FromText(std::string_view text, List<Element>& list) {
  // Elements are gathered here first, so for a list of numbers "1,2,x" fails at the third piece
  // and the target keeps its old content.
  List<Element> read;
  read.clear();
  if (!text.empty()) {
    for (std::string_view piece : base::Split(text, ',')) {
      Element element{};
      if (!FromText(piece, element)) return false;
      read.push_back(std::move(element));
    }
  }
  list = std::move(read);
  return true;
}
// Nested records can't be read from text, so setting such a field is refused, although TextOf
// gives their number.
bool FromText(std::string_view, const NestedRecords&) {
  return false;
}

}  // namespace

std::string TextOf(const Field& field, const void* record) {
  return VisitField(field, record, [](const auto& value) { return ToText(value); });
}

bool SetText(const Field& field, void* record, std::string_view text) {
  return VisitField(field, record, [&](auto&& value) { return FromText(text, value); });
}

}  // namespace wire
