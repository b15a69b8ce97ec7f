#pragma once
// Progress bars and sliders.

#include <optional>

#include "engine/draw/sprite.h"
#include "engine/object/event.h"

namespace engine {

// A sprite whose length shows a value: <progress>.
class Progress : public Component {
 public:
  static void Describe(Description& d);

  float value() const { return value_; }
  // Clamped to min and max.
  virtual void SetValue(float value);
  float min() const { return min_; }
  float max() const { return max_; }
  void SetRange(float min, float max);
  // The value from 0 to 1.
  float Share() const { return max_ == min_ ? 0 : (value_ - min_) / (max_ - min_); }

  void OnLayout() override { Show(); }

 protected:
  // The distance from the lowest to the highest value, in x and y.
  Vec2 Way() const;
  bool is_vertical() const { return is_vertical_; }
  virtual void Show();

 private:
  Ref<Sprite> fill_;
  std::optional<Vec2> full_;  // size of the fill at the highest value
  float value_ = 0, min_ = 0, max_ = 1;
  bool is_vertical_ = false;
};

// A bar whose value the player sets by touching or dragging it: <slider>. Vertical ones start at the top. As
// a scroll bar, its knob shows the position and length of the visible part.
class Slider : public Progress {
 public:
  static void Describe(Description& d);

  // Sent when the value has changed, by the player or by SetValue.
  Event<float> change;
  void SetValue(float value) override;

  // For scrolls; sends no `change`. `share` is the visible part of the content, `value` the scroll position.
  void ShowPart(float value, float share);
  // The visible part of the content; 1 if the slider isn't a scroll bar.
  float VisibleShare() const { return part_; }

  void OnCreate() override;

 protected:
  void Show() override;

 private:
  void Follow();

  Ref<Object> knob_;
  std::optional<Vec2> knob_home_;
  float steps_ = 0;
  float part_ = 1;
};

}  // namespace engine
