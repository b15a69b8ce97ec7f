#pragma once
// What the player takes along into a game of the puzzle.

#include <cstdint>
#include <set>
#include <string>

#include "state/puzzle/puzzle_stage_master_data.h"

namespace wire {
struct ItemPuzzle;
}

namespace state {

// The chosen items. Those that the player doesn't own are bought when the game begins, for friend points.
class StageItems {
 public:
  StageItems() = default;
  explicit StageItems(const PuzzleStageMasterData& stage);

  // Whether it does anything at the place: more seconds don't help where chains are counted.
  bool IsOfUse(wire::Id<wire::ItemPuzzle> item_id) const;
  // Takes an item along, or leaves it here again. False if there are too few friend points for it.
  bool Toggle(wire::Id<wire::ItemPuzzle> item_id);
  bool IsChosen(wire::Id<wire::ItemPuzzle> item_id) const { return chosen_.contains(item_id); }

  const std::set<wire::Id<wire::ItemPuzzle>>& Chosen() const { return chosen_; }
  // As the server reads them: "[1,3]".
  std::string Text() const;
  // What has to be paid for them.
  int FriendPoints() const;

  // The friend points that an item costs now; 0 if the player owns one.
  static int PriceOf(wire::Id<wire::ItemPuzzle> item_id);

 private:
  bool counts_chains_ = false;
  std::set<wire::Id<wire::ItemPuzzle>> chosen_;
};

}  // namespace state
