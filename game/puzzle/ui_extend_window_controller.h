#pragma once
// The offer of more time.

#include "engine/draw/label.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class PuzzleModel;

// Time is up and the next rank is near: ten more seconds for ten gems? It answers true once they are paid.
class UIExtendWindowController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "puzzle/ExtendWindow";
  static void Describe(Description& d);

  void Show(const PuzzleModel* model);

  void OnOk();
  void OnCancel();
  void OnGemShopClick();

 private:
  void SetGemCount();
  Routine Buy();
  Routine BuyGems();

  Ref<Label> ScoreLabelHighScore_, ScoreLabelNowScore_, LabelRank_;
  Ref<Label> LabelNowGem_, LabelExtendTime_, LabelExtendTimeGem_;
  Ref<Sprite> RankBarSprite_;
  RoutineHandle buying_;
};

}  // namespace game
