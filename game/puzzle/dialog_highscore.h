#pragma once
// A new best score.

#include "game/uikit/ui_dialog.h"

namespace game {

struct Seen {};

class DialogHighscore : public Question<Seen> {
 public:
  static constexpr std::string_view kLayout = "Prefabs/Puzzle/DialogPuzzleShare";
  static void Describe(Description& d);
  void Show(int64_t score);

  void OnClose() { Answer({}); }

 private:
  Ref<Label> LblScore_;
};

}  // namespace game
