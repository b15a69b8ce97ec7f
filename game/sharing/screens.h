#pragma once
// The windows for sharing that can be opened from anywhere.

#include <string>

#include "engine/draw/pixels.h"
#include "game/uikit/windows/window_base.h"

namespace game {

class CafeCamera;

// The networks for sharing. One accepts texts and pictures, the other pictures only.
enum class NetworkName { Twitter, FaceBook };

// Asks whether to share a picture of the café or only a text.
enum class ShareWay { None, Text, Picture };
struct AskHowToShare {
  static constexpr WindowLayout kLayout{"sharing/HowToShareWindow"};
  using Answer = ShareWay;
};

// The player moves the café below a frame and takes a picture. The answer is empty if the player goes back.
struct PhotographCafe {
  static constexpr WindowLayout kLayout{"sharing/PhotographCafeWindow"};
  using Answer = Pixels;
  Ref<CafeCamera> camera;
};

// The confirmation before something is shared, without a picture or with one. The player can edit the text.
// The answer is true once it is posted; after a failure the window stays open for another try.
struct ShareText {
  static constexpr WindowLayout kLayout{"sharing/ShareTextWindow"};
  using Answer = bool;
  NetworkName network = NetworkName::Twitter;
  std::string text;
};
struct SharePicture {
  static constexpr WindowLayout kLayout{"sharing/SharePictureWindow"};
  using Answer = bool;
  NetworkName network = NetworkName::Twitter;
  std::string text;
  Pixels picture;
};

}  // namespace game
