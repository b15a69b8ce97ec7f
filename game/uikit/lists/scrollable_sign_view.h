#pragma once
// An arrow that says: there is more.

#include "engine/draw/sprite.h"
#include "game/uikit/motions/caction.h"

namespace game {

// Bobs to and fro, fades in while there is more on its side, and can be tapped on request.
class ScrollableSignView : public Component {
 public:
  enum class Direction { Horizontal, Vertical };
  enum class Visibility { Visible, Invisible, FadingIn, FadingOut };

  static void Describe(Description& d);

  // Invisible until it fades in.
  void Init();
  void ActionPingpong();
  void ActionFadeIn() { Fade(true); }
  void ActionFadeOut() { Fade(false); }
  void EnableTouch(std::function<void()> did_click);
  Visibility StateAlpha() const { return state_; }

  void OnStart() override;
  void OnFrame(float delta) override;

 private:
  void Fade(bool in);

  bool IsSelfStart_ = false;
  Direction Direction_ = Direction::Horizontal;
  float RelativePosFrom_ = 0, RelativePosTo_ = 0;  // ends of the bob, from its place in the layout
  float SecondGo_ = 0.8f, SecondFadeIn_ = 0.5f, SecondFadeOut_ = 0.5f;
  std::optional<Vec3> home_;
  Vec3 from_, to_;
  Visibility state_ = Visibility::Invisible;
  Actions::ActionPtr move_, fade_;
};

}  // namespace game
