#pragma once
// A kind of dish: how well the player cooks it, and where finished ones lie.

#include <memory>
#include <vector>

#include "base/event.h"
#include "state/cafe/cafe_define.h"
#include "state/cooking/dish_master_data.h"
#include "state/cooking/level_data.h"

namespace state {

// Dishes of one kind at one place, always at least one. A tray has its furniture id and its client_unique_id;
// both are 0 for the stock.
struct DishDeployData {
  uint64_t id = 0;
  uint64_t unique_id = 0;
  int count = 0;
};

// The player's own kinds live as long as the café: screens may keep them and see the present numbers. Who
// changes the numbers has asked the server before, or applies what it said.
class DishData {
 public:
  // A kind as somebody has it who never cooked it.
  explicit DishData(wire::Id<wire::Dish> dish_id);

  DishMasterData data;            // at the present grade
  CookSkillLevelData cook_skill;  // the grade
  wire::Id<wire::Dish> DishId() const { return data.dish_id; }

  // Takes over the grade and the number of dishes ever made. A rise sets cook_skill.level_up, unless this is
  // the first that we hear of it.
  void UpdateGrade(int level, uint64_t exp, bool first);

  // --- where they lie ---
  const std::vector<DishDeployData>& DeployInfo() const { return places_; }
  int GetDeployCount(CafeDefine::DishRepository where) const;
  int TotalItemCount() const { return GetDeployCount(CafeDefine::DishRepository::None); }
  int StockCount() const { return GetDeployCount(CafeDefine::DishRepository::Stock); }
  int TrayCount() const { return GetDeployCount(CafeDefine::DishRepository::TrayService); }
  bool IsStocked() const { return StockCount() > 0; }
  // On one tray, by its client_unique_id.
  int CountOnTray(uint64_t unique_id) const;

  // --- changes ---
  // So many lie there now.
  void ChangeItem(uint64_t id, uint64_t unique_id, int count);
  void ChangeStockItem(int count) { ChangeItem(0, 0, count); }
  // Guests eat from a tray. True when it is empty now: its furniture wants to be drawn again.
  bool EatFromTray(uint64_t unique_id, int count);
  // Only the stock stays.
  void ClearTrays();

  // The number in stock has changed.
  base::Event<const DishData&> event_stock_change;

 private:
  int Count(uint64_t id, uint64_t unique_id) const;

  std::vector<DishDeployData> places_;
};

}  // namespace state
