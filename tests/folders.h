#pragma once
// Where the tests find the sources, and where they may write: all test programs, and the parts of one, run
// side by side, so each has a folder of its own. Not as words of the compiler's command, so that all
// checkouts can share what was compiled.

#include <string>

namespace tests {
const std::string& SourceFolder();
const std::string& BuildFolder();
}  // namespace tests

#define SOURCE_DIR (tests::SourceFolder())
#define BUILD_DIR (tests::BuildFolder())
