#pragma once
// The items that the player takes into a puzzle game.

#include <set>
#include <string>

#include "state/puzzle/puzzle_stage.h"

namespace wire {
struct ItemPuzzle;
}

namespace state {

// The chosen items. Those that the player doesn't own are bought when the game begins, for friend points.
class StageItems {
 public:
  StageItems() = default;
  explicit StageItems(const PuzzleStage& stage);

  // Whether an item helps on this stage: more seconds don't where chains are counted.
  bool IsOfUse(wire::Id<wire::ItemPuzzle> item_id) const;
  // Selects or deselects an item. False if the player has too few friend points for it.
  bool Toggle(wire::Id<wire::ItemPuzzle> item_id);
  bool IsChosen(wire::Id<wire::ItemPuzzle> item_id) const { return chosen_.contains(item_id); }

  const std::set<wire::Id<wire::ItemPuzzle>>& Chosen() const { return chosen_; }
  // The ids in the server's format: "[1,3]".
  std::string Text() const;
  // The friend points to pay for them.
  int FriendPoints() const;

  // The current price of an item in friend points; 0 if the player owns one.
  static int PriceOf(wire::Id<wire::ItemPuzzle> item_id);

 private:
  bool counts_chains_ = false;
  std::set<wire::Id<wire::ItemPuzzle>> chosen_;
};

}  // namespace state
