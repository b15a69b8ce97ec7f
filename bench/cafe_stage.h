#pragma once
// The fullest café on a screen, with a server of its own.

#include <functional>
#include <memory>
#include <vector>

#include "bench/watch.h"
#include "engine/app/app.h"
#include "game/cafe/map/ui_cafe_map_controller.h"
#include "server/server.h"

namespace bench {

class CafeStage {
 public:
  CafeStage();
  // From nothing to the first whole picture.
  game::UICafeMapController& Show();
  // So many frames, the quickest first, in milliseconds of this thread until all is drawn. `prepare` runs before
  // each of them.
  std::vector<double> FrameTimes(int frames, const std::function<void(int frame)>& prepare = {});
  // The middle one of them.
  double FrameTime(int frames) { return FrameTimes(frames)[static_cast<size_t>(frames / 2)]; }

  engine::App& app() { return *app_; }

 private:
  std::unique_ptr<server::Server> server_;
  std::unique_ptr<engine::App> app_;
};

}  // namespace bench
