#pragma once
// A kind of dish: how well the player cooks it, and where finished ones lie.

#include <memory>
#include <vector>

#include "base/event.h"
#include "state/cafe/cafe_define.h"
#include "state/cooking/cuisine_master_data.h"
#include "state/cooking/level_data.h"

namespace game {

// Dishes of one kind at one place, always at least one. A tray has its furniture id and its ClientUniqueId;
// both are 0 for the stock.
struct CuisineDeployData {
  uint64_t id = 0;
  uint64_t uniqueid = 0;
  int count = 0;
};

// The player's own kinds live as long as the café: screens may keep them and see the present numbers. Who
// changes the numbers has asked the server before, or applies what it said.
class CuisineData {
 public:
  // A kind as somebody has it who never cooked it.
  explicit CuisineData(uint64_t cuisineId);

  CuisineMasterData data;        // at the present grade
  CookSkillLevelData CookSkill;  // the grade
  uint64_t CuisineId() const { return data.cuisineId; }

  // Takes over the grade and the number of dishes ever made. A rise sets CookSkill.LevelUp, unless this is
  // the first that we hear of it.
  void GradeUpdate(int level, uint64_t exp, bool first);

  // --- where they lie ---
  const std::vector<CuisineDeployData>& deployInfo() const { return places_; }
  int GetDeployCount(CafeDefine::CuisineRepository where) const;
  int TotalItemCount() const { return GetDeployCount(CafeDefine::CuisineRepository::None); }
  int StockCount() const { return GetDeployCount(CafeDefine::CuisineRepository::Stock); }
  int TrayCount() const { return GetDeployCount(CafeDefine::CuisineRepository::TrayService); }
  bool CheckStocked() const { return StockCount() > 0; }
  // On one tray, by its ClientUniqueId.
  int CountOnTray(uint64_t uniqueId) const;

  // --- changes ---
  // So many lie there now.
  void ChangeItem(uint64_t id, uint64_t uniqueId, int count);
  void ChangeStockItem(int count) { ChangeItem(0, 0, count); }
  // Guests eat from a tray. True when it is empty now: its furniture wants to be drawn again.
  bool MinusItem(uint64_t uniqueId, int count);
  // Only the stock stays.
  void removeTrayedCuisine();

  // The number in stock has changed.
  base::Event<const CuisineData&> EventStockChange;

 private:
  int Count(uint64_t id, uint64_t uniqueId) const;

  std::vector<CuisineDeployData> places_;
};

}  // namespace game
