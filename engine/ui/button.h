#pragma once
// What is pressed to make something happen.

#include "engine/draw/sprite.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"

namespace engine {

// A button: <button>. It stands on the object's touch area and brings one if there is none. Held down it
// shows its pressed picture, or gets a little smaller; switched off, its disabled picture, or paler
// colours. Switching it off leaves the touch area on: it still keeps touches from what lies behind.
class Button : public Component {
 public:
  static void Describe(Description& d);

  Event<> click, press, release;

  TouchArea& area() const { return GetOrAdd<TouchArea>(); }
  // The sprite that changes its look: the object's own, or the first below it.
  Sprite* face() const;
  // Multiplied with the face while it is switched off and has no disabled picture.
  void SetDisabledColour(Colour colour) { disabled_colour_ = colour; }

  void SetEnabled(bool enabled) override;

  void OnCreate() override;
  void OnLayout() override { Show(false); }
  void OnFrame(float delta) override;
  void OnDisable() override { Show(false); }

 protected:
  // The finger came down on it or left the screen; it clicked. Only while the button is switched on.
  virtual void OnPress(bool is_down);
  virtual void OnClick() { click(); }

 private:
  void Press();
  void Release();
  void Click();
  // Gives it the look for its state.
  void Show(bool is_pressed);

  Ref<Sprite> face_;
  PicturePtr pressed_picture_, disabled_picture_;
  Colour disabled_colour_{1, 1, 1, 0.45f};
  float pressed_scale_ = 0.95f;
  bool is_down_ = false;  // a finger began on it and has not left
  bool looks_pressed_ = false;
  Vec3 scale_, pressed_to_;  // before it was pressed, and since
};

}  // namespace engine
