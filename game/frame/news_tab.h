#pragma once
// News at the edge of the café.

#include <memory>
#include <vector>

#include "base/ticks.h"
#include "engine/phone/web_page.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace game {

// A tab with a small page of news, which the player can slide out and in. A tap on the page opens the full
// news. It is hidden while a window is open. Screens that need the space can hide it, too.
class NewsTab : public Component {
 public:
  // The one of the café on the screen; null elsewhere.
  static NewsTab* Current() { return inst_.get(); }
  // Shows it again as the player left it. The first call in a scene slides it out, but not in another
  // player's café, and not if the player has closed it at home since the game started: then only the tab is
  // visible. Does nothing during the first tutorial.
  static void BringBack();
  // Hides it at once, until BringBack is called.
  static void PutAway();
  // Whether the player has it open, even if it is hidden now.
  static bool IsOpen() { return inst_ && inst_->is_open_; }

  HANDLER(OnTap);
  HANDLER(OnEndTween);

  void OnLayout() override;

 private:
  bool IsHeld() const;
  void PlayTweenTab(bool out);
  // Called whenever the page comes into view. Loads it again after a minute: a festival may have begun or
  // ended.
  void UpdatePage();
  static Outcome OpenAllNews();

  inline static Ref<NewsTab> inst_;
  inline static bool is_open_at_home_ = true;

  bool is_open_ = true;
  FIELDS(Ref<WebPage>, Page_);
  FIELDS(Ref<Tween>, TweenPos_);
  FIELDS(Vec3, LeftPos_, RightPos_);
  bool is_tweening_ = false;
  base::DateTime loaded_at_;  // UTC
  std::vector<std::shared_ptr<void>> hears_windows_;
};

}  // namespace game
