/*
 * Builds the maps once in Init, hanging a sign on a slot for each stage that fits, and then moves
 * between the world and one field. All movement goes through ShowBetween, which turns a share from
 * 0 to 1 into scale, position and alpha; Zoom runs that share over time. The field number must be
 * set before either is called, since it picks the button to zoom in on.
 */
#include "game/puzzle/puzzle_map.h"

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/all_buttons.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_stages.h"

namespace game {

COMPONENT(PuzzleMap)

void PuzzleMap::Init(StageSign::DidTap did_tap) {
  World_->LoadPuzzleSelectWorld(1);
  Fields_[0]->LoadPuzzleSelectEventStage(1);
  // Index 0 was filled above, so the field with number 2 gets local map 1, and so on.
  for (size_t i = 1; i < Fields_.size(); ++i) Fields_[i]->LoadPuzzleSelectLocal(i);

  std::vector<bool> has_places(Fields_.size()), has_event(Fields_.size());
  for (const state::PuzzleStage* stage : state::ThePlayer().stages->StagesOnMap()) {
    // A stage without a slot doesn't make its field count as open.
    if (!PutUpSign(*stage, did_tap)) continue;
    const auto field = static_cast<size_t>(stage->stage_pos.field_no - 1);
    has_places[field] = true;
    has_event[field] = has_event[field] || stage->event_flag;
  }
  has_places.back() = false;  // the last field has no stages yet
  for (size_t i = 0; i < Fields_.size(); ++i) {
    FieldButtons_[i]->area().SetEnabled(has_places[i]);
    // The first field's button stays visible without stages, though disabled; the others
    // disappear.
    FieldButtons_[i]->object().SetActive(has_places[i] || i == 0);
    EventMarks_[i]->SetActive(has_event[i]);
  }
  Closed_->SetActive(!has_event[0]);
}

// Enlarges the map in high windows, so that it fills the room between header and footer.
void PuzzleMap::OnFrame(float) {
  constexpr float kAwning = 80;
  // The margin is taken off at top and bottom. With a design height of 1000, a window of 1360
  // gives 1200 / 1000 = 1.2; lower windows stay at 1.
  const float scale = std::max(1.f, (TheScreen().Area().y - 2 * kAwning) / Screen::kDesign.y);
  Map_->SetScale({scale, scale, 1});
}

// False if the map has no slot for it.
bool PuzzleMap::PutUpSign(const state::PuzzleStage& stage, const StageSign::DidTap& did_tap) {
  // A number of 0 wraps round to a huge index, so the range checks below reject it as well.
  const auto field = static_cast<size_t>(stage.stage_pos.field_no - 1);
  const auto slot = static_cast<size_t>(stage.stage_pos.pos_no - 1);
  if (field >= Fields_.size()) return false;
  const auto& slots = Fields_[field]->object().children();
  if (slot >= slots.size()) return false;
  StageSign::Create(*slots[slot], stage, did_tap);
  return true;
}

// 0 shows the whole world; at 1 the field has replaced it.
void PuzzleMap::ShowBetween(float share) {
  constexpr float kNear = 3;
  const Vec3 field = FieldButtons_[static_cast<size_t>(field_no_ - 1)]->object().position();
  const float scale = 1 + (kNear - 1) * share;
  Object& world = World_->object();
  world.SetScale({scale, scale, 1});
  // Brings the field to the centre in a straight line. A button at x = 100 and a share of 0.5 give
  // scale 2 and offset -150, so it appears at 50; at share 1 it is at 0.
  world.SetPosition({-kNear * share * field.x, -kNear * share * field.y, 0});
  world.SetAlpha(1 - share);
  world.SetActive(share < 1);
  Field().SetAlpha(share);
  Field().SetActive(share > 0);
}

Routine PuzzleMap::Zoom(float from, float to) {
  constexpr float kSeconds = 0.8f;
  const ButtonsHeld held;
  for (float time = 0; time < kSeconds; time += TheClock().Delta()) {
    ShowBetween(from + (to - from) * time / kSeconds);
    co_await NextFrame();
  }
  // The loop stops short of the end, so the last step is set exactly.
  ShowBetween(to);
}

Routine PuzzleMap::MoveWorldMapToField(int field_no) {
  field_no_ = field_no;
  co_await Zoom(0, 1);
}

Routine PuzzleMap::MoveFieldToWorldMap() {
  co_await Zoom(1, 0);
  // Cleared only now, because zooming out still needs the field.
  field_no_ = 0;
}

void PuzzleMap::MoveWorldMapToFieldSkip(int field_no) {
  field_no_ = field_no;
  ShowBetween(1);
}

}  // namespace game
