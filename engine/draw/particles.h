#pragma once
// Particles: sparks, hearts, steam.

#include <utility>
#include <vector>

#include "engine/draw/picture.h"
#include "engine/draw/widget.h"

namespace engine {

// Emits particles. Restarts whenever its object is shown again.
class Particles : public Widget {
 public:
  struct Settings {
    int count = 0;       // emitted at once at the start
    float rate = 0;      // emitted per second
    float time = 1;      // seconds of emission
    float delay = 0;     // seconds before the emission starts
    bool loop = false;   // emits for ever
    float life = 1;      // lifetime of a particle in seconds
    float speed = 100;   // units per second
    float spread = 360;  // degrees around "up"
    float gravity = 0;   // units per second², downwards
    float width = 32;    // size of a particle
    float end = 1;       // final size relative to the first
    Vec2 area;           // box in which particles start
    float spin = 0;      // degrees per second

    static void Describe(Description& d);
  };
  static void Describe(Description& d);

  Settings& settings() { return settings_; }
  void SetPicture(PicturePtr picture) { picture_ = std::move(picture); }

  // Restarts and removes existing particles.
  void Play();
  // Stops emitting; existing particles finish their flight.
  void Stop();
  void SetPaused(bool paused) { paused_ = paused; }
  // Emits particles now.
  void Emit(int count);
  // True while there are particles, or more will be emitted.
  bool IsPlaying() const;
  // Seconds from Play to the end of the last particle; 0 if it loops.
  float Duration() const;

  void OnEnable() override { Play(); }
  void OnFrame(float delta) override;
  void Draw(Canvas& canvas) override;

 private:
  struct Particle {
    Vec2 at, speed;
    float age = 0, turn = 0;
  };

  Settings settings_;
  PicturePtr picture_;
  std::vector<Particle> flying_;
  float time_ = 0, owed_ = 0;
  bool sending_ = false, started_ = false, paused_ = false;
};

}  // namespace engine
