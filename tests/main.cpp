#include <gmock/gmock.h>
#include <stdlib.h>

int main(int argc, char** argv) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);  // nobody wants to hear tests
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
