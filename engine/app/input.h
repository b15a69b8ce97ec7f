#pragma once
// Fingers, mouse, keys and typed text, as they stand in this frame.

#include <string>
#include <vector>

#include "engine/object/matrix.h"

namespace engine {

struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended, Cancelled };
  int finger = 0;  // the left mouse button is finger 0
  Phase phase = Phase::Began;
  Vec2 position;  // pixels from the lower left of the window
  Vec2 delta;     // way since the last frame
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

// What was typed: a text, or a key without one.
struct Typed {
  std::string text;
  Key key = Key::None;
  bool is_repeated = false;  // the key is held
};

// The state of all pointers and keys. Changes only at the beginning of a frame.
class Input {
 public:
  // Fingers on the screen, and those that left it in this frame. A finger has one phase in a frame: a tap
  // shorter than a frame begins in one and ends in the next.
  const std::vector<Touch>& touches() const { return touches_; }
  // That finger, or null once it has gone.
  const Touch* Find(int finger) const;
  // The mouse, also when no button is down; not for offscreen play.
  Vec2 mouse() const { return mouse_; }
  // Notches of the wheel, forwards positive.
  float wheel() const { return wheel_; }

  // What was typed in this frame, in its order; keys that are held repeat.
  const std::vector<Typed>& typed() const { return typed_; }
  // The key went down in this frame.
  bool IsPressed(Key key) const;
  // The unfinished text of an input method (Japanese), and the place of its cursor in letters.
  const std::string& composition() const { return composition_; }
  int composition_cursor() const { return composition_cursor_; }
  // Texts are only typed between these two. `area`, in pixels from the lower left, is where the text stands,
  // so that the input method opens its list beside it.
  void BeginTyping(const Rect& area);
  void EndTyping();

  // For the window, scripts and tests: happens in the next frame, or as soon as the finger's earlier phases
  // have had a frame each.
  void Feed(int finger, Touch::Phase phase, Vec2 position);
  void Feed(Typed typed) { next_typed_.push_back(std::move(typed)); }
  void FeedWheel(float notches) { next_wheel_ += notches; }
  void FeedMouse(Vec2 position) { mouse_ = position; }
  void FeedComposition(std::string text, int cursor);
  // Begins the next frame with what was fed.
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
