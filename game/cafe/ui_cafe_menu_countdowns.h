#pragma once
// What runs down over the café.

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

// The button of the running event, with the time until its end if that is near. There is none without an
// event.
class UICafeMenuEventButton : public Component {
 public:
  static void Describe(Description& d);

  // Shows the page of the event's points.
  void OnEventClick();

  void OnEnable() override { Start(CountDown()); }

 private:
  Routine CountDown();

  Ref<Object> Time_;
  Ref<Label> LabelTime_;
};

// How long the high spirits of the player's own café last.
class UICafeMenuUptensionView : public Component {
 public:
  static void Describe(Description& d);

  void OnEnable() override { Start(CountDown()); }

 private:
  Routine CountDown();

  Ref<Object> Time_;
  Ref<Label> LabelLastTime_;
  bool was_up_ = false;
};

}  // namespace game
