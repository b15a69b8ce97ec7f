#pragma once
// Plays the game without a player, from a file with one deed a line:
//
//   # for who reads it
//   tap Button_Yes             as soon as it can be touched, after half a second; or a place: tap 120,-300
//   perhaps Button_Agree       taps it too, but does without if it isn't there within a second
//   until Label_Version        waits until an object of that name can be seen
//   until Cafe past Item Page  the same, and taps what stands in the way again and again: an item, else the
//                              page. "tap" can do that, too
//   only Dialog                that was all, unless an object of that name can be seen
//   wait 1.5                   seconds of the game
//   touch 0 moved 10,20        a finger, what it does (began, moved, ended, cancelled), and where
//   type ブラメルデン
//   press back                 the names of engine/app/input.h in small letters
//   shot title                 writes a picture: title.png
//
// Places are units from the middle of the screen, as in layouts.

#include <filesystem>
#include <string>

#include "engine/object/component.h"

namespace engine {

class App;

class Rehearsal : public Component {
 public:
  // Goes on through all scenes. Pictures go into the folder `shots`; offscreen only their frames are drawn.
  // It gives up on what doesn't come within a minute of the game, takes the picture "fault", and says why,
  // with the line; nothing if it has come to its end.
  static OutcomeOf<std::string> Begin(App& app, std::string text, std::filesystem::path shots);

 private:
  RoutineOf<std::string> Play(App& app, std::string text);
  Routine Do(App& app, std::string line);
  Routine Await(std::string wanted, bool (*is_there)(std::string_view name));
  Routine Tap(std::string target);
  Routine Photograph(App& app, std::string name);

  std::filesystem::path shots_;
};

}  // namespace engine
