/*
 * Finds the measurement named by the first argument among those that registered themselves before
 * main, and returns its result as the exit status. The environment is pointed at a folder of this
 * run before anything is started, and that folder is removed when main returns.
 */
#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "bench/bench.h"
#include "tests/folders.h"

const std::string& tests::SourceFolder() {
  static const std::string folder = SOURCE_FOLDER;
  return folder;
}

const std::string& tests::BuildFolder() {
  static const std::string folder = BUILD_FOLDER;
  return folder;
}

int main(int argc, char** argv) {
  // Use a separate folder for each run, so that measurements don't touch the account and café of the person
  // who runs them.
  const std::string home = tests::BuildFolder() + "/bench/home-" + std::to_string(getpid());
  for (const char* place : {"XDG_CONFIG_HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME"})
    setenv(place, home.c_str(), 1);
  // A shared_ptr calls its deleter even for a null pointer, so this removes the folder on each
  // return from main, after the measurement's own objects are gone.
  const std::shared_ptr<void> tidy(nullptr, [&](void*) { std::filesystem::remove_all(home); });
  std::vector<const bench::Entry*>& all = bench::Entry::All();
  // The entries come from static objects in several files, whose order of construction isn't
  // fixed; sorting makes the help the same each time.
  std::ranges::sort(all, {}, &bench::Entry::name);
  const std::string_view wanted = argc > 1 ? argv[1] : "--help";
  for (const bench::Entry* entry : all) {
    // A match needs argc of at least 2, because "--help" is no measurement's name. With exactly 2
    // the span is empty.
    if (entry->name == wanted) return entry->run({argv + 2, static_cast<size_t>(argc - 2)});
  }
  const bool asked = wanted == "--help";
  fmt::print(asked ? stdout : stderr, "brammelden-bench measures how fast the game is.\n\n");
  for (const bench::Entry* entry : all)
    fmt::print(asked ? stdout : stderr, "  {:<10} {}\n", entry->name, entry->help);
  // Help that was asked for, or a call without arguments, is a success; an unknown name gives 2
  // and prints the list to stderr.
  return asked ? 0 : 2;
}
