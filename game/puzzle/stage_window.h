#pragma once
// The window of a stage.

#include <optional>
#include <vector>

#include "engine/ui/slider.h"
#include "game/puzzle/stage_item_cell.h"
#include "game/uikit/windows/window_panel.h"
#include "state/puzzle/puzzle_stage.h"
#include "state/puzzle/stage_items.h"

namespace game {

// Shows the foods of the stage, the price of a game and the partner, and lets the player choose items.
class StageWindow : public Component {
 public:
  void Open(const state::PuzzleStage& stage);
  void Close();
  bool IsOpen() const { return stage_.has_value(); }

  // Only while it is open.
  const state::PuzzleStage& SelectStage() const { return *stage_; }
  const state::StageItems& Items() const { return items_; }

  // Call these after the partner, or the number of items, may have changed.
  void ShowPartner();
  void ShowItems();

  HANDLER(OnItem, int item_id);

 private:
  std::optional<state::PuzzleStage> stage_;
  state::StageItems items_;

  FIELDS(Ref<WindowPanel>, Window_);
  FIELDS(Ref<Label>, LabelStageName_, LabelStageHighScore_, LabelStageUseHeart_);
  FIELDS(Ref<Object>, CountsChains_);
  FIELDS(std::vector<Ref<BundleSprite>>, Foods_);
  FIELDS(std::vector<Ref<StageItemCell>>, ItemCells_);
  FIELDS(Ref<BundleSprite>, SpriteCharacterIcon_);
  FIELDS(std::vector<Ref<Object>>, Stars_);
  FIELDS(Ref<Progress>, Exp_);
  FIELDS(Ref<Label>, LabelClerkLevel_);
};

}  // namespace game
