#pragma once
// The pictures and texts that a tutorial shows over the game. They don't block touches.

#include <array>
#include <optional>
#include <string_view>

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

// Open puts it in front and fades it in; FadeClose fades it out and destroys it.
class TutorialPiece : public Component {
 public:
  void FadeClose();

 protected:
  void Open();
};

// Darkens the screen except for a hole.
class Spotlight : public TutorialPiece {
 public:
  // In units from the centre of the screen. Without a hole, everything is dark.
  static Spotlight& Create(std::optional<Rect> hole);
  void SetHole(std::optional<Rect> hole);

 private:
  FIELDS(Ref<Sprite>, Texture_);
  FIELDS(Ref<Sprite>, Corners_, Frame_);  // of the hole
  std::array<Ref<Sprite>, 4> sheets_;     // around it
};

// Marks a target: with a bouncing arrow, with a frame, or with a sign that tells where to drag it.
class TargetMark : public TutorialPiece {
 public:
  enum class Direction { Up, Down };  // where the arrow points: from below, or from above
  static TargetMark& CreateArrow(const Rect& box, Direction direction);
  static TargetMark& CreateFrame(const Rect& box);
  static TargetMark& CreateLongSign(Vec2 place);
  // Call it after the target has moved.
  void SetRect(const Rect& box);

 private:
  static TargetMark& Create();

  FIELDS(Ref<Object>, Arrow_, LongSign_);
  FIELDS(Ref<Sprite>, Frame_);
  Direction direction_ = Direction::Down;
};

// Tells what to do now. It is hidden while a system window is open.
class TutorialMessage : public TutorialPiece {
 public:
  // `y` is the height of its centre above that of the screen.
  static TutorialMessage& Create(float y, std::string_view message);

  void OnFrame(float delta) override;

 private:
  FIELDS(Ref<Label>, LabelText_);
  FIELDS(Ref<Object>, BackgroundSmall_, BackgroundLarge_);
};

}  // namespace game
