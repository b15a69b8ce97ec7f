#pragma once
// The texts and pictures of the loading screens.

#include <vector>

#include "game/names.h"
#include "wire/structures/master_help.h"

namespace wire {
struct BackgroundAsset;
}  // namespace wire

namespace game {

// Up to ten tips, in random order. Without the master data, three built-in ones.
std::vector<wire::Tip> ChooseTips();
// A picture of the café.
wire::Id<wire::BackgroundAsset> ChooseTipBackground();

}  // namespace game
