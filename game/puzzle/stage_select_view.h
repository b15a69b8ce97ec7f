#pragma once
// The maps of the puzzle: the world, and its fields with their stages.

#include <vector>

#include "game/assets/ui_texture_asset_bundle.h"
#include "game/puzzle/ui_stage_select_button_item.h"

namespace game {

// Fields are counted from 1; 0 is the world.
class StageSelectView : public Component {
 public:
  // Creates the signs of all stages that the player may see. `did_tap` is called with the tapped one.
  void Init(UIStageSelectButtonItem::DidTap did_tap);

  // Zoom in until the field fills the screen, and out again. The buttons are disabled meanwhile.
  Routine MoveWorldMapToField(int field_no);
  Routine MoveFieldToWorldMap();
  void MoveWorldMapToFieldSkip(int field_no);

  void OnFrame(float delta) override;

 private:
  bool PutUpSign(const state::PuzzleStageMasterData& stage, const UIStageSelectButtonItem::DidTap& did_tap);
  Routine Zoom(float from, float to);
  void ShowBetween(float share);
  Object& Field() const { return Fields_[static_cast<size_t>(field_no_ - 1)]->object(); }

  FIELDS(Ref<Object>, Map_);  // the parent of all maps
  FIELDS(Ref<UITextureAssetBundle>, World_);
  FIELDS(std::vector<Ref<UITextureAssetBundle>>, Fields_);  // with a slot for each of its stages
  FIELDS(std::vector<Ref<Button>>, FieldButtons_);
  FIELDS(std::vector<Ref<Object>>, EventMarks_);
  FIELDS(Ref<Object>, Closed_);  // the first field belongs to events
  int field_no_ = 0;
};

}  // namespace game
