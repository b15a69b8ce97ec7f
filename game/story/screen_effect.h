#pragma once
// Full-screen wipes between the scenes of a story, and a plain black screen.

#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "game/uikit/motion.h"

namespace game::ScreenEffect {

// Builds its pieces from the black sprite of its layout. A wipe starts when it is created, and then stays:
// one that closes covers the screen until its object is destroyed.
class ScreenEffectBase : public Component {
 public:
  static void Describe(Description& d);

 protected:
  // Adds a copy of the black sprite below the panel, and hides the original.
  Sprite& AddPiece(Vec2 size, Vec2 pivot = {});

  Ref<Panel> Panel_;
  Ref<Sprite> SpriteBlack_;
};

class Black : public ScreenEffectBase {
 public:
  static Black& Create(int panel_depth);
};

enum class Direction {
  None,
  LeftToRight,
  RightToLeft,
  TopToBottom,
  BottomToTop,
  TopLeftBottomRight,
  TopRightBottomLeft,
  BottomLeftTopRight,
  BottomRightTopLeft,
  Horizontal,
  Vertical
};

// A black sheet that slides away or in.
class FadeSlide : public ScreenEffectBase {
 public:
  // Uncovers the screen if `is_open`, otherwise covers it.
  static FadeSlide& Create(float seconds, int panel_depth, bool is_open, Direction direction);
};

// Black bars like the teeth of a comb. With Horizontal and Vertical they come from both sides at once,
// otherwise every other bar starts later.
class FadeComb : public ScreenEffectBase {
 public:
  static FadeComb& Create(float seconds, int panel_depth, bool is_open, Direction direction);
};

// Black cells, as on a chequerboard, that shrink towards an edge or a corner, or grow out of it.
class FadeCheck : public ScreenEffectBase {
 public:
  static FadeCheck& Create(float seconds, int panel_depth, bool is_open, Direction direction);
};

}  // namespace game::ScreenEffect
