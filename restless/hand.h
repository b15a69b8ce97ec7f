#pragma once
// Taps, holds, drags and types at random, wherever a finger could.

#include <cstdint>
#include <functional>
#include <map>
#include <random>
#include <string>
#include <string_view>

#include "engine/app/app.h"
#include "engine/app/reach.h"
#include "engine/routine/routine.h"
#include "restless/eye.h"
#include "restless/journal.h"
#include "restless/town.h"

namespace restless {

// Chooses its actions by the seed from what can be touched, preferring what it hasn't touched often.
class Hand {
 public:
  Hand(uint32_t seed, engine::App& app, Town& town, Journal& journal);

  // Call it before each frame. Returns false once its actions have no effect any more.
  bool Step();
  // Called before each action.
  std::function<void()> on_action;

 private:
  using Routine = engine::Routine;
  using Vec2 = engine::Vec2;

  // Three routines run at the same time: the actions of the first finger, another finger, and the back key at
  // any moment.
  Routine Play();
  Routine PlayWithOtherFinger();
  Routine PressBackAtAnyMoment();
  // Actions of the first finger.
  Routine Tap();
  Routine TapTwice();
  Routine TapAnywhere();
  Routine Hold();
  Routine Drag();
  Routine Carry();
  Routine PressKey();
  Routine Type();
  Routine Rest();
  Routine LookAway();
  Routine LoseServer();
  Routine GoHome();

  Routine Wait(double seconds);
  Routine Touch(int finger, Vec2 pixel, double seconds);
  // Returns something that can be touched, or any position if there is nothing. With `looks_for_way_out`,
  // prefers buttons that close, go back or end something.
  Vec2 Choose(std::string_view action, bool looks_for_way_out = false);
  // Checks whether its actions still have an effect.
  void Watch();

  uint32_t Below(uint32_t count) { return static_cast<uint32_t>(chance_() % count); }
  // False if the screen hasn't reacted to the last actions. Actions that would only hide this are then left
  // out.
  bool IsAnswered() const { return vain_actions_ < 3; }
  // True during a game of the puzzle, if this hand finishes each: otherwise hardly any comes to its result.
  bool PlaysOn() const;
  double Between(double least, double most) { return least + (most - least) * Below(1000) / 1000; }
  Vec2 Anywhere();

  std::mt19937 chance_;
  const bool finishes_puzzles_ = Below(2);
  engine::App& app_;
  Town& town_;
  Journal& journal_;
  Eye eye_;
  engine::RoutineSet routines_;
  std::map<std::string, uint32_t> touched_;  // how often each was touched, by name
  std::string sight_;                        // what the last check has seen
  double seen_since_ = 0;
  double held_since_ = 0;  // since when all buttons have been blocked
  int vain_actions_ = 0;   // number of actions since the last change on the screen
  bool is_stuck_ = false;
};

}  // namespace restless
