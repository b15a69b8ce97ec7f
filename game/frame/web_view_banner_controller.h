#pragma once
// News at the edge of the café.

#include "engine/phone/web_page.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace game {

// A tab with a small page of news, which the player slides out and in. A tap on the page opens the news in
// full. It gives way to every window. Screens that want the place put it away for a while.
class WebViewBannerController : public Component {
 public:
  static void Describe(Description& d);

  // The one of the café on the screen; null elsewhere.
  static WebViewBannerController* Inst() { return inst_.get(); }
  // Brings it back as the player left it. The first call of a scene slides it out, but not in somebody else's
  // café, and not for who has put it away at home since the game began: they see only the tab. Not during the
  // first tutorial.
  static void OpenBannerStatic();
  // Puts it away at once; OpenBannerStatic brings it back.
  static void CloseBannerStatic();
  // The player wants to see it, whether it is put away or not.
  static bool IsOpen() { return inst_ && inst_->is_open_; }

  void OnClickBannerTab();
  void OnEndTween();

  void OnLayout() override;

 private:
  bool IsHeld() const;
  void PlayTweenTab(bool out);
  static Outcome OpenAllNews();

  inline static Ref<WebViewBannerController> inst_;
  inline static bool is_open_at_home_ = true;

  bool is_open_ = true;
  Ref<WebPage> page_;
  Ref<Tween> TweenPos_;
  Vec3 LeftPos_{22, -172, 0}, RightPos_{294, -172, 0};
  bool is_tweening_ = false;
  std::vector<std::shared_ptr<void>> hears_windows_;
};

}  // namespace game
