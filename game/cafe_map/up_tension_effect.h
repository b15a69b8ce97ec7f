#pragma once
// The café's short cheer when everybody begins to eat faster.

#include <functional>

namespace game {

// Plays it over the screen for a second; then `didEnd` is called.
void PlayUpTensionEffect(std::function<void()> didEnd);

}  // namespace game
