#pragma once
// Rules for every table: unique ids, no empty texts, valid references.

#include <filesystem>

#include "tools/build/mistakes.h"
#include "tools/build/tables.h"

namespace tools {

// References are defined in tables/references.txt.
void CheckReferences(const std::filesystem::path& content, const Tables& tables, Mistakes& mistakes);

}  // namespace tools
