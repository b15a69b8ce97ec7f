#pragma once
// The partner on the puzzle's result.

#include <memory>

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/rarity_star.h"

namespace state {
class CardData;
struct PuzzleResultModel;
}  // namespace state
namespace game {

// Shows the experience grow, and what the partner has to say.
class PuzzleResultPartner : public Component {
 public:
  // From the card of before the game to the one of now.
  void Init(const state::PuzzleResultModel& played);

  // One step of the experience's way; false when it is there. Each new level is celebrated, unless the player
  // is in a hurry.
  bool GainExp(float delta, bool is_skipped);
  bool HasLevelUp() const;
  void ShowExpAdd() { LabelExpAdd_->object().SetActive(true); }

  void ShowComment() { LabelCharacterComment_->object().SetActive(true); }
  void PlayVoice() const;

 private:
  void ShowLevel();

  std::shared_ptr<state::CardData> before_, after_;
  int now_display_level_ = 0;
  float now_display_exp_ = 0;  // share of the level
  int line_ = 0;               // of the comment

  FIELDS(Ref<UISpriteAssetBundle>, SpriteCharacterIcon_);
  FIELDS(Ref<RarityStar>, Rarity_);
  FIELDS(Ref<Label>, LabelLevelNum_, LabelCharacterComment_, LabelExpAdd_);
  FIELDS(Ref<Sprite>, SpriteExpBar_);
  FIELDS(Ref<Object>, LevelUp_);
};

}  // namespace game
