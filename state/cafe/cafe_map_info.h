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

  bool is_edit_mode = false;  // the layout is being edited
  uint64_t floor_id = 0;      // furniture ids of the floor's and the walls' looks
  uint64_t wall_id = 0;

  // --- what stands there ---
  // In the order in which it was placed.
  const FurnitureLayoutList& PlacedFurniture() const { return placed_; }
  FurnitureLayoutList GetFurnitureLayoutList(CafeDefine::Location location) const;
  FurnitureLayoutList GetFurnitureLayoutList(CafeDefine::FurnitureCategory category) const;
  // Null if there is no such item.
  std::shared_ptr<FurnitureLayoutData> GetFurnitureLayout(uint32_t unique_index) const;
  // The item on a square, a back wall's included, or null; for the category Carpet the carpet on it.
  FurnitureLayoutData* GetFurnitureAt(
      Point square, CafeDefine::FurnitureCategory category = CafeDefine::FurnitureCategory::None) const;
  using CafeMapGeometry::GetSquarePosition;
  // Where an item stands; the map's origin if there is no such item.
  engine::Vec3 GetSquarePosition(uint32_t unique_index) const;
  // How near a piece is drawn: before all that stands behind it, and below all that stands on it.
  using CafeMapGeometry::GetFurnitureDepth;
  int GetFurnitureDepth(const FurnitureLayoutData& item) const;
  // What the café owns. Null for a kind that it doesn't.
  const FurnitureData* GetFurniture(uint64_t furniture_id) const;
  const std::vector<FurnitureData>& GetFurnitureList() const;

  // --- changes ---
  // The number for the next item that is placed. None comes twice before the layout is read again.
  uint32_t NextUniqueIndex() const { return next_id_; }
  // Whether an item's footprint may lie there; it never stands in its own way.
  bool CanPlace(uint32_t unique_index, CafeDefine::FurnitureCategory category, Point square, int width_x,
                int width_y) const;
  // Places a new item without a test. One from the shop counts as bought.
  void AddFurnitureLayout(std::shared_ptr<FurnitureLayoutData> layout_data);
  // False, and nothing happens, if it can't stand there.
  bool MoveFurniture(uint32_t unique_index, Point square, state::Direction direction);
  // Turns it to the next side and returns that; None, and nothing happens, if there is no room.
  state::Direction TurnFurniture(uint32_t unique_index);
  struct Removed {
    uint64_t furniture_id;
    bool is_sell;  // it was from the shop and not yet paid
  };
  std::optional<Removed> RemoveFurnitureLayout(uint32_t unique_index);
  // Sets the floor's or the walls' look.
  void SetFloorWall(CafeDefine::FurnitureCategory category, uint64_t furniture_id);
  // The floor has grown at the street: all that stands there is that much further away from it.
  void Grow(int size);
  // Reads all furniture and both looks again, after they were saved.
  void UpdateLayoutFurnitureInfo(std::shared_ptr<FurnitureInfo> furniture);

  // --- chairs and tables ---
  // Whether a table stands before a chair.
  bool HasTable(Point chair, state::Direction direction) const;
  // How a chair would look there: as it does now, but to a table if one is beside it.
  state::Direction FaceTable(Point chair, state::Direction direction) const;
  // A chair is taken, or free again.
  void SetInUse(uint32_t unique_index, bool is_in_use);
  // The squares around a footprint, column by column; without the corners for four directions. Some may lie
  // outside the floor.
  static std::vector<Point> GetAroundPlacePoint(bool is_four_direction, Point square, int width_x,
                                                int width_y);

  // --- walking ---
  // Whether a square belongs to the floor; who is forced may leave it.
  bool IsOnFloor(int point_x, int point_y, bool is_force_passing) const;
  // Whether one may walk there: free squares, what people walk over, and free chairs. Who is forced walks
  // through everything but the shop window.
  bool IsPassable(int point_x, int point_y, bool is_force_passing) const;
  // Squares with nothing on them, where somebody may be put; not those of the entrance and the shop window.
  std::vector<Point> GetFreeSquares() const;
  // How somebody stands on a square, the best first: in nobody's way; so that he hides a stove or a counter,
  // is hidden by one, or has a piece right behind his head; or before a low table, which he hides or seems to
  // wear for a bonnet.
  enum class Stand { Well, InTheWay, BeforeTable };
  Stand GetStand(Point square) const;
  // Those of them that lie beside a square.
  std::vector<Point> GetFreeNeighbours(Point square) const;

  // --- what to save; this is the layout as it was, the other one as it is now ---
  bool DiffersFrom(const CafeMapInfo& target_info) const;  // true if they differ
  FurnitureLayoutList GetAddLayoutList(const CafeMapInfo& target_info) const;
  FurnitureLayoutList GetUpdateLayoutList(const CafeMapInfo& target_info) const;
  FurnitureLayoutList GetDeleteLayoutList(const CafeMapInfo& target_info) const;

 private:
  using Squares = std::vector<FurnitureLayoutData*>;

  void Refresh();
  void PairChairs();
  size_t Cell(Point square) const { return square.x + square.y * (floor_width + 1); }
  bool IsFreeSquare(Point square) const;

  std::shared_ptr<FurnitureInfo> furniture_;
  FurnitureLayoutList placed_;
  Squares squares_, carpets_;  // with the back walls; point into placed_
  uint32_t next_id_ = 1;
};

}  // namespace state
