#include <errno.h>
#include <gmock/gmock.h>
#include <stdlib.h>

#include <filesystem>

#include "tests/folders.h"

const std::string& tests::SourceFolder() {
  static const std::string folder = SOURCE_FOLDER;
  return folder;
}

const std::string& tests::BuildFolder() {
  static const std::string folder = [] {
    const char* shard = getenv("GTEST_SHARD_INDEX");
    std::string own =
        BUILD_FOLDER "/tests/" + std::string(program_invocation_short_name) + (shard ? shard : "");
    std::filesystem::create_directories(own);
    return own;
  }();
  return folder;
}

int main(int argc, char** argv) {
  setenv("SDL_AUDIODRIVER", "dummy", 0);  // nobody hears tests, unless they ask for it
  for (const char* home : {"XDG_CONFIG_HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME"}) {
    setenv(home, (BUILD_DIR + "/test_home").c_str(), 1);  // nor to lose a game to them
  }
  testing::InitGoogleMock(&argc, argv);
  return RUN_ALL_TESTS();
}

// Drivers stay loaded, so that a leak inside one can be named.
extern "C" int dlclose(void*) {
  return 0;
}
extern "C" const char* __lsan_default_suppressions() {
  return "leak:libdbus\n";
}
