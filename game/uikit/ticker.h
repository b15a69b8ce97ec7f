#pragma once
// One line of news.

#include "engine/draw/label.h"
#include "game/names.h"

namespace game {

// Texts that move from right to left, one after the other, endlessly:
//
//   <Ticker Label="#News" ListText="焼きたてです！|もうすぐ、おまつり。" Second="10"/>
//
// With Rest="1", each text waits outside for a second, moves quickly to the label's place in the layout, and
// stays there for a second before it moves on.
class Ticker : public Component {
 public:
  static void Describe(Description& d);

  void OnStart() override;

 private:
  Routine Run();

  Ref<Label> Label_;
  std::vector<std::string> ListText_;
  Vec3 From_{360, 0, 0}, To_{-660, 0, 0};  // relative to the label's place in the layout
  float Second_ = 10;                      // for the whole way, or from the rest on
  float Rest_ = 0;                         // seconds
};

}  // namespace game
