#pragma once
// The loading screen with small stories from the street.

#include <vector>

#include "engine/ui/tween.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/startup/ui_loading_controller.h"
#include "wire/structures/master_help.h"

namespace game {

// For every start but the first one, and for the way back into the café.
class UILargeLoadingController : public UILoadingController {
 public:
  static void Describe(Description& d);

  // `did_init_end` runs once its picture is there. Then begin one of the base's loads.
  static UILargeLoadingController& Create(LoginManager* login, std::function<void()> did_init_end);

 private:
  Routine ShowBackground(std::function<void()> did_init_end);
  Routine ChangeTips();
  void SetTip(const wire::Tip& tip);
  void FadeTips(float from, float to);

  Ref<UITextureAssetBundle> TextureBackground_;
  Ref<Label> TipsTitle_, TipsDetail_;
  std::vector<Ref<TweenAlpha>> TweenAlphaTips_;
};

}  // namespace game
