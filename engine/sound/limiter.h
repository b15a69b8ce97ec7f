#pragma once
// What keeps many sounds at once from being cut off at the top.

#include <array>
#include <span>

namespace engine {

// Turns the whole mixture down shortly before it would get too loud, and slowly up again after that. What
// stays below passes as it is. All of it comes out three milliseconds late.
class Limiter {
 public:
  static constexpr float kMost = 0.85f;  // of full; the device's own filters want some room

  // Left and right in turn. May be called block after block.
  void Limit(std::span<float> samples);

 private:
  static constexpr size_t kAhead = 128;  // frames: left and right of one moment

  struct Frame {
    float left = 0, right = 0;
    float gain = 1;
  };
  std::array<Frame, kAhead> waiting_;
  size_t next_ = 0;
  double sum_ = kAhead;  // of the gains that wait
  float gain_ = 1;
  size_t hold_ = 0;  // frames until it may rise
};

}  // namespace engine
