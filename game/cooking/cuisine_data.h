#pragma once
// A kind of dish: how well the player cooks it, and where finished ones lie.

#include <memory>
#include <vector>

#include "base/event.h"
#include "game/cafe/cafe_define.h"
#include "game/cooking/cuisine_master_data.h"
#include "game/cooking/level_data.h"

namespace game {

// Dishes of one kind at one place. Both ids are 0 for the stock; a tray has its furniture id and its
// ClientUniqueId.
struct CuisineDeployData {
  uint64_t id = 0;
  uint64_t uniqueid = 0;
  int count = 0;

  bool IsStock() const { return id == 0 && uniqueid == 0; }
};

// The player's own kinds live as long as the café; screens may keep them and always see the present numbers.
// Who changes them has already asked the server, or applies what it said.
class CuisineData {
 public:
  // A kind that the player has never cooked.
  explicit CuisineData(uint64_t cuisineId);
  static std::shared_ptr<CuisineData> Create(uint64_t cuisineId) {
    return std::make_shared<CuisineData>(cuisineId);
  }

  CuisineMasterData data;        // at the present grade
  CookSkillLevelData CookSkill;  // the grade
  uint64_t CuisineId() const { return data.cuisineId; }

  // Takes over the grade and the number of dishes made. Unless it is the `first` word on it, a rise sets
  // CookSkill.LevelUp.
  void GradeUpdate(int level, uint64_t exp, bool first);

  // --- where they lie ---
  const std::vector<CuisineDeployData>& deployInfo() const { return places_; }
  int GetDeployCount(CafeDefine::CuisineRepository where) const;
  int GetDeployCount(uint64_t id, uint64_t uniqueId) const;
  int TotalItemCount() const { return GetDeployCount(CafeDefine::CuisineRepository::None); }
  int StockCount() const { return GetDeployCount(CafeDefine::CuisineRepository::Stock); }
  bool CheckStocked() const { return StockCount() > 0; }
  // Null if none lie there.
  const CuisineDeployData* GetDeployInfoByUniqueID(uint64_t uniqueId) const;
  bool IsThereCookByClientUniqueId(uint32_t clientUniqueId) const;
  // Whether one piece of such furniture carries at least so many.
  bool IsThereCookByCategory(CafeDefine::FurnitureCategory category, int count) const;

  // --- at any place ---
  // The server's word on a place.
  void ChangeItem(uint64_t id, uint64_t uniqueId, int count);
  void ChangeStockItem(int count) { ChangeItem(0, 0, count); }
  // False, and nothing happens, if they don't all fit.
  bool AddItem(uint64_t id, uint64_t uniqueId, int count);
  bool TryAddItem(uint64_t id, uint64_t uniqueId, int count) const;
  // Guests eat. True when the tray is empty now; then the furniture there wants to be drawn again.
  bool MinusItem(uint64_t uniqueId, int count);
  // False if there was nothing.
  bool RemoveItem(uint64_t id, uint64_t uniqueId);
  // Takes them off all trays.
  void removeTrayedCuisine();

  // --- in the stock ---
  struct Stocked {
    int added = 0;
    int overflow = 0;  // what didn't fit
  };
  // Adds as many as fit.
  Stocked StockAdd(int count);
  // False, and nothing happens, if there aren't so many.
  bool StockTake(int count);
  bool StockIsTakeable(int count) const { return count > 0 && count <= StockCount(); }
  void StockClear();
  // After each of these three that changed something.
  base::Event<CuisineData&> EventStockChange;

 private:
  CuisineDeployData* Find(uint64_t id, uint64_t uniqueId);
  static int Room(uint64_t id);

  std::vector<CuisineDeployData> places_;
};

}  // namespace game
