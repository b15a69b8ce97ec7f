#pragma once
// The way into the puzzle: the player chooses a place, his partner and what he takes along.

#include "game/frame/scene_base.h"
#include "game/puzzle/stage_select_view.h"
#include "game/puzzle/ui_stage_popup.h"

namespace game {

class UIMainMenuController;

class StageSelectController : public SceneBase {
 public:
  static void Describe(Description& d);

  // Arguments: none, for the map of the world; a PuzzleStageMasterData, whose window opens; the same and
  // `true`, for no more than its field.
  void Init(const SceneArguments& param) override;
  void FadeEndComplete() override;

  void OnField(int field_no);
  void OnStageSelectPopupClose();
  void OnGameStart();
  void OnCharacterChange();
  void OnInfoClick();

  void OnStart() override;

 private:
  void SetUp();
  void OnBack();
  void OpenPopup(const PuzzleStageMasterData& stage);
  Routine Begin(PuzzleStageMasterData stage, StageItems items);
  void ShowGame(const PuzzleStageMasterData& stage, const StageItems& items);

  Ref<StageSelectView> View_;
  Ref<UIStagePopup> Popup_;
  Ref<UIMainMenuController> menu_;  // null until all is set up
};

}  // namespace game
