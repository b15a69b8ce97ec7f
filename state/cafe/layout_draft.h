#pragma once
// Editing the café's layout: where furniture can be placed, what it costs, and how to undo it.

#include <cstdint>
#include <optional>
#include <vector>

#include "base/ticks.h"
#include "state/cafe/floor_plan.h"

namespace state {

// One session of editing the player's café. Every change applies to the map at once, but nothing is bought or
// lost before the layout is saved.
class LayoutDraft {
 public:
  // `map` is the one on the screen. It must outlive this.
  explicit LayoutDraft(FloorPlan& map) : map_(map), saved_(map.Clone()) {}

  // --- the list of furniture ---
  FurnitureMainTab main_tab = FurnitureMainTab::Stock;
  // Filters of the list: one kind only, or new furniture only.
  FurnitureCategory sub_tab = FurnitureCategory::None;
  bool is_new = false;
  // The player taps a kind, or "new". A second tap removes the filter.
  void SelectSubTab(bool is_new, FurnitureCategory kind);
  std::vector<FurnitureOffer> Offers() const;
  // The end of the event whose furniture is for sale; nullopt if there is none.
  std::optional<base::DateTime> FindLimitEnd() const;

  // --- changes ---
  // Where a dragged piece would be placed, and its direction: chairs turn to tables, pictures to their wall.
  struct Spot {
    Point square;
    state::Direction direction = state::Direction::Top;
    // Why it can't stand there, or None.
    PlaceError error = PlaceError::None;
  };
  // `piece_id`: the piece to move; 0 for a new one. `direction`: its current direction.
  Spot FindSpot(const FurnitureKind& kind, PieceId piece_id, engine::Vec2 place, Direction direction) const;
  // Places a new piece, from the stock if there is one left. Floors and walls replace the old ones.
  void Place(const FurnitureKind& kind, const Spot& spot);
  // Whether a piece holds cookings or dishes that would be lost if it were put away.
  bool HoldsDishes(const FurniturePiece& item) const;
  // The floor has grown: moves everything on it.
  void Grow();

  // --- what must still be paid ---
  struct Purchase {
    FurnitureKind furniture;
    int count;
  };
  // Furniture in the order of placing, then the wall, then the floor.
  std::vector<Purchase> Purchases() const;
  struct Cost {
    int64_t coin = 0, gem = 0;
  };
  // Nothing in the first tutorial: its chair is a present.
  Cost TotalCost() const;

  // --- expansions of the floor ---
  // How many more expansions the café's level allows.
  static int ExpansionsLeft();
  static int ExpansionPrice();

  // The café level that allows one more table, stove or counter or, for PutUnableBySpace, one more expansion;
  // nullopt if there is none.
  static std::optional<int> LevelFor(PlaceError error);

  // --- saving and undoing ---
  bool IsChanged() const { return saved_.DiffersFrom(map_); }
  // For the request: the pieces that were moved, added and removed.
  FurniturePieces Moved() const { return saved_.ChangedIn(map_); }
  FurniturePieces Added() const { return saved_.AddedIn(map_); }
  FurniturePieces Deleted() const { return saved_.MissingIn(map_); }
  // Call it after a save or an exchange, when the player's records are the server's again. ResetFurniture
  // returns to this state.
  void Accept();
  // Restores the state of the last Accept.
  void ResetFurniture();

 private:
  bool IsOffered(const wire::Furniture& kind, const OwnedFurniture* owned) const;
  PlaceError CheckLimits(FurnitureCategory category) const;

  FloorPlan& map_;
  FloorPlan saved_;
};

}  // namespace state
