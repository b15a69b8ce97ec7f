#pragma once
// What a tutorial shows over the game. Nothing of it catches touches.

#include <array>
#include <optional>

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

// Comes to the front and fades in; fades out and goes.
class TutorialPiece : public Component {
 public:
  void FadeClose();

 protected:
  void Open();
};

// The screen darkened but for a hole.
class FocusRect : public TutorialPiece {
 public:
  // In units from the middle of the screen; without a hole all is dark.
  static FocusRect& Create(std::optional<Rect> hole);
  void SetHole(std::optional<Rect> hole);

 private:
  FIELDS(Ref<Sprite>, Texture_);
  FIELDS(Ref<Sprite>, Corners_, Frame_);  // of the hole
  std::array<Ref<Sprite>, 4> sheets_;     // round it
};

// A mark at something: a bouncing arrow, a frame, or a sign that says where to drag it.
class RectTarget : public TutorialPiece {
 public:
  enum class Direction { Up, Down };  // where the arrow points: from below, or from above
  static RectTarget& CreateArrow(const Rect& box, Direction direction);
  static RectTarget& CreateFrame(const Rect& box);
  static RectTarget& CreateLongSign(Vec2 place);
  // The marked thing has moved.
  void SetRect(const Rect& box);

 private:
  static RectTarget& Create();

  FIELDS(Ref<Object>, Arrow_, LongSign_);
  FIELDS(Ref<Sprite>, Frame_);
  Direction direction_ = Direction::Down;
};

// What to do now. It makes way for the windows of the system.
class TutorialMessage : public TutorialPiece {
 public:
  // Its middle stands so high above that of the screen.
  static TutorialMessage& Create(float y, std::string_view message);

  void OnFrame(float delta) override;

 private:
  FIELDS(Ref<Label>, LabelText_);
  FIELDS(Ref<Object>, BackgroundSmall_, BackgroundLarge_);
};

}  // namespace game
