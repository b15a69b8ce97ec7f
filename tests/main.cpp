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
  setenv("SDL_AUDIODRIVER", "dummy", 0);  // silent, unless the variable is set
  // Don't touch the developer's own game and settings.
  for (const char* home : {"XDG_CONFIG_HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME"}) {
    setenv(home, (tests::BuildFolder() + "/test_home").c_str(), 1);
  }
  testing::InitGoogleMock(&argc, argv);
  return RUN_ALL_TESTS();
}

// Keep drivers loaded, so that leak reports contain their names.
extern "C" int dlclose(void*) {
  return 0;
}
extern "C" const char* __lsan_default_suppressions() {
  return "leak:libdbus\n";
}
