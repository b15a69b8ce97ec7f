#pragma once
// The end of the log over the picture.

#include <memory>

#include "base/log.h"
#include "engine/draw/label.h"
#include "game/names.h"

namespace game {

// Shows and hides itself with the Tab key. The lines still go where they went before.
class OnScreenLog : public Component {
 public:
  OnScreenLog();
  ~OnScreenLog() override;

  void OnFrame(float delta) override;

 private:
  struct Lines;  // they come from every thread
  std::shared_ptr<Lines> lines_;
  base::LogListener listener_;
  Ref<Label> label_;
};

}  // namespace game
