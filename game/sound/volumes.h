#pragma once
// For the volume sliders: a new volume applies at once and is saved.

#include "game/names.h"

namespace game::Volumes {

// Per cent; fractions are dropped.
void SetBgm(float percent);
void SetSe(float percent);
void SetVoice(float percent);

}  // namespace game::Volumes
