#pragma once
// The choice of the tutorials that shall still be played.

#include <vector>

#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// A tick for each tutorial and each step of the first one. Gives back what shall count as done, in its order.
struct SkippedTutorial {
  int value;      // its number
  bool is_first;  // a step of the first tutorial
};
class TutorialSelectController : public Question<std::vector<SkippedTutorial>> {
 public:
  static constexpr std::string_view kLayout = "debug/TutorialSelect";
  static void Describe(Description& d);
  void Show();

  void OnClickClose();

 private:
  struct Row {
    SkippedTutorial tutorial;
    Ref<Object> mark;
    bool is_selected = true;
  };
  void Add(std::string name, SkippedTutorial tutorial);
  void WhenClick(size_t row);
  void Tick(Row& row, bool on);

  Ref<Grid> Grid_;
  std::vector<Row> rows_;
};

// Asks that, and tells the server what is done. Nothing if all small tutorials are. If that ends the first
// tutorial the game starts over, since more has to be downloaded now, and this never ends.
Routine ChooseTutorials();

}  // namespace game
