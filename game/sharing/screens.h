#pragma once
// The windows for sharing that can be opened from anywhere.

#include <string>

#include "engine/draw/pixels.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class CafeCameraController;

// The networks for sharing. One accepts texts and pictures, the other pictures only.
enum class SnsType { Twitter, FaceBook };

// Asks whether to share a picture of the café or only a text.
enum class ShareWay { None, Text, Picture };
struct AskHowToShare {
  static constexpr WindowLayout kLayout{"sharing/CafeShareConfirm"};
  using Answer = ShareWay;
};

// The player moves the café below a frame and takes a picture. The answer is empty if the player goes back.
struct PhotographCafe {
  static constexpr WindowLayout kLayout{"sharing/CafeShare"};
  using Answer = Pixels;
  Ref<CafeCameraController> camera;
};

// The confirmation before something is shared, without a picture or with one. The player can edit the text.
// The answer is true once it is posted; after a failure the window stays open for another try.
struct ShareText {
  static constexpr WindowLayout kLayout{"sharing/TextShareConfirm"};
  using Answer = bool;
  SnsType network = SnsType::Twitter;
  std::string text;
};
struct SharePicture {
  static constexpr WindowLayout kLayout{"sharing/PictureShareConfirm"};
  using Answer = bool;
  SnsType network = SnsType::Twitter;
  std::string text;
  Pixels picture;
};

}  // namespace game
