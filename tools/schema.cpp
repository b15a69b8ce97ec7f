/*
 * Prints the types of the wire format with their fields, then the response codes, and a line of
 * totals at the end. All of it comes from the tables in wire, so the output follows them without
 * changes here.
 */
#include <fmt/format.h>

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

#include "tools/commands.h"
#include "wire/result_codes.h"
#include "wire/type.h"

namespace tools {
namespace {

// The kind's value is the index, so the names must keep the order of the enum. The empty name
// leaves just the name of the field's type, and "list of " goes in front of it.
std::string KindName(const wire::Field& field) {
  static constexpr std::string_view kNames[] = {"u64",  "i64",      "i32",  "u32",   "f32", "flag",    "text",
                                                "date", "duration", "u64s", "texts", "",    "list of "};
  std::string name(kNames[static_cast<size_t>(field.kind)]);
  if (field.type) name += field.type->Name();
  return name;
}

}  // namespace

int Schema(Arguments) {
  static constexpr std::string_view kRoles[] = {"structure", "table",    "reply",        "reply, never read",
                                                "request",   "web page", "common fields"};
  std::map<wire::Role, size_t> types, fields;
  for (const wire::Type& type : wire::AllTypes()) {
    // The role is an index in the same way.
    fmt::print("{} ({})", type.Name(), kRoles[static_cast<size_t>(type.Role())]);
    if (type.ApiId() != 0) fmt::print(" {}", type.ApiId());
    fmt::print("{}{}\n", type.Url().empty() ? "" : " ", type.Url());
    for (const wire::Field& field : type.Fields()) fmt::print("  {}: {}\n", field.key, KindName(field));
    ++types[type.Role()];
    fields[type.Role()] += type.Fields().size();
  }
  for (const auto& entry : wire::AllResponseCodes()) {
    fmt::print("{} {}\n", static_cast<int32_t>(entry.code), entry.name);
  }
  using wire::Role;
  // Tables count as structures here, and the fields of requests and replies are left out of the
  // sum.
  fmt::print("{} requests, {} replies, {} structures, {} fields, {} codes\n", types[Role::Request],
             types[Role::Reply], types[Role::Structure] + types[Role::Table],
             fields[Role::Structure] + fields[Role::Table], wire::AllResponseCodes().size());
  return 0;
}

}  // namespace tools
