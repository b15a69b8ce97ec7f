#pragma once
// Temporarily replaces the game's layouts.

#include <string>
#include <utility>

#include "base/content.h"
#include "base/files.h"
#include "engine/ui/layouts.h"
#include "game/names.h"

namespace game {

// Replaces the layout of this path as long as it exists.
class StandInLayout {
 public:
  StandInLayout(std::string path, std::string xml) : path_(std::move(path)) {
    engine::AddLayout(path_, std::move(xml));
  }
  StandInLayout(const StandInLayout&) = delete;
  ~StandInLayout() {
    engine::AddLayout(
        path_, base::ReadFile(base::ContentFolder() / "share/layouts" / (path_ + ".xml")).value_or(""));
  }

 private:
  std::string path_;
};

}  // namespace game
