#pragma once
// Fields in which players write.

#include <string>

#include "engine/app/input.h"
#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"

namespace engine {

// Takes what is typed, also by way of a Japanese input method, after a tap on it: <input>. A touch anywhere
// else, or Enter in a field of one line, ends it; Tab leads to the next field of the window.
class TextInput : public Component {
 public:
  enum class Kind { Text, Number, Password, Lines };

  static void Describe(Description& d);

  // Every change of the value, by the player or by SetValue.
  Event<> change;
  // Enter, in a field of one line.
  Event<> submit;
  Event<> deselect;

  const std::string& value() const { return value_; }
  void SetValue(std::string_view value);

  // Only one field has the keys; that one, or null.
  static TextInput* Selected();
  bool IsSelected() const { return Selected() == this; }
  void Select();
  void Deselect();

  void OnCreate() override;
  void OnLayout() override;
  void OnFrame(float delta) override;
  void OnDisable() override { Deselect(); }

 protected:
  virtual void OnDeselect() { deselect(); }

 private:
  void PlaceCursor();
  void Type(const Typed& typed);
  void Insert(std::string_view text);
  void Press(Key key);
  void SelectNext();
  // Shows value, unfinished text and cursor as they are now.
  void Show();

  Ref<Label> label_;
  std::string hint_, value_;
  int limit_ = 0;
  Kind kind_ = Kind::Text;

  std::u32string letters_;  // of the value, while it is selected
  size_t cursor_ = 0;
  int64_t selected_in_ = 0;  // frame
  Ref<Object> bar_;          // the blinking one
  float blinking_ = 0;
  std::string shown_;             // the unfinished text in the label
  std::optional<Colour> colour_;  // of the letters
};

}  // namespace engine
