#pragma once
// One line of news.

#include "engine/draw/label.h"
#include "game/names.h"

namespace game {

// Texts that pass from right to left, one after the other, for ever:
//
//   <Ticker Label="#News" ListText="焼きたてです！|もうすぐ、おまつり。" Second="10"/>
//
// With Rest="1" each waits a second outside, hurries to where the layout has the label, and rests there for a
// second before it goes on.
class Ticker : public Component {
 public:
  static void Describe(Description& d);

  void OnStart() override;

 private:
  Routine Run();

  Ref<Label> Label_;
  std::vector<std::string> ListText_;
  Vec3 From_{360, 0, 0}, To_{-660, 0, 0};  // from where the label stands in the layout
  float Second_ = 10;                      // from there to there, or from the rest on
  float Rest_ = 0;                         // seconds
};

}  // namespace game
