#pragma once
// The partner on the puzzle's result.

#include <memory>

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/rarity_star.h"

namespace game {

class CharacterData;
struct PuzzleResultModel;

// Shows the experience grow, and what the partner has to say.
class PuzzleResultPartner : public Component {
 public:
  static void Describe(Description& d);

  // From the card of before the game to the one of now.
  void Init(const PuzzleResultModel& played);

  // One step of the experience's way; false when it is there. Each new level is celebrated, unless the player
  // is in a hurry.
  bool GainExp(float delta, bool isSkiped);
  bool HasLevelUp() const;
  void ShowExpAdd() { LblExpAdd_->object().SetActive(true); }

  void ShowComment() { LblCharaComment_->object().SetActive(true); }
  void PlayVoice() const;

 private:
  void ShowLevel();

  std::shared_ptr<CharacterData> before_, after_;
  int nowDispLevel_ = 0;
  float nowDispExp_ = 0;  // share of the level
  int line_ = 0;          // of the comment

  Ref<UISpriteAssetBundle> SpCharaIcon_;
  Ref<RarityStar> Rarity_;
  Ref<Label> LblLevelNum_, LblCharaComment_, LblExpAdd_;
  Ref<Sprite> SpExpBar_;
  Ref<Object> LevelUp_;
};

}  // namespace game
