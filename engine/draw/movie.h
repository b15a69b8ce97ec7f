#pragma once
// Films on the screen.

#include <filesystem>

#include "engine/draw/sprite.h"

namespace engine {

// Shows an animated picture (GIF, WebP) once from its first to its last frame.
class Movie : public Texture {
 public:
  enum class Status { Stopped, Preparing, Playing, Finished, Error };

  void Play(std::filesystem::path file);
  // Shows nothing any more.
  void Stop();
  Status status() const { return status_; }

  void OnDisable() override { Stop(); }

 private:
  Routine Run(std::filesystem::path file);

  Status status_ = Status::Stopped;
};

}  // namespace engine
