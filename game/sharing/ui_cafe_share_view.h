#pragma once
// Pictures of the café for friends elsewhere.

#include "engine/draw/sprite.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

class CafeCameraController;

enum class ShareWay { None, Text, Picture };

// With a picture, or with words alone?
class UICafeShareConfirmController : public Question<ShareWay> {
 public:
  static constexpr std::string_view kLayout = "sharing/CafeShareConfirm";
  static void Describe(Description& d);
  void Show() {}

  void OnPicture() { Answer(ShareWay::Picture); }
  void OnTextOnly() { Answer(ShareWay::Text); }
  void OnClose() { Answer(ShareWay::None); }
};

// A frame below which the player moves the café, until it is worth a picture.
class UICafeShareView : public Component {
 public:
  static void Describe(Description& d);

  // `did_end` gets the picture, or an empty one if the player turns back.
  static void Open(CafeCameraController& camera, std::function<void(Pixels)> did_end);

  void OnCapture();
  void OnFinishedFlash();
  void OnReCapture();
  void OnShare() { End(std::move(shot_)); }
  void OnBack() { End({}); }

  void OnDisable() override;

 private:
  void ShowButtons(bool is_shot);
  void End(Pixels picture);

  Ref<Texture> ScreenTexture_;
  Ref<TouchArea> Collider_;
  std::vector<Ref<Object>> Buttons_;  // for shooting, and once that is done
  Ref<Object> ScreenLeftDown_, ScreenRightUp_, FlashTweenAlpha_;
  Ref<CafeCameraController> camera_controller_;
  std::function<void(Pixels)> did_end_;
  Pixels shot_;
};

}  // namespace game
