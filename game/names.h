#pragma once
// Lets the game use the engine's names without `engine::`.

namespace engine {}
namespace game {
using namespace engine;
}
