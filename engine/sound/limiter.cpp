#include "engine/sound/limiter.h"

#include <algorithm>
#include <cmath>

namespace engine {

void Limiter::Limit(std::span<float> samples) {
  constexpr float kRise = 1 / (0.08f * 44100);  // recovers within some hundredths of a second
  for (size_t i = 0; i + 1 < samples.size(); i += 2) {
    const float loudest = std::max(std::abs(samples[i]), std::abs(samples[i + 1]));
    const float need = loudest > kMost ? kMost / loudest : 1;
    if (need <= gain_ && need < 1) {
      gain_ = need;
      hold_ = kAhead;
    } else if (hold_ > 0) {
      --hold_;
    } else {
      gain_ = std::min(gain_ + (1 - gain_) * kRise, need);
    }
    // The average gain over the delay is low enough when the peak is output, and never jumps.
    Frame& frame = waiting_[next_];
    const Frame out = frame;
    sum_ += gain_ - frame.gain;
    frame = {samples[i], samples[i + 1], gain_};
    next_ = (next_ + 1) % kAhead;
    const auto gain = static_cast<float>(std::min(sum_ / kAhead, 1.0));
    samples[i] = std::clamp(out.left * gain, -1.f, 1.f);
    samples[i + 1] = std::clamp(out.right * gain, -1.f, 1.f);
  }
}

}  // namespace engine
