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

namespace game {

class CafeMapInfo;

// How large a café is, what it owns and what stands in it. The player's own is filled by the server's
// replies, and while the layout is edited the map changes the same records; a visited café has one of its
// own, which owns nothing.
class FurnitureInfo {
 public:
  FurnitureInfo() = default;
  // Another player's café.
  FurnitureInfo(int size, uint64_t floorId, uint64_t wallId, FurnitureLayoutList items);

  // The floor in squares, and the largest that the café's level allows.
  int UserReleaseHorizontal = CafeDefine::RoomSpaceInitialWidth;
  int UserReleaseVertical = CafeDefine::RoomSpaceInitialHeight;
  int MaxHorizontal = CafeDefine::RoomSpaceInitialWidth;
  int MaxVertical = CafeDefine::RoomSpaceInitialHeight;
  int NextNeedCoins = 50000;  // what the next expansion costs

  // How much may stand in it.
  int MaxLayoutFurniture = 1000;
  int MaxLayoutTable = 1000;
  int MaxLayoutStove = 1000;
  int MaxLayoutTrayService = 1;

  uint64_t FloorId = 4000001;
  uint64_t WallId = 5000000;

  std::vector<FurnitureData> Furniture;                         // owned, one for each kind
  FurnitureLayoutList FurnitureLayout;                          // placed
  std::vector<std::shared_ptr<wire::Furniture>> FurnitureShop;  // on offer

  // --- replies ---
  // Size and limits, which follow from the player's level and expansions.
  void UpdateData(const wire::User& user);
  void UpdateDataFloorAndWall(const wire::UserCafe& cafe);
  // What stands there: all of it, or only what has changed.
  void UpdateData(const wire::List<wire::UserCafeFurniture>& userCafes, bool isAllUpdate);
  // What is owned.
  void UpdateData(const wire::List<wire::UserFurniture>& userFurnitures, bool isAllUpdate);
  void UpdateData(const wire::UserFurniture& userFurniture);
  void UpdateShopData(const wire::List<wire::Furniture>& furnitureShop);

  // --- on this side ---
  // A piece was placed while editing, or put away; `isSale` for one that is still to be bought.
  void CountPlaced(uint64_t furnitureId, bool isSale);
  void CountPutAway(uint64_t furnitureId, bool isSale);
  // Back to what the player had before editing; `info` is the copy of the map from then.
  void ResetFurniture(const CafeMapInfo& info);

  // --- the first steps, before the server knows a café ---
  // The player buys and places the chair: until then the café has none, and the shop offers it.
  void TutorialUpdateDataFloorAndWall();
  void TutorialUpdateData(bool withChair);
  void TutorialUpdateDeploy(bool withChair);
  void TutorialUpdateDataShop();

  // --- questions ---
  // Null for a kind that isn't owned.
  const FurnitureData* GetFurnitureData(uint64_t furnitureId) const;
  // Null if no such piece stands there.
  std::shared_ptr<FurnitureLayoutData> GetFurnitureLayoutData(uint64_t serverUniqueId) const;
  // 0 for a piece that isn't there or isn't saved.
  uint64_t GetServerUniqueId(uint32_t clientUniqueId) const;
  // Chairs that have a table.
  int CountChairValid() const;
  // Tables that have a chair: they make guests eat faster.
  int CountTableValid() const;
  // What all that stands there does for the café.
  SpecialEfficacy CreateEfficacy() const;

  // None for id 0 and for unknown kinds.
  static CafeDefine::FurnitureCategory FurnitureIdToCategory(uint64_t id);
};

}  // namespace game
