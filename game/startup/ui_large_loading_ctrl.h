#pragma once
// The loading screen with small stories from the street.

#include <vector>

#include "engine/ui/tween.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/startup/ui_loading_ctrl.h"
#include "wire/structures/master_help.h"

namespace game {

// For every start but the first one, and for the way back into the café.
class UILargeLoadingCtrl : public UILoadingCtrl {
 public:
  static void Describe(Description& d);

  // `didInitEnd` runs once its picture is there. Then begin one of the base's loads.
  static UILargeLoadingCtrl& Create(LoginManager* login, std::function<void()> didInitEnd);

 private:
  Routine ShowBackground(std::function<void()> didInitEnd);
  Routine ChangeTips();
  void SetTip(const wire::Tip& tip);
  void FadeTips(float from, float to);

  Ref<UITextureAssetBundle> TexBackGround_;
  Ref<Label> TipsTitle_, TipsDetail_;
  std::vector<Ref<TweenAlpha>> TaTips_;
};

}  // namespace game
