#pragma once
// What of sharing can be opened, from anywhere.

#include <string>

#include "engine/draw/pixels.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class CafeCameraController;

// The networks where friends elsewhere hear of the café. One takes words and pictures, the other pictures
// only.
enum class SnsType { Twitter, FaceBook };

// With a picture of the café, or with words alone?
enum class ShareWay { None, Text, Picture };
struct AskHowToShare {
  static constexpr WindowLayout kLayout{"sharing/CafeShareConfirm"};
  using Answer = ShareWay;
};

// A frame below which the player moves the café, until it is worth a picture. The answer is an empty one if
// he turns back.
struct PhotographCafe {
  static constexpr WindowLayout kLayout{"sharing/CafeShare"};
  using Answer = Pixels;
  Ref<CafeCameraController> camera;
};

// The last look before something is shared, without a picture or with one. The player may change the words.
// The answer is true once it is posted; after a failure the window stays for another try.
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
