#pragma once
// The furniture of one café.

#include <memory>
#include <vector>

#include "state/cafe/furniture_data.h"
#include "wire/list.h"

namespace wire {
struct Furniture;
struct User;
struct UserCafe;
}  // namespace wire

namespace state {

class CafeMapInfo;

// How large a café is, what it owns and what stands in it. The player's own is filled by the server's
// replies, and while the layout is edited the map changes the same records; a visited café has one of its
// own, which owns nothing.
class FurnitureInfo {
 public:
  FurnitureInfo() = default;
  // Another player's café.
  FurnitureInfo(int size, uint64_t floor_id, uint64_t wall_id, FurnitureLayoutList items);

  // The floor in squares, and the largest that the café's level allows.
  int floor_width = CafeDefine::kRoomSpaceInitialWidth;
  int floor_height = CafeDefine::kRoomSpaceInitialHeight;
  int max_floor_width = CafeDefine::kRoomSpaceInitialWidth;
  int max_floor_height = CafeDefine::kRoomSpaceInitialHeight;
  int next_need_coins = 50000;  // what the next expansion costs

  // How much may stand in it.
  int max_layout_furniture = 1000;
  int max_layout_table = 1000;
  int max_layout_stove = 1000;
  int max_layout_tray_service = 1;

  uint64_t floor_id = 4000001;
  uint64_t wall_id = 5000000;

  std::vector<FurnitureData> furniture;                          // owned, one for each kind
  FurnitureLayoutList furniture_layout;                          // placed
  std::vector<std::shared_ptr<wire::Furniture>> furniture_shop;  // on offer

  // --- replies ---
  // Size and limits, which follow from the player's level and expansions.
  void UpdateData(const wire::User& user);
  void UpdateDataFloorAndWall(const wire::UserCafe& cafe);
  // What stands there: all of it, or only what has changed.
  void UpdateData(const wire::List<wire::UserCafeFurniture>& user_cafes, bool is_all_update);
  // What is owned.
  void UpdateData(const wire::List<wire::UserFurniture>& user_furnitures, bool is_all_update);
  void UpdateData(const wire::UserFurniture& user_furniture);
  void UpdateShopData(const wire::List<wire::Furniture>& furniture_shop);

  // --- on this side ---
  // A piece was placed while editing, or put away; `is_sale` for one that is still to be bought.
  void CountPlaced(uint64_t furniture_id, bool is_sale);
  void CountPutAway(uint64_t furniture_id, bool is_sale);
  // Back to what the player had before editing; `info` is the copy of the map from then.
  void ResetFurniture(const CafeMapInfo& info);

  // --- the first steps, before the server knows a café ---
  // The player buys and places the chair: until then the café has none, and the shop offers it.
  void TutorialUpdateDataFloorAndWall();
  void TutorialUpdateData(bool with_chair);
  void TutorialUpdateDeploy(bool with_chair);
  void TutorialUpdateDataShop();

  // --- questions ---
  // Null for a kind that isn't owned.
  const FurnitureData* GetFurnitureData(uint64_t furniture_id) const;
  // Null if no such piece stands there.
  std::shared_ptr<FurnitureLayoutData> GetFurnitureLayoutData(uint64_t server_unique_id) const;
  // 0 for a piece that isn't there or isn't saved.
  uint64_t GetServerUniqueId(uint32_t client_unique_id) const;
  // Chairs that have a table.
  int CountChairsWithTable() const;
  // Tables that have a chair: they make guests eat faster.
  int CountTablesWithChair() const;
  // What all that stands there does for the café.
  SpecialEfficacy Efficacy() const;

  // None for id 0 and for unknown kinds.
  static CafeDefine::FurnitureCategory CategoryOf(uint64_t id);
};

}  // namespace state
