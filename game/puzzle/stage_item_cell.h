#pragma once
// Cell of an item for the puzzle.

#include <cstdint>

#include "engine/draw/label.h"
#include "game/assets/bundle_sprite.h"
#include "wire/id.h"

namespace state {
class StageItems;
}
namespace wire {
struct ItemPuzzle;
}
namespace game {

// Shows how many the player has, or the price of one. Faint and disabled if it has no use on this stage.
class StageItemCell : public Component {
 public:
  wire::Id<wire::ItemPuzzle> ItemId() const { return static_cast<uint64_t>(ItemId_); }
  void Show(const state::StageItems& items);

 private:
  FIELDS(int, ItemId_) = 0;
  FIELDS(Ref<BundleSprite>, Icon_);
  FIELDS(Ref<Label>, LabelName_, LabelCount_);
  FIELDS(Ref<Object>, Tick_, FriendPoint_);
};

}  // namespace game
