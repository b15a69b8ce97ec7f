#pragma once
// Animated pictures on the screen.

#include <filesystem>

#include "engine/draw/sprite.h"

namespace engine {

// Plays an animated picture (GIF, WebP) once.
class Movie : public Texture {
 public:
  enum class Status { Stopped, Preparing, Playing, Finished, Error };

  void Play(std::filesystem::path file);
  // Stops and shows nothing.
  void Stop();
  Status status() const { return status_; }

  void OnDisable() override { Stop(); }

 private:
  Routine Run(std::filesystem::path file);

  Status status_ = Status::Stopped;
};

}  // namespace engine
