#include "engine/draw/particles.h"

#include <numbers>
#include <random>

namespace engine {
namespace {

// From -0.5 to 0.5.
float Chance() {
  static std::minstd_rand random;
  return std::uniform_real_distribution(-0.5f, 0.5f)(random);
}

}  // namespace

void Particles::Play() {
  flying_.clear();
  time_ = owed_ = 0;
  started_ = false;
  sending_ = true;
}

void Particles::Stop() {
  sending_ = false;
}

void Particles::Emit(int count) {
  const float all = settings_.speed;
  for (int i = 0; i < count; ++i) {
    const float angle = settings_.spread * Chance() * std::numbers::pi_v<float> / 180;
    flying_.push_back({.at = settings_.area * Vec2{Chance(), Chance()},
                       .speed = Vec2{std::sin(angle), std::cos(angle)} * (all * (1 + 0.4f * Chance())),
                       .turn = settings_.spin == 0 ? 0 : 360 * Chance()});
  }
}

bool Particles::IsPlaying() const {
  return sending_ || !flying_.empty();
}

float Particles::Duration() const {
  return settings_.loop ? 0 : settings_.delay + settings_.time + settings_.life;
}

void Particles::OnFrame(float delta) {
  if (paused_) return;
  for (Particle& particle : flying_) {
    particle.age += delta;
    particle.speed.y -= settings_.gravity * delta;
    particle.at += particle.speed * delta;
    particle.turn += settings_.spin * delta;
  }
  std::erase_if(flying_, [this](const Particle& p) { return p.age >= settings_.life; });
  if (!sending_) return;

  time_ += delta;
  if (time_ < settings_.delay) return;
  if (!started_) Emit(settings_.count);
  started_ = true;
  owed_ += settings_.rate * delta;
  Emit(static_cast<int>(owed_));
  owed_ -= std::floor(owed_);
  if (!settings_.loop && time_ >= settings_.delay + settings_.time) sending_ = false;
}

void Particles::Draw(Canvas&) {}

}  // namespace engine
