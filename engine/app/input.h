#pragma once
// Fingers, mouse, keys and typed text in the current frame.

#include <string>
#include <utility>
#include <vector>

#include "engine/object/geometry.h"

namespace engine {

struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended, Cancelled };
  int finger = 0;  // the left mouse button is finger 0
  Phase phase = Phase::Began;
  Vec2 position;  // pixels from the lower left of the window
  Vec2 delta;     // movement since the last frame
};

enum class Key {
  None,
  Back,
  Menu,
  Enter,
  Erase,
  Delete,
  Left,
  Right,
  Up,
  Down,
  Begin,
  End,
  Tab,
  Cut,
  Copy,
  Paste
};

// One item of typed input: a text, or a key that has none.
struct Typed {
  std::string text;
  Key key = Key::None;
  bool is_repeated = false;  // by a key that is held down
};

// The state of all pointers and keys. It changes only at the beginning of a frame.
class Input {
 public:
  // Fingers on the screen, including those lifted in this frame. A finger has one phase in each frame: a tap
  // shorter than a frame begins in one frame and ends in the next.
  const std::vector<Touch>& touches() const { return touches_; }
  // Returns null if the finger is gone.
  const Touch* Find(int finger) const;
  // The mouse position, even if no button is down. Not available offscreen.
  Vec2 mouse() const { return mouse_; }
  // Notches of the wheel in this frame; positive is forwards.
  float wheel() const { return wheel_; }

  // What was typed in this frame, in order. Keys that are held down repeat.
  const std::vector<Typed>& typed() const { return typed_; }
  // True if the key went down in this frame.
  bool IsPressed(Key key) const;
  // The unfinished text of an input method (for Japanese), and its cursor position in letters.
  const std::string& composition() const { return composition_; }
  int composition_cursor() const { return composition_cursor_; }
  // Text is typed only between these two calls. `area`, in pixels from the lower left, is the position of the
  // text; the input method opens its list beside it.
  void BeginTyping(const Rect& area);
  void EndTyping();

  // For the window, scripts and tests. Takes effect in the next frame, or as soon as each earlier phase of
  // the finger has had a frame of its own.
  void Feed(int finger, Touch::Phase phase, Vec2 position);
  void Feed(Typed typed) { next_typed_.push_back(std::move(typed)); }
  void FeedWheel(float notches) { next_wheel_ += notches; }
  void FeedMouse(Vec2 position) { mouse_ = position; }
  void FeedComposition(std::string text, int cursor);
  // Begins the next frame with the input that was fed.
  void Step();

 private:
  std::vector<Touch> touches_, next_touches_;
  std::vector<Typed> typed_, next_typed_;
  std::string composition_;
  int composition_cursor_ = 0;
  Vec2 mouse_;
  float wheel_ = 0, next_wheel_ = 0;
};
Input& TheInput();

}  // namespace engine
