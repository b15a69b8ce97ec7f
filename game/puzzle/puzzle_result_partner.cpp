#include "game/puzzle/puzzle_result_partner.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/tween.h"
#include "game/sound/chara_voice_manager.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/character_data.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_result_model.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_cards.h"

namespace game {

void PuzzleResultPartner::Describe(Description& d) {
  d.Fields<&PuzzleResultPartner::SpCharaIcon_, &PuzzleResultPartner::Rarity_,
           &PuzzleResultPartner::LblLevelNum_, &PuzzleResultPartner::LblCharaComment_,
           &PuzzleResultPartner::LblExpAdd_, &PuzzleResultPartner::SpExpBar_,
           &PuzzleResultPartner::LevelUp_>();
}
COMPONENT(PuzzleResultPartner)

void PuzzleResultPartner::Init(const PuzzleResultModel& played) {
  before_ = played.Character;
  after_ = GameDataInfo::Inst().CafeInfo->CharaData->GetMasterData(before_->CharacterId);
  if (!after_) after_ = before_;
  SpCharaIcon_->SetSpriteStageCharaIcon(before_->CharacterAssetId);
  Rarity_->SetRarity(before_->Rarity);
  nowDispLevel_ = before_->Lv;
  nowDispExp_ = before_->GetLvProgress();
  ShowLevel();
  LblExpAdd_->SetText(fmt::format("+{}", played.ExpWon(*after_)));
  const wire::CardWord* comment = master::GetPuzzleResultComment(
      before_->GroupId, static_cast<wire::SymbolDefine::ScoreRank>(played.Rank()));
  line_ = comment ? comment->_rank : played.Rank();
  LblCharaComment_->SetText(comment ? base::Replace(comment->_words, "\\n", "\n") : "");
}

void PuzzleResultPartner::ShowLevel() {
  LblLevelNum_->SetText(fmt::to_string(nowDispLevel_));
  SpExpBar_->SetFill(std::min(nowDispExp_, 1.f));
}

bool PuzzleResultPartner::GainExp(float delta, bool isSkiped) {
  nowDispExp_ += delta * (isSkiped ? 10 : 2);
  const bool is_last_level = nowDispLevel_ == after_->Lv;
  const float end = is_last_level ? after_->GetLvProgress() : 1;
  const bool has_arrived = nowDispExp_ >= end;
  if (has_arrived) nowDispExp_ = is_last_level ? end : 0;
  if (has_arrived && !is_last_level) {
    ++nowDispLevel_;
    if (!isSkiped) {
      LevelUp_->SetActive(true);
      for (Tween* tween : LevelUp_->GetAllBelow<Tween>()) tween->Play();
    }
  }
  ShowLevel();
  return !has_arrived || !is_last_level;
}

bool PuzzleResultPartner::HasLevelUp() const {
  return before_->Lv < after_->Lv;
}

void PuzzleResultPartner::PlayVoice() const {
  CharaVoiceManager::PlayPuzzleRankVoice(after_->CharacterId, line_);
}

}  // namespace game
