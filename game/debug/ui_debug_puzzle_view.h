#pragma once
// A game of the puzzle as one wants to try it.

#include "engine/draw/label.h"
#include "engine/ui/popup_list.h"
#include "game/frame/scene_base.h"
#include "state/common/debug_info.h"

namespace game {

// The set-up stands where otherwise the map is. What is chosen is green, and stays chosen for the next game.
class UIDebugPuzzleView : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnGimmickOff();
  void OnGimmick(int number);
  void OnFood(int kinds);
  void OnTime(int seconds);
  void OnGameMode(bool countsChains);
  void OnPlusView(bool on);
  // Something was chosen in one of the lists.
  void OnListChange();
  void OnTitle();
  void OnGameStart();

  void OnStart() override;

 private:
  using Labels = std::vector<Ref<Label>>;
  using Lists = std::vector<Ref<PopupList>>;

  void ShowLists();
  void ShowButtons();

  Labels LblGimmick_;  // none, then by number
  Labels LblFood_, LblTime_, LblGameMode_, LblPlusView_;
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
  int _count = 0;  // since it was shown last
  double _prevTime = 0;
};

}  // namespace game
