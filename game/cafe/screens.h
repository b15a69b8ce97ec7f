#pragma once
// The scene of the café, which can be opened from anywhere.

#include "game/frame/scene_change.h"

namespace game {

// The player's own café, or the one that VisitedCafe has been filled with.
struct ShowCafe {
  static constexpr state::Scene kLayout = state::Scene::Cafe;
  bool is_home = true;
  bool has_news = false;  // the player comes from the title, and sees the news
};

}  // namespace game
