#pragma once
// Test games of the puzzle.

#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/popup_list.h"
#include "game/frame/scene_base.h"
#include "game/puzzle/screens.h"
#include "state/common/debug.h"

namespace game {

// The settings are shown instead of the map. Selected values are green, and are kept for the next game.
class PuzzleTestScreen : public SceneFor<ShowPuzzleMap> {
 public:
  HANDLER(OnGimmickOff);
  HANDLER(OnGimmick, int number);
  HANDLER(OnFood, int kinds);
  HANDLER(OnTime, int seconds);
  HANDLER(OnGameMode, bool counts_chains);
  HANDLER(OnPlusView, bool on);
  // Something was chosen in one of the lists.
  HANDLER(OnListChange);
  HANDLER(OnTitle);
  HANDLER(OnGameStart);

  void Show(ShowPuzzleMap) override {}  // its own settings take the place of a stage
  void OnStart() override;

 private:
  void ListsShow();
  void ShowButtons();

  FIELDS(std::vector<Ref<Label>>, LabelGimmick_);  // none, then by number
  FIELDS(std::vector<Ref<Label>>, LabelFood_, LabelTime_, LabelGameMode_, LabelPlusView_);
  // For each stage of the skill.
  FIELDS(std::vector<Ref<PopupList>>, PopSkill_, PopSkillTime_, PopSkillRange_, PopSkillValue_, PopSkillType_,
         PopSkillTarget_);
  FIELDS(Ref<PopupList>, PopScore_);
};

// Frames per second, over the board.
class DebugFrameRate : public Component {
 public:
  static void CreateAddChild(Object& parent);

  void OnCreate() override;
  void OnFrame(float delta) override;

 private:
  int count_ = 0;  // since it was shown last
  double prev_time_ = 0;
};

}  // namespace game
