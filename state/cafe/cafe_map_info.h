#pragma once
// The floor of the café on show: what stands on which square, and who may stand or walk there.

#include <memory>
#include <optional>
#include <vector>

#include "state/cafe/cafe_map_geometry.h"
#include "state/cafe/furniture_data.h"

namespace state {

class FurnitureInfo;

// Made from a café's furniture, whose records it shares: what is moved, placed and put away here is so in the
// café's records too, until it is saved or taken back. After each change the map is whole again: its squares,
// and which chair belongs to which table. Carpets lie below everything and never stand in the way.
class CafeMapInfo : public CafeMapGeometry {
 public:
  CafeMapInfo(engine::Vec3 starting_point, std::shared_ptr<FurnitureInfo> furniture);
  // The same café with records of its own, to compare with later or to go back to.
  CafeMapInfo Clone() const;

  bool is_edit_mode = false;                    // the layout is being edited
  wire::Id<wire::Furniture> floor_id, wall_id;  // how they look

  // --- what stands there ---
  // In the order in which it was placed.
  const FurniturePieces& PlacedFurniture() const { return placed_; }
  FurniturePieces GetPieces(CafeDefine::Location location) const;
  FurniturePieces GetPieces(CafeDefine::FurnitureCategory category) const;
  // Null if there is no such item.
  std::shared_ptr<FurniturePiece> GetPiece(PieceId piece_id) const;
  // The item on a square, a back wall's included, or null; for the category Carpet the carpet on it.
  FurniturePiece* GetPieceAt(
      Point square, CafeDefine::FurnitureCategory category = CafeDefine::FurnitureCategory::None) const;
  // How near a piece is drawn: before all that stands behind it, and below all that stands on it.
  using CafeMapGeometry::GetFurnitureDepth;
  int GetFurnitureDepth(const FurniturePiece& item) const;
  // What the café owns. Null for a kind that it doesn't.
  const OwnedFurniture* GetOwned(wire::Id<wire::Furniture> kind) const;
  const std::vector<OwnedFurniture>& GetOwned() const;

  // --- changes ---
  // The id for the next piece that is placed. None comes twice before ReadAgain.
  PieceId NextPieceId() const { return next_id_; }
  // Whether an item's footprint may lie there; it never stands in its own way.
  bool CanPlace(PieceId piece_id, CafeDefine::FurnitureCategory category, Point square, int width_x,
                int width_y) const;
  // Places a new item without a test. One from the shop counts as bought.
  void AddPiece(std::shared_ptr<FurniturePiece> layout_data);
  // False, and nothing happens, if it can't stand there.
  bool MovePiece(PieceId piece_id, Point square, state::Direction direction);
  // Turns it to the next side and returns that; None, and nothing happens, if there is no room.
  state::Direction TurnPiece(PieceId piece_id);
  struct Removed {
    wire::Id<wire::Furniture> furniture_id;
    bool is_sell;  // it came from the shop and wasn't paid yet
  };
  std::optional<Removed> RemovePiece(PieceId piece_id);
  // Sets the floor's or the walls' look.
  void SetFloorWall(CafeDefine::FurnitureCategory category, wire::Id<wire::Furniture> furniture_id);
  // The floor has grown at the street: all that stands there is that much further away from it.
  void Grow(int size);
  // Takes over all pieces and both looks from the café's records, after the layout was saved or given up.
  void ReadAgain(std::shared_ptr<FurnitureInfo> furniture);

  // --- chairs and tables ---
  // Whether a table stands before a chair.
  bool HasTable(Point chair, state::Direction direction) const;
  // How a chair would look there: as it does now, but to a table if one is beside it.
  state::Direction FaceTable(Point chair, state::Direction direction) const;
  // A chair is taken, or free again.
  void SetInUse(PieceId piece_id, bool is_in_use);

  // --- walking ---
  // Whether a way may lead over a square: over free ones, what people walk over, and free chairs.
  bool IsPassable(Point square) const;
  // Whether a way may begin or end there: everywhere but in the shop window, the street included.
  bool IsEndOfWay(Point square) const { return !Floor().IsShopWindow(square); }
  // Squares with nothing on them, where somebody may be put; not those of the entrance and the shop window.
  std::vector<Point> GetFreeSquares() const;
  // How somebody stands on a square, the best first: in nobody's way; so that he hides a stove or a counter,
  // is hidden by one, or has a piece right behind his head; or before a low table, which he hides or seems to
  // wear for a bonnet.
  enum class Stand { Well, InTheWay, BeforeTable };
  Stand GetStand(Point square) const;
  // Those of them that lie beside a square.
  std::vector<Point> GetFreeNeighbours(Point square) const;

  // --- what to save: this is the layout as it was, and `now` as it is ---
  bool DiffersFrom(const CafeMapInfo& now) const;
  FurniturePieces AddedIn(const CafeMapInfo& now) const;
  FurniturePieces ChangedIn(const CafeMapInfo& now) const;
  FurniturePieces MissingIn(const CafeMapInfo& now) const;

 private:
  using Squares = std::vector<FurniturePiece*>;

  void Refresh();
  void PairChairs();
  size_t Cell(Point square) const { return square.x + square.y * (floor_width + 1); }
  bool IsFreeSquare(Point square) const;

  std::shared_ptr<FurnitureInfo> furniture_;
  FurniturePieces placed_;
  Squares squares_, carpets_;  // with the back walls; point into placed_
  uint64_t next_id_ = 1;
};

}  // namespace state
