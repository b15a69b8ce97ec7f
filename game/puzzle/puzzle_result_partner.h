#pragma once
// The partner on the puzzle's result.

#include <memory>

#include "engine/draw/label.h"
#include "game/assets/bundle_sprite.h"
#include "game/uikit/rarity_stars.h"

namespace state {
class Card;
struct FinishedPuzzle;
}  // namespace state
namespace game {

// Shows the exp grow, and the partner's comment.
class PuzzleResultPartner : public Component {
 public:
  // Compares the card from before the game with the current one.
  void Init(const state::FinishedPuzzle& played);

  // Adds exp for one frame; false when all of it is added. Celebrates each new level, unless `is_skipped`.
  bool GainExp(float delta, bool is_skipped);
  bool HasLevelUp() const;
  void ShowExpAdd() { LabelExpAdd_->object().SetActive(true); }

  void ShowComment() { LabelCharacterComment_->object().SetActive(true); }
  void PlayVoice() const;

 private:
  void ShowLevel();

  std::shared_ptr<state::Card> before_, after_;
  int shown_level_ = 0;
  float shown_exp_ = 0;  // share of the level
  int line_ = 0;         // of the comment

  FIELDS(Ref<BundleSprite>, SpriteCharacterIcon_);
  FIELDS(Ref<RarityStars>, Rarity_);
  FIELDS(Ref<Label>, LabelLevelNum_, LabelCharacterComment_, LabelExpAdd_);
  FIELDS(Ref<Sprite>, SpriteExpBar_);
  FIELDS(Ref<Object>, LevelUp_);
};

}  // namespace game
