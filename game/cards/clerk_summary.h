#pragma once
// The upper half of the detail screen: the clerk.

#include <memory>

#include "engine/object/description.h"
#include "engine/ui/slider.h"
#include "game/cards/clerk_card_base.h"
#include "game/figures/character_figure.h"

namespace state {
class Card;
}
namespace game {

// Name, stars and levels, and the small figure, which talks when it is tapped.
class ClerkSummary : public ClerkCardBase {
 public:
  ClerkSummary();

  // Shows the first card. Call it only once.
  void Show(std::shared_ptr<state::Card> card);
  // Shows a newer record of the same card.
  void UpdateCard(std::shared_ptr<state::Card> card);

  HANDLER(OnCharacter);

 private:
  void UpdateAdventureReadMark();

  FIELDS(Ref<Progress>, ProgressLevel_, ProgressLevelFriendship_);
  FIELDS(Ref<CharacterFigure>, CharacterSd_);
  std::shared_ptr<state::Card> card_;
  std::shared_ptr<void> hears_read_;
};

}  // namespace game
