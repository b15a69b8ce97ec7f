#include <errno.h>
#include <fcntl.h>
#include <gmock/gmock.h>
#include <openssl/crypto.h>
#include <stdlib.h>
#include <sys/file.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <string>
#include <system_error>

#include "tests/folders.h"

const std::string& tests::SourceFolder() {
  static const std::string folder = SOURCE_FOLDER;
  return folder;
}

const std::string& tests::BuildFolder() {
  static const std::string folder = [] {
    const std::string first = BUILD_FOLDER "/tests/" + std::string(program_invocation_short_name);
    for (int number = 1;; ++number) {
      std::string own = number == 1 ? first : first + "-" + std::to_string(number);
      std::filesystem::create_directories(own);
      // The lock ends with the process.
      const int lock = open((own + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
      if (lock < 0) throw std::system_error(errno, std::generic_category(), own);
      if (flock(lock, LOCK_EX | LOCK_NB) == 0) return own;
      close(lock);
    }
  }();
  return folder;
}

int main(int argc, char** argv) {
  // First, so that it ends after the worker threads, which use it.
  OPENSSL_init_crypto(OPENSSL_INIT_LOAD_CRYPTO_STRINGS, nullptr);
  setenv("SDL_AUDIODRIVER", "dummy", 0);     // silent, unless the variable is set
  setenv("SDL_NO_SIGNAL_HANDLERS", "1", 0);  // Ctrl-C ends the program, not just one test's game
  setenv("no_proxy", "0.0.0.0", 1);          // it is this machine, too
  // Don't touch the developer's own game, settings and desktop.
  setenv("BRAMMELDEN_PHONE", "notifications=silent", 0);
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
