/*
 * Shows the partner's card as it was before the game and lets its level and exp grow to those of
 * the current card. Init takes both cards and has to come first. GainExp is then called once a
 * frame until it returns false, while shown_level_ and shown_exp_ hold what is on screen.
 */
#include "game/puzzle/puzzle_result_partner.h"

#include <fmt/format.h>

#include <algorithm>

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/tween.h"
#include "game/sound/character_voices.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/puzzle/finished_puzzle.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_cards.h"

namespace game {

COMPONENT(PuzzleResultPartner)

void PuzzleResultPartner::Init(const state::FinishedPuzzle& played) {
  before_ = played.card;
  after_ = state::ThePlayer().cafe->cards->FindCardByMasterId(before_->card_id);
  // Without a current card the old one stands in, so the animation has nothing to add.
  if (!after_) after_ = before_;
  SpriteCharacterIcon_->SetSpriteStageCharacterIcon(before_->character_asset_id);
  Rarity_->SetRarity(before_->rarity);
  shown_level_ = before_->level;
  shown_exp_ = before_->GetLevelProgress();
  ShowLevel();
  LabelExpAdd_->SetText(fmt::format("+{}", played.ExpWon(*after_)));
  const wire::CardWord* comment =
      state::master::FindPuzzleResultComment(before_->clerk_id, static_cast<wire::ScoreRank>(played.Rank()));
  // The voice uses the rank stored with the comment, or the played rank if there is no comment.
  line_ = comment ? comment->_rank : played.Rank();
  // The text holds a backslash and an n where a line should break.
  LabelCharacterComment_->SetText(comment ? base::Replace(comment->_words, "\\n", "\n") : "");
}

void PuzzleResultPartner::ShowLevel() {
  LabelLevelNum_->SetText(fmt::to_string(shown_level_));
  SpriteExpBar_->SetFill(std::min(shown_exp_, 1.f));
}

bool PuzzleResultPartner::GainExp(float delta, bool is_skipped) {
  // In shares of a level per second: a full bar takes half a second, or a tenth when skipped.
  shown_exp_ += delta * (is_skipped ? 10 : 2);
  const bool is_last_level = shown_level_ == after_->level;
  // Below the last level the bar runs until it is full, then the next level starts from 0.
  const float end = is_last_level ? after_->GetLevelProgress() : 1;
  const bool has_arrived = shown_exp_ >= end;
  if (has_arrived) shown_exp_ = is_last_level ? end : 0;
  if (has_arrived && !is_last_level) {
    ++shown_level_;
    if (!is_skipped) {
      LevelUp_->SetActive(true);
      for (Tween* tween : LevelUp_->GetAllBelow<Tween>()) tween->Play();
    }
  }
  ShowLevel();
  // From level 3 to 5 this stays true through 3 and 4 and turns false once the bar arrives in 5.
  // With nothing to gain, the first call overshoots, is set back to the end and returns false.
  return !has_arrived || !is_last_level;
}

bool PuzzleResultPartner::HasLevelUp() const {
  return before_->level < after_->level;
}

void PuzzleResultPartner::PlayVoice() const {
  CharacterVoices::PlayPuzzleRankVoice(after_->card_id, line_);
}

}  // namespace game
