#pragma once
// What the player's volume sliders do: it is heard at once, and kept.

#include "game/names.h"

namespace game::Volumes {

// Per cent; fractions are dropped.
void SetBgm(float percent);
void SetSe(float percent);
void SetVoice(float percent);

}  // namespace game::Volumes
