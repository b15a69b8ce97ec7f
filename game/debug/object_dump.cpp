/*
 * Walks the fields of a record's wire::Type and turns them into text in two forms. Dump calls
 * Write, which lists a line for each field and calls itself for inner records, one tab deeper.
 * Code renders values through the ToCode overloads as a C++ expression; inner records lead back to
 * Code, so both forms follow the nesting to any depth. Both ask wire::IsSecret about a field's key
 * and put three asterisks in place of the value.
 */
#include "game/debug/object_dump.h"

#include <fmt/format.h>

#include <cstdint>
#include <string_view>
#include <type_traits>
#include <vector>

#include "base/text.h"
#include "wire/form.h"
#include "wire/text.h"
#include "wire/visit.h"

namespace game::ObjectDump {
namespace {

// Goes over the fields twice, so a record's own values stand together before its inner records
// start.
void Write(std::string& text, const wire::Type& type, const void* record, size_t level) {
  const std::string indent(level, '\t');
  for (const wire::Field& field : type.Fields()) {
    if (field.nested) continue;
    const std::string value = wire::TextOf(field, record);
    // An empty secret stays empty, which still shows whether it was set.
    text += fmt::format("{}{}: {}\n", indent, field.key,
                        wire::IsSecret(field.key) && !value.empty() ? "***" : value);
  }
  for (const wire::Field& field : type.Fields()) {
    if (!field.nested) continue;
    const void* inside = &field.In<char>(record);
    // An absent field and an empty list both count as 0 here, so the dump doesn't tell them apart.
    const size_t count = field.nested->there(inside) ? field.nested->count(inside) : 0;
    text += fmt::format("{}{}: {} of {}\n", indent, field.key, count, field.type->Name());
    for (size_t i = 0; i < count; ++i) {
      // Stands between elements at the depth of their fields: with level 1 both have two tabs.
      if (i > 0) text += fmt::format("{}\t-\n", indent);
      Write(text, *field.type, field.nested->at(inside, i), level + 1);
    }
  }
}

// Declared early because ToCode for inner records calls Code, which in turn calls ToCode.
std::string Code(const wire::Type& type, const void* record);

// --- values as C++ ---

template <typename Number>
std::string ToCode(Number number) {
  // Takes the types without an overload of their own; for them fmt's text must already be valid
  // C++, as with 3 or true.
  return fmt::to_string(number);
}
std::string ToCode(uint64_t number) {
  return fmt::format("{}u", number);
}
std::string ToCode(float number) {
  // The '#' keeps the decimal point. Without it 3 would become 3f, which is no C++ literal.
  return fmt::format("{:#}f", number);
}
std::string ToCode(const std::string& text) {
  // Backslashes go first, or those added before quotes would be doubled. The newline comes last
  // for the same reason.
  const std::string escaped = base::Replace(base::Replace(text, "\\", "\\\\"), "\"", "\\\"");
  return fmt::format("\"{}\"", base::Replace(escaped, "\n", "\\n"));
}
std::string ToCode(base::DateTime date) {
  return fmt::format("*base::DateTime::Parse(\"{}\")", date.Text());
}
std::string ToCode(base::Duration duration) {
  return fmt::format("base::Duration::WholeSeconds({})", duration.ticks / base::Duration::kPerSecond);
}

// The type name is used only for an empty list; 1u and 2u give {1u, 2u}.
std::string ListOf(std::string_view type, const std::vector<std::string>& elements) {
  // "{}" would be an absent list.
  return elements.empty() ? fmt::format("std::vector<{}>()", type)
                          : fmt::format("{{{}}}", fmt::join(elements, ", "));
}
template <typename Element>
std::string ToCode(const wire::List<Element>& list) {
  if (!list) return "{}";
  std::vector<std::string> elements;
  for (const Element& element : list) elements.push_back(ToCode(element));
  return ListOf(std::is_same_v<Element, std::string> ? "std::string" : "uint64_t", elements);
}
std::string ToCode(const wire::NestedRecords& records) {
  if (!records.IsThere()) return "{}";
  const std::string type = fmt::format("wire::{}", records.type().Name());
  std::vector<std::string> elements;
  for (size_t i = 0; i < records.size(); ++i)
    elements.push_back(fmt::format("std::make_shared<{}>({})", type, Code(records.type(), records[i])));
  // A single record that is there must have size 1, as its only element is taken without a check.
  return records.IsList() ? ListOf(fmt::format("std::shared_ptr<{}>", type), elements) : elements[0];
}

std::string Code(const wire::Type& type, const void* record) {
  const auto code_of = [](const wire::Field& field, const void* record) {
    return wire::VisitField(field, record, [](const auto& value) { return ToCode(value); });
  };
  const auto fresh = type.Make();
  std::vector<std::string> fields;
  for (const wire::Field& field : type.Fields()) {
    // Compares the code of both values instead of the values, so one test serves every field type.
    // It comes before the masking: a secret that differs from its default is shown masked, one
    // that doesn't is left out.
    const std::string code = code_of(field, record);
    if (code == code_of(field, fresh.get())) continue;
    // C++ wants designated initializers in the order of declaration; here they follow
    // type.Fields().
    fields.push_back(fmt::format("._{} = {}", field.name, wire::IsSecret(field.key) ? "\"***\"" : code));
  }
  return fmt::format("wire::{}{{{}}}", type.Name(), fmt::join(fields, ", "));
}

}  // namespace

std::string Code(const wire::AnyRecord& record) {
  return Code(record.type(), record.get());
}

std::string Dump(const wire::AnyRecord& record) {
  std::string text = fmt::format("{}\n", record.type().Name());
  Write(text, record.type(), record.get(), 1);
  return text;
}

}  // namespace game::ObjectDump
