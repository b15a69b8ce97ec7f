#pragma once
// The screen's sleep.

namespace engine {

// As long as one of these lives, the screen stays lit although nobody touches anything.
class Awake {
 public:
  Awake();
  ~Awake();
  Awake(const Awake&) = delete;
  Awake& operator=(const Awake&) = delete;
};

}  // namespace engine
