/*
 * Turns the events of a touch area into button events and a matching look. OnCreate binds the
 * area's events to Press, Release and Click, which drop what a disabled button must not report.
 * Show sets picture, colour and scale together.
 */
#include "engine/ui/button.h"

#include <utility>

#include "engine/object/description.h"
#include "engine/ui/touches.h"

namespace engine {

ELEMENT("button", Button)

void Button::Describe(Description& d) {
  d.Field<&Button::enabled, &Button::SetEnabled>("enabled");
  d.Fields<&Button::click, &Button::press, &Button::release, &Button::face_>();
  d.Field("pressed", &Button::pressed_picture_);
  d.Field("disabled", &Button::disabled_picture_);
  d.Field("pressed scale", &Button::pressed_scale_);
}

void Button::OnCreate() {
  TouchArea& touched = area();
  touched.press.Add(Bind(this, &Button::Press));
  touched.release.Add(Bind(this, &Button::Release));
  touched.click.Add(Bind(this, &Button::Click));
}

Sprite* Button::face() const {
  return face_ ? face_.get() : object().GetBelow<Sprite>();
}

void Button::SetEnabled(bool enabled) {
  // Without a change nothing is redrawn, so a repeated call doesn't end the look of a current
  // press.
  if (enabled == this->enabled()) return;
  Component::SetEnabled(enabled);
  Show(false);
}

void Button::Press() {
  if (!enabled()) return;
  is_down_ = true;
  Show(true);
  OnPress(true);
}

void Button::Release() {
  // A press that began while disabled never set is_down_, so its release is ignored.
  if (!std::exchange(is_down_, false)) return;
  Show(false);
  if (enabled()) OnPress(false);
}

void Button::Click() {
  if (enabled()) OnClick();
}

void Button::OnPress(bool is_down) {
  is_down ? press() : release();
}

void Button::OnFrame(float) {
  // Ends the look once no finger presses the area, even if no release arrived.
  if (looks_pressed_ && !TheTouches().IsPressing(area())) Show(false);
}

void Button::Show(bool is_pressed) {
  if (Sprite* sprite = face()) {
    const PicturePtr& instead = !enabled() ? disabled_picture_ : is_pressed ? pressed_picture_ : nullptr;
    sprite->ShowInstead(instead, enabled() || disabled_picture_ ? Colour{} : disabled_colour_);
  }
  // A repeated call must stop here, or the shrunken scale would be saved as the normal one.
  if (is_pressed == looks_pressed_) return;
  looks_pressed_ = is_pressed;
  if (is_pressed) {
    scale_ = object().scale();
    // A scale of 2 becomes 1.9 at the default 0.95; a pressed picture replaces the shrinking.
    pressed_to_ =
        pressed_picture_ ? scale_ : Vec3{scale_.x * pressed_scale_, scale_.y * pressed_scale_, scale_.z};
    object().SetScale(pressed_to_);
  } else if (object().scale() == pressed_to_) {  // otherwise other code has scaled it meanwhile
    object().SetScale(scale_);
  }
}

}  // namespace engine
