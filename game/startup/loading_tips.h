#pragma once
// What there is to read and to see while the game loads.

#include <cstdint>
#include <vector>

#include "game/names.h"
#include "wire/structures/master_help.h"

namespace game {

// Up to ten, in random order. As long as the master data isn't there, three that the game brings along.
std::vector<wire::Tip> ChooseTips();
// The number of a picture of the café.
uint64_t ChooseTipBackground();

}  // namespace game
