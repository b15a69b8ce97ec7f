#pragma once
// One line of news.

#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "game/names.h"

namespace game {

// Texts that move from right to left, one after the other, endlessly:
//
//   <Ticker Label="#News" ListText="焼きたてです！|もうすぐ、おまつり。" From="360,0,0" To="-660,0,0"
//   Second="10"/>
//
// With Rest="1", each text waits outside for a second, moves quickly to the label's place in the layout, and
// stays there for a second before it moves on.
class Ticker : public Component {
 public:
  void OnStart() override;

 private:
  Routine Run();

  FIELDS(Ref<Label>, Label_);
  FIELDS(std::vector<std::string>, ListText_);
  FIELDS(Vec3, From_, To_);     // relative to the label's place in the layout
  FIELDS(float, Second_) = 10;  // for the whole way; with Rest, from the label's place on
  FIELDS(float, Rest_) = 0;     // seconds
};

}  // namespace game
