#pragma once
// Who somebody of the staff is: the upper half of the detail screen.

#include "engine/ui/slider.h"
#include "game/cards/clerk_ui_base.h"
#include "game/figures/part_anim_anim_mng.h"

namespace game {

class CharacterData;

// Name, stars and levels, and the small figure, which talks when it is tapped.
class ClerkDetailCharaView : public ClerkUIBase {
 public:
  ClerkDetailCharaView();
  static void Describe(Description& d);

  void Init(std::shared_ptr<CharacterData> card);
  // After news of the same card.
  void UpdateCharaData(std::shared_ptr<CharacterData> card);

  void OnClickCharacter();

 private:
  void UpdateAdventureReadMark();

  Ref<Progress> ProgressLevel_, ProgressLevelIntimacy_;
  Ref<PartAnimAnimMng> CharaSD_;
  std::shared_ptr<CharacterData> card_;
  std::shared_ptr<void> hears_read_;
};

}  // namespace game
