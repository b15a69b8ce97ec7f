#pragma once
// The furniture of one café.

#include <memory>
#include <vector>

#include "state/cafe/furniture.h"
#include "wire/list.h"

namespace wire {
struct Furniture;
struct User;
struct UserCafe;
}  // namespace wire

namespace state {

class FloorPlan;

// The size of a café, the furniture that it owns, and what is placed in it. The player's own is updated by
// the server's replies and, while the layout is edited, by FloorPlan. A visited café has an object of its
// own, which owns nothing.
class Furnishings {
 public:
  Furnishings() = default;
  // Another player's café.
  Furnishings(int size, wire::Id<wire::Furniture> floor_id, wire::Id<wire::Furniture> wall_id,
              FurniturePieces items);

  // The floor in squares, and the largest that the café's level allows.
  int floor_width = kRoomSpaceInitialWidth;
  int floor_height = kRoomSpaceInitialHeight;
  int max_floor_width = kRoomSpaceInitialWidth;
  int max_floor_height = kRoomSpaceInitialHeight;
  int next_need_coins = 50000;  // what the next expansion costs

  // The highest numbers of placed pieces.
  int max_layout_furniture = 1000;
  int max_layout_table = 1000;
  int max_layout_stove = 1000;
  int max_layout_tray_service = 1;

  wire::Id<wire::Furniture> floor_id = 4000001, wall_id = 5000000;  // their kinds

  std::vector<OwnedFurniture> stock;                   // one for each kind
  FurniturePieces pieces;                              // what stands there
  int tables_with_chair = 0;                           // in the saved layout: they make customers eat faster
  std::vector<std::shared_ptr<wire::Furniture>> shop;  // what can be bought

  // --- replies ---
  // Size and limits, which follow from the player's level and expansions.
  void Update(const wire::User& user);
  void UpdateFloorAndWall(const wire::UserCafe& cafe);
  // Replaces all placed pieces.
  void ReplacePieces(const wire::List<wire::UserCafeFurniture>& saved_pieces);
  // ReplaceOwned sets everything that the café owns, MergeOwned only the kinds in the list.
  void ReplaceOwned(const wire::List<wire::UserFurniture>& owned);
  void MergeOwned(const wire::List<wire::UserFurniture>& owned);
  void UpdateShop(const wire::List<wire::Furniture>& shop);

  // --- local changes ---
  // Count a piece that was placed or put away while editing; `is_to_buy` means that it isn't paid yet.
  void CountPlaced(wire::Id<wire::Furniture> furniture_id, bool is_to_buy);
  void CountPutAway(wire::Id<wire::Furniture> furniture_id, bool is_to_buy);
  // Restores the furniture from before editing; `before` is the copy of the map made then.
  void ResetFurniture(const FloorPlan& before);

  // --- the first tutorial, before the server has a café ---
  // The player buys and places one chair in the tutorial; `with_chair` tells whether it is there yet.
  void TutorialUpdateFloorAndWall();
  void TutorialUpdate(bool with_chair);
  void TutorialUpdateDeploy(bool with_chair);
  void TutorialUpdateShop();

  // --- queries ---
  // Null for a kind that isn't owned.
  const OwnedFurniture* FindOwned(wire::Id<wire::Furniture> furniture_id) const;
  // Null if no such piece is placed.
  std::shared_ptr<FurniturePiece> FindPiece(wire::Id<wire::UserCafeFurniture> saved_id) const;
  // Chairs that have a table.
  int CountChairsWithTable() const;
  // The effects of all placed pieces together.
  SpecialEfficacy Efficacy() const;

  // None for id 0 and for unknown kinds.
  static FurnitureCategory CategoryOf(wire::Id<wire::Furniture> id);
};

}  // namespace state
