#pragma once
// The texts and pictures of the loading screens.

#include <cstdint>
#include <vector>

#include "game/names.h"
#include "wire/structures/master_help.h"

namespace game {

// Up to ten tips, in random order. Without the master data, three built-in ones.
std::vector<wire::Tip> ChooseTips();
// The number of a picture of the café.
uint64_t ChooseTipBackground();

}  // namespace game
