#pragma once
// A hand without aim: taps, holds, drags and types wherever a finger could.

#include <functional>
#include <map>
#include <random>
#include <string>

#include "engine/app/app.h"
#include "engine/app/reach.h"
#include "engine/routine/routine.h"
#include "restless/journal.h"
#include "restless/town.h"

namespace restless {

// What it does is chosen by the seed from what can be touched now, and rather what it hasn't often touched
// yet.
class Hand {
 public:
  Hand(uint32_t seed, engine::App& app, Town& town, Journal& journal);

  // Before each frame. False once nothing that it does changes anything any more.
  bool Step();
  // Called before each deed.
  std::function<void()> on_deed;

 private:
  using Routine = engine::Routine;
  using Vec2 = engine::Vec2;

  // Three things go on at once: what his first finger does, what the other one presses meanwhile, and the
  // back key at any moment.
  Routine Play();
  Routine PlayWithOtherFinger();
  Routine PressBackAtAnyMoment();
  // The first finger's deeds.
  Routine Tap();
  Routine TapTwice();
  Routine TapAnywhere();
  Routine Hold();
  Routine Drag();
  Routine PressKey();
  Routine Type();
  Routine Rest();
  Routine LookAway();
  Routine LoseServer();
  Routine GoHome();

  Routine Wait(double seconds);
  Routine Touch(int finger, Vec2 pixel, double seconds);
  // Something that can be touched; anywhere, if there is nothing. Who looks for a way out takes what closes,
  // goes back or ends, if there is such a thing.
  Vec2 Choose(std::string_view deed, bool looks_for_way_out = false);
  // Sees whether his deeds still change anything.
  void Watch();

  uint32_t Below(uint32_t count) { return static_cast<uint32_t>(chance_() % count); }
  // Whether the screen still answers him. Else he leaves off whatever would only hide that.
  bool IsAnswered() const { return deeds_ < 3; }
  double Between(double least, double most) { return least + (most - least) * Below(1000) / 1000; }
  Vec2 Anywhere();

  std::mt19937 chance_;
  engine::App& app_;
  Town& town_;
  Journal& journal_;
  engine::RoutineSet routines_;
  std::map<std::string, uint32_t> touched_;  // how often, by name
  std::string sight_;                        // at the last look
  double seen_since_ = 0;
  double held_since_ = 0;  // all buttons
  int deeds_ = 0;          // since then
  bool is_stuck_ = false;
};

}  // namespace restless
