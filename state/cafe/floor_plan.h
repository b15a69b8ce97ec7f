#pragma once
// The floor of the café on show: what is on each square, and where characters may stand or walk.

#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "state/cafe/cafe_map_geometry.h"
#include "state/cafe/furniture.h"

namespace state {

class Furnishings;

// Shares the records of a café's furniture: moving, placing and removing here changes those records too,
// until the layout is saved or reset. Each change also updates the squares and the pairs of chairs and
// tables. Carpets lie below everything and block nothing.
class FloorPlan : public CafeMapGeometry {
 public:
  FloorPlan(engine::Vec3 starting_point, std::shared_ptr<Furnishings> furniture);
  // A copy with records of its own, to compare with later or to return to.
  FloorPlan Clone() const;

  bool is_edit_mode = false;                    // the layout is being edited
  wire::Id<wire::Furniture> floor_id, wall_id;  // their kinds

  // --- what stands there ---
  // In the order of placing.
  const FurniturePieces& PlacedFurniture() const { return placed_; }
  FurniturePieces GetPieces(FurnitureSource source) const;
  FurniturePieces GetPieces(FurnitureCategory category) const;
  // Null if there is no such item.
  std::shared_ptr<FurniturePiece> FindPiece(PieceId piece_id) const;
  // The item on a square, also on a back wall's; null if there is none. For carpets, pass the category
  // Carpet.
  FurniturePiece* FindPieceAt(Point square, FurnitureCategory category = FurnitureCategory::None) const;
  // The drawing depth of a piece: in front of everything behind it, and below everything on it.
  using CafeMapGeometry::GetFurnitureDepth;
  int GetFurnitureDepth(const FurniturePiece& item) const;
  // The furniture that the café owns. Null for a kind that it doesn't own.
  const OwnedFurniture* FindOwned(wire::Id<wire::Furniture> kind) const;
  const std::vector<OwnedFurniture>& GetOwned() const;

  // --- changes ---
  // The id for the next new piece. No id is used twice before ReadAgain.
  PieceId NextPieceId() const { return next_id_; }
  // Whether an item fits there. The item itself doesn't count as an obstacle.
  bool CanPlace(PieceId piece_id, FurnitureCategory category, Point square, int width_x, int width_y) const;
  // Places a new item without calling CanPlace. One from the shop counts as bought.
  void AddPiece(std::shared_ptr<FurniturePiece> piece);
  // Returns false and does nothing if the item doesn't fit there.
  bool MovePiece(PieceId piece_id, Point square, state::Direction direction);
  // Turns it by a quarter and returns the new direction. Does nothing and returns None if there is no room.
  state::Direction TurnPiece(PieceId piece_id);
  struct Removed {
    wire::Id<wire::Furniture> furniture_id;
    bool is_unpaid;  // it came from the shop and wasn't paid yet
  };
  std::optional<Removed> RemovePiece(PieceId piece_id);
  // Sets the floor's or the walls' look.
  void SetFloorWall(FurnitureCategory category, wire::Id<wire::Furniture> furniture_id);
  // The floor has grown on the street's side: moves everything away from the street accordingly.
  void Grow(int size);
  // Reloads pieces, floor and wall from the café's records, after the layout was saved or given up.
  void ReadAgain(std::shared_ptr<Furnishings> furniture);

  // --- chairs and tables ---
  // Whether there is a table in front of a chair.
  bool HasTable(Point chair, state::Direction direction) const;
  // The direction for a chair on this square: towards a table in front of it or else beside it, otherwise
  // unchanged.
  state::Direction FaceTable(Point chair, state::Direction direction) const;
  // Marks a chair as taken or free.
  void SetInUse(PieceId piece_id, bool is_in_use);

  // --- walking ---
  // Whether a path may cross a square: it is empty, or holds a free chair or a piece to walk over.
  bool IsPassable(Point square) const;
  // Whether a path may begin or end there: anywhere, even in the street, but not in the shop window.
  bool IsEndOfWay(Point square) const { return !Floor().IsShopWindow(square); }
  // Empty squares where a character can be placed; not the entrance or the shop window.
  std::vector<Point> GetFreeSquares() const;
  // How good a square is to stand on, the best first. InTheWay: the character would hide a stove or a
  // counter, be hidden by one, or have furniture right behind their head. BeforeTable: they would hide a low
  // table, or seem to wear it as a hat.
  enum class Stand { Well, InTheWay, BeforeTable };
  Stand GetStand(Point square) const;
  // The free squares beside a square.
  std::vector<Point> GetFreeNeighbours(Point square) const;

  // --- changes to save: this is the old layout, `now` the current one ---
  bool DiffersFrom(const FloorPlan& now) const;
  FurniturePieces AddedIn(const FloorPlan& now) const;
  FurniturePieces ChangedIn(const FloorPlan& now) const;
  FurniturePieces MissingIn(const FloorPlan& now) const;

 private:
  using Squares = std::vector<FurniturePiece*>;

  void Refresh();
  void PairChairs();
  size_t Cell(Point square) const { return square.x + square.y * (floor_width + 1); }
  bool IsFreeSquare(Point square) const;

  std::shared_ptr<Furnishings> furniture_;
  FurniturePieces placed_;
  Squares squares_, carpets_;  // with the back walls; point into placed_
  uint64_t next_id_ = 1;
};

}  // namespace state
