#pragma once
// Buttons.

#include "engine/draw/sprite.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"

namespace engine {

// A button: <button>. Uses the object's touch area, or adds one. While pressed it shows its pressed picture,
// or shrinks a little; while disabled it shows its disabled picture, or paler colours. A disabled button
// still blocks touches from objects behind it.
class Button : public Component {
 public:
  static void Describe(Description& d);

  Event<> click, press, release;

  TouchArea& area() const { return GetOrAdd<TouchArea>(); }
  // The sprite that shows the button's state: the object's own, or the first below it.
  Sprite* face() const;
  // Multiplied with the face while the button is disabled and has no disabled picture.
  void SetDisabledColour(Colour colour) { disabled_colour_ = colour; }

  void SetEnabled(bool enabled) override;

  void OnCreate() override;
  void OnLayout() override { Show(false); }
  void OnFrame(float delta) override;
  void OnDisable() override { Show(false); }

 protected:
  // Called when a finger presses or releases the button, and on a click. Not called while it is disabled.
  virtual void OnPress(bool is_down);
  virtual void OnClick() { click(); }

 private:
  void Press();
  void Release();
  void Click();
  // Shows the button's state.
  void Show(bool is_pressed);

  Ref<Sprite> face_;
  PicturePtr pressed_picture_, disabled_picture_;
  Colour disabled_colour_{1, 1, 1, 0.45f};
  float pressed_scale_ = 0.95f;
  bool is_down_ = false;  // a finger has pressed it and not left yet
  bool looks_pressed_ = false;
  Vec3 scale_, pressed_to_;  // scale before and during the press
};

}  // namespace engine
