#pragma once
// Prevents clipping when many sounds play at once.

#include <array>
#include <span>

namespace engine {

// Lowers the volume of the mix shortly before it would get too loud, and raises it slowly afterwards. Quieter
// signals pass unchanged. Delays everything by three milliseconds.
class Limiter {
 public:
  static constexpr float kMost = 0.85f;  // of full scale; leaves headroom for the device's filters

  // Interleaved left and right samples. Call it for each block in turn.
  void Limit(std::span<float> samples);

 private:
  static constexpr size_t kAhead = 128;  // frames, each with a left and a right sample

  struct Frame {
    float left = 0, right = 0;
    float gain = 1;
  };
  std::array<Frame, kAhead> waiting_;
  size_t next_ = 0;
  double sum_ = kAhead;  // of the delayed gains
  float gain_ = 1;
  size_t hold_ = 0;  // frames until the gain may rise
};

}  // namespace engine
