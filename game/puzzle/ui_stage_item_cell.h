#pragma once
// Cell of an item that can be taken along into the puzzle.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "wire/id.h"

namespace state {
class StageItems;
}
namespace wire {
struct ItemPuzzle;
}
namespace game {

// Shows how many the player has, or what one costs. Pale and without a button where it would do nothing.
class UIStageItemCell : public Component {
 public:
  wire::Id<wire::ItemPuzzle> ItemId() const { return static_cast<uint64_t>(ItemId_); }
  void Show(const state::StageItems& items);

 private:
  FIELDS(int, ItemId_) = 0;
  FIELDS(Ref<UISpriteAssetBundle>, Icon_);
  FIELDS(Ref<Label>, LabelName_, LabelCount_);
  FIELDS(Ref<Object>, Tick_, FriendPoint_);
};

}  // namespace game
