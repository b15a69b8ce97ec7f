#pragma once
// The sign of a stage on its field.

#include <functional>
#include <string>

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "game/names.h"
#include "state/common/timer.h"
#include "state/puzzle/puzzle_stage.h"

namespace game {

// Shows the stage's name, or the café level that unlocks it. Signs of an event also show how long it still
// runs, and close when it is over.
class StageSign : public Component {
 public:
  using DidTap = std::function<void(const state::PuzzleStage&)>;

  static StageSign& Create(Object& parent, const state::PuzzleStage& stage, DidTap did_tap);

  // "3日", or "05：07：09" on the last day.
  static std::string TimeLeft(base::Duration rest);

  void OnEnable() override;
  void OnFrame(float delta) override;

 private:
  void Init(const state::PuzzleStage& stage, DidTap did_tap);
  void ShowTimeLeft();
  void SetOpen(bool open);

  FIELDS(Ref<Button>, ButtonStage_);
  FIELDS(Ref<Sprite>, SpriteStage_);
  FIELDS(Ref<Label>, LabelStageName_, LabelReleaseLevel_, LabelLastDate_);
  FIELDS(Ref<Object>, SpriteLastDate_, EventPop_);
  base::DateTime end_;
  state::Timer timer_;
};

}  // namespace game
