#pragma once
// Shows the fullest possible café, with its own server.

#include <memory>

#include "bench/watch.h"
#include "engine/app/app.h"
#include "game/cafe_map/cafe_map.h"
#include "server/server.h"

namespace bench {

class CafeStage {
 public:
  CafeStage();
  // Runs until the first complete picture.
  game::CafeMap& Show();
  // The median of this many frames: milliseconds of CPU time of this thread until everything is drawn.
  double FrameTime(int frames) { return FrameTimes(*app_, frames)[static_cast<size_t>(frames / 2)]; }

  engine::App& app() { return *app_; }

 private:
  std::unique_ptr<server::Server> server_;
  std::unique_ptr<engine::App> app_;
};

}  // namespace bench
