#pragma once
// Bars that show a number, and those that a finger can set.

#include "engine/draw/sprite.h"
#include "engine/object/event.h"

namespace engine {

// A sprite that is as long as a value is high: <progress>.
class Progress : public Component {
 public:
  static void Describe(Description& d);

  float value() const { return value_; }
  // From min to max.
  virtual void SetValue(float value);
  float min() const { return min_; }
  float max() const { return max_; }
  void SetRange(float min, float max);
  // From 0 to 1.
  float Share() const { return max_ == min_ ? 0 : (value_ - min_) / (max_ - min_); }

  // The sprite that shows the value; as it is now, it shows the highest.
  void SetFill(Sprite* fill);

  void OnLayout() override { Show(); }

 protected:
  // Width and height of the way from the lowest value to the highest.
  Vec2 Way() const;
  bool is_vertical() const { return is_vertical_; }
  virtual void Show();

 private:
  Ref<Sprite> fill_;
  std::optional<Vec2> full_;  // size of the fill at the highest value
  float value_ = 0, min_ = 0, max_ = 1;
  bool is_vertical_ = false;
};

// A bar whose value the player sets by touching or dragging: <slider>. Vertical ones begin at the top. As the
// bar of a scroll its knob shows place and length of what can be seen.
class Slider : public Progress {
 public:
  static void Describe(Description& d);

  // The value is another one now, by the player's finger or by SetValue.
  Event<float> change;
  void SetValue(float value) override;

  // For scrolls, without `change`: `share` of a whole is seen, and `value` of the rest has gone by.
  void ShowPart(float value, float share);
  // How much of the whole is seen; 1 in a slider that belongs to no scroll.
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
