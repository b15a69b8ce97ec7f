#pragma once
// The folders of the sources and of files written by tests. Test programs run in parallel, so each one (and
// each shard) has its own folder. These are variables instead of macros for all files, so that different
// checkouts can share the compiler cache.

#include <string>

namespace tests {
const std::string& SourceFolder();
const std::string& BuildFolder();
}  // namespace tests

#define SOURCE_DIR (tests::SourceFolder())
#define BUILD_DIR (tests::BuildFolder())
