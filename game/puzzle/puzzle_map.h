#pragma once
// The maps of the puzzle: the world, and its fields with their stages.

#include <vector>

#include "game/assets/bundle_texture.h"
#include "game/puzzle/stage_sign.h"

namespace game {

// Fields are counted from 1; 0 is the world.
class PuzzleMap : public Component {
 public:
  // Creates the signs of all stages that the player may see. `did_tap` is called with the tapped one.
  void Init(StageSign::DidTap did_tap);

  // Zoom in until the field fills the screen, and out again. The buttons are disabled meanwhile.
  Routine MoveWorldMapToField(int field_no);
  Routine MoveFieldToWorldMap();
  void MoveWorldMapToFieldSkip(int field_no);

  void OnFrame(float delta) override;

 private:
  bool PutUpSign(const state::PuzzleStage& stage, const StageSign::DidTap& did_tap);
  Routine Zoom(float from, float to);
  void ShowBetween(float share);
  Object& Field() const { return Fields_[static_cast<size_t>(field_no_ - 1)]->object(); }

  FIELDS(Ref<Object>, Map_);  // the parent of all maps
  FIELDS(Ref<BundleTexture>, World_);
  FIELDS(std::vector<Ref<BundleTexture>>, Fields_);  // with a slot for each of its stages
  FIELDS(std::vector<Ref<Button>>, FieldButtons_);
  FIELDS(std::vector<Ref<Object>>, EventMarks_);
  FIELDS(Ref<Object>, Closed_);  // the first field belongs to events
  int field_no_ = 0;
};

}  // namespace game
