#pragma once
// The folders of the sources and of files written by tests: tests::SourceFolder() + "/content". Test programs
// run in parallel, so each process has its own folder to write into: build/tests/test-game, or test-game-2 if
// another test-game is running.

#include <string>

namespace tests {
const std::string& SourceFolder();
const std::string& BuildFolder();
}  // namespace tests
