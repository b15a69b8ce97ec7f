#pragma once
// Sparks, hearts, steam: many small pictures that fly and fade.

#include <vector>

#include "engine/draw/picture.h"
#include "engine/draw/widget.h"

namespace engine {

// Sends out particles. They begin anew whenever their object is shown again.
class Particles : public Widget {
 public:
  struct Settings {
    int count = 0;       // at once at the start
    float rate = 0;      // a second
    float time = 1;      // seconds of sending
    float delay = 0;     // seconds before the start
    bool loop = false;   // for ever
    float life = 1;      // seconds of one particle
    float speed = 100;   // units a second
    float spread = 360;  // degrees round "up"
    float gravity = 0;   // units a second², downwards
    float width = 32;    // of a particle
    float end = 1;       // last size as a share of the first
    Vec2 area;           // box in which they begin
    float spin = 0;      // degrees a second

    static void Describe(Description& d);
  };
  static void Describe(Description& d);

  Settings& settings() { return settings_; }
  void SetPicture(PicturePtr picture) { picture_ = std::move(picture); }

  // From the beginning; what still flies goes.
  void Play();
  // Sends no more; what flies ends its flight.
  void Stop();
  void SetPaused(bool paused) { paused_ = paused; }
  // So many at once, here and now.
  void Emit(int count);
  // Whether any still flies or will.
  bool IsPlaying() const;
  // Seconds from Play to the end of the last particle; a looping one never ends and says 0.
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
