#pragma once
// The dishes that the player can cook or has cooked.

#include <cstdint>
#include <memory>
#include <vector>

#include "base/event.h"
#include "wire/list.h"

namespace wire {
struct UserDish;
struct UserGrade;
struct UserTrayService;
}  // namespace wire

namespace game {

class CuisineData;

class GameDataCafeCuisineDataInfo {
 public:
  using Dishes = std::vector<std::shared_ptr<CuisineData>>;

  // One for each kind, in the order in which they came.
  const Dishes& CuisineList() const { return dishes_; }
  // Null for a kind that the player has never had.
  std::shared_ptr<CuisineData> GetCuisineData(uint64_t cuisineId) const;
  // The same, but such a kind comes as a beginner cooks it.
  std::shared_ptr<CuisineData> GetOrBeginners(uint64_t cuisineId) const;
  // Those that lie on some tray, on this piece of furniture, in the stock.
  Dishes GetTrayItems() const;
  Dishes GetTrayItemsByUid(uint64_t furnitureClientUniqueId) const;
  Dishes GetStockItems() const;

  // How many kinds fit into the stock, and whether it can't be made larger.
  static int StockCapacityCurrent();
  static bool IsStockCapacityCurrentMax();

  // Clears all trays; the stock stays.
  void ClearCuisinDate();

  // --- replies ---
  // What is in stock; other kinds stay as they are.
  void UpdateData(const wire::List<wire::UserDish>& dishes);
  // What lies on the trays; all others are empty.
  void UpdateData(const wire::List<wire::UserTrayService>& trays);
  // Grades; `first` when the player's café comes into the game.
  void UpdateData(const wire::List<wire::UserGrade>& grades, bool first);
  // A dish has reached a higher grade since then.
  base::Event<const CuisineData&> DidGradeUp;
  // The one dish of the first tutorial.
  void TutorialUpdateData();

 private:
  CuisineData& GetOrAdd(uint64_t cuisineId);

  Dishes dishes_;
};

}  // namespace game
