#pragma once
// What holds for every table: unique ids, no empty texts, references that lead somewhere.

#include <filesystem>

#include "tools/build/mistakes.h"
#include "tools/build/tables.h"

namespace tools {

// The references stand in tables/references.txt.
void CheckReferences(const std::filesystem::path& content, const Tables& tables, Mistakes& mistakes);

}  // namespace tools
