#pragma once
// The folders of the sources and of files written by tests: tests::SourceFolder() + "/content". Test programs
// run in parallel, so each one (and each shard) has its own folder to write into.

#include <string>

namespace tests {
const std::string& SourceFolder();
const std::string& BuildFolder();
}  // namespace tests
