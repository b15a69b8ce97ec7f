#pragma once
// The six buttons of the menu.

#include <memory>

#include "game/names.h"

namespace game {

namespace UIMainMenuModel {

// Each main scene belongs to one of them.
enum class Button { Cafe, Food, Clerk, Shop, Friend, Info };

}  // namespace UIMainMenuModel

// Keeps a button lit, and deaf to further taps, as long as anybody holds it: the windows that the tap has
// opened, or the change of scenes.
using FooterLight = std::shared_ptr<void>;

}  // namespace game
