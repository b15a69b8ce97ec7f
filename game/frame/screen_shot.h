#pragma once
// Pictures of the game for the player's friends.

#include <filesystem>

#include "engine/draw/camera.h"
#include "state/names.h"

namespace game {

// What a camera shows between two corners, which objects mark: the lower left and the upper right one.
Pixels CaptureScreenshot(Camera& camera, const Object& leftDown, const Object& rightUp);
// Writes it to where a post takes it from. False if it can't be written.
bool SaveScreenShot(const Pixels& picture);
// That file.
std::filesystem::path SharedPicture();

}  // namespace game
