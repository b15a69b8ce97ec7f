#pragma once
// Where the tests find the sources and may write. Not as words of the compiler's command, so that all
// checkouts can share what was compiled.

#include <string>

namespace tests {
const std::string& SourceFolder();
const std::string& BuildFolder();
}  // namespace tests

#define SOURCE_DIR (tests::SourceFolder())
#define BUILD_DIR (tests::BuildFolder())
