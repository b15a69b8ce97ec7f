#pragma once
// Pictures of the game, to share.

#include <filesystem>

#include "engine/draw/pixels.h"
#include "engine/object/object.h"
#include "game/names.h"

namespace game {

// Cuts a part out of a picture of a camera or of the window. Two objects mark its corners on the screen: the
// lower left and the upper right one.
Pixels CaptureScreenshot(const Pixels& photograph, const Object& left_down, const Object& right_up);
// Writes it to the file from which posts take it. False if that fails.
bool SaveScreenshot(const Pixels& picture);
// The file of the shared picture.
std::filesystem::path SharedPicture();

}  // namespace game
