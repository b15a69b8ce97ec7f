#include "state/common/random.h"

namespace game {

CRandom& CRandom::Inst() {
  static CRandom random;
  return random;
}

CRandom::CRandom() : engine_(std::random_device()()) {}

size_t CRandom::Below(size_t count) {
  return count == 0 ? 0 : std::uniform_int_distribution<size_t>(0, count - 1)(engine_);
}

double CRandom::Fraction() {
  return std::uniform_real_distribution<double>()(engine_);
}

}  // namespace game
