#pragma once
// Plays the game without a player, from a script with one action on each line:
//
//   # a comment
//   tap Button_Yes             taps it half a second after it can be touched; also a position: tap 120,-300
//   perhaps Button_Agree       taps it too, but skips it if it can't be touched within a second
//   until Label_Version        waits until an object of this name is visible
//   until Cafe past Item Page  the same, and taps whatever is in the way: an Item if there is one, else the
//                              Page. "tap" takes "past", too
//   only Dialog                ends the script unless an object of this name is visible
//   wait 1.5                   waits 1.5 seconds of game time
//   touch 0 moved 10,20        a finger, a phase (began, moved, ended, cancelled), and a position or an
//                              object's name
//   type ブラメルデン          types a text
//   press back                 presses a key: a name from engine/app/input.h, in lower case
//   shot title                 writes a picture: title.png
//
// Positions are units from the middle of the screen, as in layouts. For examples, see game/tours.h.

#include <filesystem>
#include <string>
#include <string_view>

#include "engine/object/component.h"

namespace engine {

class App;

class Rehearsal : public Component {
 public:
  // Plays the script across all scenes and writes pictures into the folder `shots`. Offscreen, only the
  // frames of these pictures are drawn. If something doesn't appear within a minute of game time (five with
  // "past"), it takes the picture "fault" and returns the line number and the reason; on success an empty
  // string.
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
