#pragma once
// The game speaks of the engine's things without their family name.

namespace engine {}
namespace game {
using namespace engine;
}
