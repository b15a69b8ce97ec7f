#include "game/debug/object_dump.h"

#include <fmt/format.h>

#include "base/text.h"
#include "wire/form.h"
#include "wire/text.h"

namespace game::ObjectDump {
namespace {

void Write(std::string& text, const wire::Type& type, const void* record, size_t level) {
  const std::string indent(level, '\t');
  for (const wire::Field& field : type.Fields()) {
    if (field.nested) continue;
    const std::string value = wire::TextOf(field, record);
    text += fmt::format("{}{}: {}\n", indent, field.key,
                        wire::IsSecret(field.key) && !value.empty() ? "***" : value);
  }
  for (const wire::Field& field : type.Fields()) {
    if (!field.nested) continue;
    const void* inside = &field.In<char>(record);
    const size_t count = field.nested->there(inside) ? field.nested->count(inside) : 0;
    text += fmt::format("{}{}: {} of {}\n", indent, field.key, count, field.type->Name());
    for (size_t i = 0; i < count; ++i) {
      if (i > 0) text += fmt::format("{}\t-\n", indent);
      Write(text, *field.type, field.nested->at(inside, i), level + 1);
    }
  }
}

}  // namespace

std::string Dump(const wire::AnyRecord& record) {
  std::string text = fmt::format("{}\n", record.type().Name());
  Write(text, record.type(), record.get(), 1);
  return text;
}

}  // namespace game::ObjectDump
