#pragma once

namespace game::UIMainMenuModel {

// The six buttons of the menu. Each main scene belongs to one of them.
enum class Button { Cafe, Food, Clerk, Shop, Friend, Info };

}  // namespace game::UIMainMenuModel
