#pragma once
// The upper half of the detail screen: the clerk.

#include "engine/object/description.h"
#include "engine/ui/slider.h"
#include "game/cards/clerk_card_base.h"
#include "game/figures/part_animation_manager.h"

namespace state {
class CardData;
}
namespace game {

// Name, stars and levels, and the small figure, which talks when it is tapped.
class ClerkDetailCharacterView : public ClerkCardBase {
 public:
  ClerkDetailCharacterView();

  // Shows the first card. Call it only once.
  void Show(std::shared_ptr<state::CardData> card);
  // Shows a newer record of the same card.
  void UpdateCard(std::shared_ptr<state::CardData> card);

  HANDLER(OnClickCharacter);

 private:
  void UpdateAdventureReadMark();

  FIELDS(Ref<Progress>, ProgressLevel_, ProgressLevelFriendship_);
  FIELDS(Ref<PartAnimationManager>, CharacterSd_);
  std::shared_ptr<state::CardData> card_;
  std::shared_ptr<void> hears_read_;
};

}  // namespace game
