#pragma once
// Test games of the puzzle.

#include "engine/draw/label.h"
#include "engine/ui/popup_list.h"
#include "game/frame/scene_base.h"
#include "game/puzzle/screens.h"
#include "state/common/debug.h"

namespace game {

// The settings are shown instead of the map. Selected values are green, and are kept for the next game.
class PuzzleTestScreen : public SceneFor<ShowPuzzleMap> {
 public:
  static void Describe(Description& d);

  void OnGimmickOff();
  void OnGimmick(int number);
  void OnFood(int kinds);
  void OnTime(int seconds);
  void OnGameMode(bool counts_chains);
  void OnPlusView(bool on);
  // Something was chosen in one of the lists.
  void OnListChange();
  void OnTitle();
  void OnGameStart();

  void Show(ShowPuzzleMap) override {}  // its own settings take the place of a stage
  void OnStart() override;

 private:
  using Labels = std::vector<Ref<Label>>;
  using Lists = std::vector<Ref<PopupList>>;

  void ListsShow();
  void ShowButtons();

  Labels LabelGimmick_;  // none, then by number
  Labels LabelFood_, LabelTime_, LabelGameMode_, LabelPlusView_;
  // For each stage of the skill.
  Lists PopSkill_, PopSkillTime_, PopSkillRange_, PopSkillValue_, PopSkillType_, PopSkillTarget_;
  Ref<PopupList> PopScore_;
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
