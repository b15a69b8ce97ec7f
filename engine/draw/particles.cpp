/*
 * Simulates particles and draws each as a turned, scaled and fading rectangle. Play resets the
 * state; OnFrame then moves what is flying and emits more while sending_ is set. Stop and the end
 * of the emission time merely clear sending_, so flying particles live out their time. Draw
 * changes nothing: it derives size and opacity from a particle's age.
 */
#include "engine/draw/particles.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <random>

#include "engine/draw/canvas.h"
#include "engine/object/description.h"

namespace engine {
namespace {

// From -0.5 to 0.5.
float Chance() {
  // Shared by all emitters and left at its default seed, so the sequence of numbers is the same in
  // each run of the program.
  static std::minstd_rand random;
  return std::uniform_real_distribution(-0.5f, 0.5f)(random);
}

}  // namespace

ELEMENT("particles", Particles)

void Particles::Describe(Description& d) {
  Widget::Describe(d);
  d.Fields<&Particles::picture_>();
  d.FieldsOf(&Particles::settings_);
}

void Particles::Settings::Describe(Description& d) {
  d.Fields<&Settings::count, &Settings::rate, &Settings::time, &Settings::delay, &Settings::loop,
           &Settings::life, &Settings::speed, &Settings::spread, &Settings::gravity, &Settings::width,
           &Settings::end, &Settings::area, &Settings::spin>();
}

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
    // A spread of 90 gives angles from -45 to 45 degrees; 0 is straight up, as the sine goes to x
    // and the cosine to y.
    const float angle = settings_.spread * Chance() * std::numbers::pi_v<float> / 180;
    // The speed varies by a fifth either way: 100 becomes 80 to 120. Without spin the particles
    // start upright instead of at a random turn.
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
  // Existing particles move before new ones are emitted, so a new one is first drawn at its
  // starting point with age 0.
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
  // Carries fractions over to later frames: a rate of 10 and a delta of 0.25 owe 2.5, so two are
  // emitted and 0.5 remains. Otherwise low rates would never emit anything.
  owed_ += settings_.rate * delta;
  Emit(static_cast<int>(owed_));
  owed_ -= std::floor(owed_);
  if (!settings_.loop && time_ >= settings_.delay + settings_.time) sending_ = false;
}

void Particles::Draw(Canvas& canvas) {
  if (!picture_) return;
  for (const Particle& particle : flying_) {
    const float share = particle.age / settings_.life;
    // Goes linearly from the first size to the final one: width 32 and end 0.5 give 24 at half the
    // lifetime.
    const float width = settings_.width * (1 + (settings_.end - 1) * share);
    const float size = width / picture_->size.x;
    const Picture::Part* part = Canvas::Choose(*picture_, canvas.Scale() * size);
    if (!part) return;
    const float angle = particle.turn * std::numbers::pi_v<float> / 180;
    // Half the edges of the rectangle, turned by the angle; the corners below are sums of these
    // two.
    const Vec2 right = Vec2{std::cos(angle), std::sin(angle)} * (width / 2);
    const Vec2 up = Vec2{-std::sin(angle), std::cos(angle)} * (picture_->size.y * size / 2);
    const Rect& from = part->pixels;
    // Particles fade out in the last third of their life.
    Colour tint = colour();
    // At a share of 0.9 this is 0.3; up to two thirds it is capped at 1.
    tint.a *= std::min(1.f, (1 - share) * 3);
    // The corners go round from the upper left. Adding `up` pairs with the smaller y on the sheet,
    // where y grows downwards.
    canvas.Add(*part,
               std::array{Corner{particle.at - right + up, {from.x, from.y}},
                          Corner{particle.at + right + up, {from.x + from.width, from.y}},
                          Corner{particle.at + right - up, {from.x + from.width, from.y + from.height}},
                          Corner{particle.at - right - up, {from.x, from.y + from.height}}},
               tint);
  }
}

}  // namespace engine
