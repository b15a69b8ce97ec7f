#pragma once
// Prizes in lists.

#include <vector>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "state/gacha/gacha.h"

namespace wire {
struct Card;
}  // namespace wire

namespace game {

// A prize with its stars.
class PrizeIcon : public Component {
 public:
  // Both create an icon below `parent`. This one shows a possible prize and its odds.
  static void Create(const state::GachaOdds& odds, Object& parent);
  // Shows a prize that was drawn, or the crystal that it became. A tap on a new clerk plays their story.
  static void Create(const state::GachaPrize& prize, Object& parent);

  HANDLER(OnStory) { Start(ReadStory()); }

 private:
  Routine ReadStory();
  void ShowItem(const state::GachaItem& item);

  FIELDS(Ref<BundleSprite>, Character_, Furniture_, Clothes_, Item_);
  FIELDS(Ref<Grid>, StarGrid_);
  FIELDS(std::vector<Ref<Object>>, Stars_);
  FIELDS(Ref<Object>, NewMark_, StoryMark_);
  FIELDS(Ref<Label>, Rate_);
  wire::Id<wire::Card> clerk_;  // whose story can be read
};

}  // namespace game
