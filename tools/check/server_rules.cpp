// The tables that only the server uses.

#include <cstdint>
#include <string>

#include "base/text.h"
#include "tools/build/plain_table.h"
#include "tools/check/rules.h"

namespace tools {

// Only tests that each value reads as a 32-bit integer and drops the result; which keys exist or
// are missing isn't checked here.
void CheckServerRules(const Checked& check) {
  const std::string file = "tables/server/rules.csv";
  for (const PlainRow& row : ReadPlainTable(check.content / file)) {
    if (!base::ReadNumber<int32_t>(row["value"]))
      check.mistakes.Add(file, row.line, fmt::format("{} can't be \"{}\"", row["key"], row["value"]));
  }
}

}  // namespace tools
