#pragma once
// Keeps the screen awake.

namespace engine {

// While one of these exists, the screen doesn't turn off by itself.
class Awake {
 public:
  Awake();
  ~Awake();
  Awake(const Awake&) = delete;
  Awake& operator=(const Awake&) = delete;
};

}  // namespace engine
