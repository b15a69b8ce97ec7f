#pragma once
// The café's short cheer when everybody begins to eat faster.

#include <functional>

namespace game {

// Plays it over the screen for a second; then `did_end` is called.
void PlayUptensionEffect(std::function<void()> did_end);

}  // namespace game
