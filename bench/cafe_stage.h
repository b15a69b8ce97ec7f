#pragma once
// The fullest café on a screen, with a server of its own.

#include <memory>

#include "bench/watch.h"
#include "engine/app/app.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "server/server.h"

namespace bench {

class CafeStage {
 public:
  CafeStage();
  // From nothing to the first whole picture.
  game::UICafeMapController& Show();
  // The middle one of so many frames, in milliseconds of this thread until all is drawn.
  double FrameTime(int frames) { return FrameTimes(*app_, frames)[static_cast<size_t>(frames / 2)]; }

  engine::App& app() { return *app_; }

 private:
  std::unique_ptr<server::Server> server_;
  std::unique_ptr<engine::App> app_;
};

}  // namespace bench
