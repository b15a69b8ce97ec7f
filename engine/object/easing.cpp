/*
 * Turns a share of elapsed time into a share of progress, along curves that differ in how they
 * start and finish. Several curves are derived from a partner by the mirror 1 - f(1 - v), and Both
 * builds most in-out forms from two half-size copies of an ease-in. FindEase maps a name to a
 * plain function pointer. The curves keep no state, so calls may come in any order.
 */
#include "engine/object/easing.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

namespace engine {
namespace ease {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;
constexpr float kOvershoot = 1.70158f;
// Both halves the dip below 0, so the constant is raised to keep it at about 0.1, as in BackIn.
constexpr float kOvershootBothEnds = kOvershoot * 1.525f;

// Ease-in in the first half, ease-out in the second.
template <typename In>
float Both(float v, In in) {
  // The halves meet at 0.5 as long as in(1) is 1. With QuadIn, 0.25 gives 0.125 and 0.75 gives
  // 0.875.
  return v < 0.5f ? in(2 * v) / 2 : 1 - in(2 - 2 * v) / 2;
}

float Swing(float v) {
  return std::sin((v - 0.075f) * 2 * kPi / 0.3f);
}

}  // namespace

float Linear(float v) {
  return std::clamp(v, 0.f, 1.f);
}

float Spring(float v) {
  // Must come before std::pow, which yields NaN for a negative 1 - v.
  v = std::clamp(v, 0.f, 1.f);
  // The swing fades to 0 at the end, so the result settles at 1 after overshooting: 0.5 already
  // gives about 1.05.
  const float swing = std::sin(v * kPi * (0.2f + 2.5f * v * v * v)) * std::pow(1 - v, 2.2f);
  return (swing + v) * (1 + 1.2f * (1 - v));
}

float QuadIn(float v) {
  return v * v;
}
float QuadOut(float v) {
  return -v * (v - 2);
}
float QuadInOut(float v) {
  return Both(v, QuadIn);
}
float CubicIn(float v) {
  return v * v * v;
}
float CubicOut(float v) {
  return 1 - CubicIn(1 - v);
}
float CubicInOut(float v) {
  return Both(v, CubicIn);
}
float QuartIn(float v) {
  return v * v * v * v;
}
float QuartOut(float v) {
  return 1 - QuartIn(1 - v);
}
float QuartInOut(float v) {
  return Both(v, QuartIn);
}
float QuintIn(float v) {
  return v * v * v * v * v;
}
float QuintOut(float v) {
  return 1 - QuintIn(1 - v);
}
float QuintInOut(float v) {
  return Both(v, QuintIn);
}
float SineIn(float v) {
  return 1 - std::cos(v * kPi / 2);
}
float SineOut(float v) {
  return std::sin(v * kPi / 2);
}
float SineInOut(float v) {
  return (1 - std::cos(v * kPi)) / 2;
}
// Doubles ten times on the way, from 2^-10 (about 0.001) at 0 to 1 at 1.
float ExpoIn(float v) {
  return std::exp2(10 * (v - 1));
}
float ExpoOut(float v) {
  return 1 - std::exp2(-10 * v);
}
float ExpoInOut(float v) {
  return Both(v, ExpoIn);
}
float CircIn(float v) {
  return 1 - std::sqrt(1 - v * v);
}
float CircOut(float v) {
  return std::sqrt(1 - (v - 1) * (v - 1));
}
float CircInOut(float v) {
  return Both(v, CircIn);
}

float BounceOut(float v) {
  // Four parabolas that touch 1 where they join. kHeight is 2.75 squared, so the first reaches 1
  // at kStep; the rebounds then dip by 0.25, 0.0625 and 0.015625.
  constexpr float kStep = 1 / 2.75f, kHeight = 7.5625f;
  if (v < kStep) return kHeight * v * v;
  if (v < 2 * kStep) return kHeight * (v - 1.5f * kStep) * (v - 1.5f * kStep) + 0.75f;
  if (v < 2.5f * kStep) return kHeight * (v - 2.25f * kStep) * (v - 2.25f * kStep) + 0.9375f;
  return kHeight * (v - 2.625f * kStep) * (v - 2.625f * kStep) + 0.984375f;
}
float BounceIn(float v) {
  return 1 - BounceOut(1 - v);
}
float BounceInOut(float v) {
  return Both(v, BounceIn);
}

float BackIn(float v) {
  // Negative until v is about 0.63, with its lowest point near -0.1 at 0.42.
  return v * v * ((kOvershoot + 1) * v - kOvershoot);
}
float BackOut(float v) {
  return 1 - BackIn(1 - v);
}
float BackInOut(float v) {
  return Both(v, [](float u) { return u * u * ((kOvershootBothEnds + 1) * u - kOvershootBothEnds); });
}

float ElasticIn(float v) {
  // The ends are returned exactly, because the formula would give about -0.0005 at 0.
  return v == 0 || v == 1 ? v : -ExpoIn(v) * Swing(v - 1);
}
float ElasticOut(float v) {
  return v == 0 || v == 1 ? v : std::exp2(-10 * v) * Swing(v) + 1;
}
float ElasticInOut(float v) {
  return v == 0 || v == 1 ? v : Both(v, ElasticIn);
}

}  // namespace ease

Ease FindEase(std::string_view name) {
  static constexpr std::pair<std::string_view, Ease> kNames[] = {
      {"linear", ease::Linear},
      {"spring", ease::Spring},
      {"sine-in", ease::SineIn},
      {"sine-out", ease::SineOut},
      {"sine-in-out", ease::SineInOut},
      {"quad-in", ease::QuadIn},
      {"quad-out", ease::QuadOut},
      {"quad-in-out", ease::QuadInOut},
      {"cubic-in", ease::CubicIn},
      {"cubic-out", ease::CubicOut},
      {"cubic-in-out", ease::CubicInOut},
      {"quart-in", ease::QuartIn},
      {"quart-out", ease::QuartOut},
      {"quart-in-out", ease::QuartInOut},
      {"quint-in", ease::QuintIn},
      {"quint-out", ease::QuintOut},
      {"quint-in-out", ease::QuintInOut},
      {"expo-in", ease::ExpoIn},
      {"expo-out", ease::ExpoOut},
      {"expo-in-out", ease::ExpoInOut},
      {"circ-in", ease::CircIn},
      {"circ-out", ease::CircOut},
      {"circ-in-out", ease::CircInOut},
      {"back-in", ease::BackIn},
      {"back-out", ease::BackOut},
      {"back-in-out", ease::BackInOut},
      {"elastic-in", ease::ElasticIn},
      {"elastic-out", ease::ElasticOut},
      {"elastic-in-out", ease::ElasticInOut},
      {"bounce-in", ease::BounceIn},
      {"bounce-out", ease::BounceOut},
      {"bounce-in-out", ease::BounceInOut},
  };
  // Compares whole names, case included; a new curve can be found only once it is in the table.
  const auto found = std::ranges::find(kNames, name, &std::pair<std::string_view, Ease>::first);
  return found == std::end(kNames) ? nullptr : found->second;
}

}  // namespace engine
