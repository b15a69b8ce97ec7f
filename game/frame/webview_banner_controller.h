#pragma once
// News at the edge of the café.

#include "engine/phone/web_page.h"
#include "engine/ui/tween.h"
#include "state/names.h"

namespace game {

// A tab with a small page of news, which the player slides out and in. A tap on the page opens the news in
// full. It gives way to every window. Screens that want the place put it away for a while.
class WebviewBannerController : public Component {
 public:
  static void Describe(Description& d);

  // The one of the café on the screen; null elsewhere.
  static WebviewBannerController* Inst() { return inst_.get(); }
  // Brings it back as the player left it, also in another café: who has put it away sees only the tab until
  // the game ends. The first call of a scene slides it out. Not during the first tutorial.
  static void OpenBannerStatic();
  // Puts it away at once; OpenBannerStatic brings it back.
  static void CloseBannerStatic();
  // The player wants to see it, whether it is put away or not.
  static bool IsOpenFlg() { return inst_ && isBannerOpen_; }

  void OnClickBannerTab();
  void OnEndTween();

  void OnLayout() override;

 private:
  bool IsHeld() const;
  void PlayTweenTab(bool out);
  void OpenAllNews();

  inline static Ref<WebviewBannerController> inst_;
  inline static bool isBannerOpen_ = true;

  Ref<WebPage> page_;
  Ref<Tween> tweenPos_;
  Vec3 leftPos_{22, -172, 0}, rightPos_{294, -172, 0};
  bool isTweening_ = false;
  std::vector<std::shared_ptr<void>> hears_windows_;
};

}  // namespace game
