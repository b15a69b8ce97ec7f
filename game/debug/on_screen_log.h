#pragma once
// The end of the log, over the game.

#include <memory>

#include "base/log.h"
#include "engine/draw/label.h"
#include "game/names.h"

namespace game {

// The Tab key shows and hides it. The lines still go to the terminal, too.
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
