#pragma once
// Text fields.

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/app/input.h"
#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"

namespace engine {

// A text field, also for Japanese input methods: <input>. A tap selects it; a touch elsewhere, or Enter in a
// field of one line, deselects it. Tab selects the next field of the window.
class TextInput : public Component {
 public:
  enum class Kind { Text, Number, Password, Lines };

  static void Describe(Description& d);

  // Sent after every change of the value, by the player or by SetValue.
  Event<> change;
  // Sent on Enter in a field of one line.
  Event<> submit;
  Event<> deselect;

  const std::string& value() const { return value_; }
  void SetValue(std::string_view value);

  // The field that has the keyboard, or null. There is at most one.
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
  // Shows the current value, unfinished text and cursor.
  void Show();

  Ref<Label> label_;
  std::string hint_, value_;
  int limit_ = 0;
  Kind kind_ = Kind::Text;

  std::u32string letters_;  // of the value, while selected
  size_t cursor_ = 0;
  int64_t selected_in_ = 0;  // frame
  Ref<Object> bar_;          // the blinking cursor
  float blinking_ = 0;
  std::string shown_;             // the unfinished text in the label
  std::optional<Colour> colour_;  // of the letters
};

}  // namespace engine
