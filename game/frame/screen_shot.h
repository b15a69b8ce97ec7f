#pragma once
// Pictures of the game for the player's friends.

#include <filesystem>

#include "engine/draw/pixels.h"
#include "engine/object/object.h"
#include "game/names.h"

namespace game {

// The part of a photograph, of a camera or of the window, between two corners on the screen, which objects
// mark: the lower left and the upper right one.
Pixels CaptureScreenshot(const Pixels& photograph, const Object& left_down, const Object& right_up);
// Writes it to where a post takes it from. False if it can't be written.
bool SaveScreenShot(const Pixels& picture);
// That file.
std::filesystem::path SharedPicture();

}  // namespace game
