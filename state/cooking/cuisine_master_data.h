#pragma once
// A dish as its recipe and its grade make it.

#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/cafe/cafe_define.h"

namespace game {

// Which event points a number of dishes bring: their own, and what clothes, furniture and an item add in
// percent.
struct EventPointResult {
  int BasePoint = 0;  // of one dish
  int Count = 0;
  int AddPercentAvatar = 0;
  int AddPercentFurniture = 0;
  int AddPercentItem = 0;

  int AddPoint() const;
  int TotalPoint() const { return BasePoint * Count + AddPoint(); }
};

struct CuisineMasterData {
  // A food that one cooking uses up; `id` is a Food's.
  struct RequiredFood {
    uint64_t id = 0;
    int count = 0;
  };

  CuisineMasterData() = default;
  // The dish at a grade. One that the master data lacks has only its id.
  CuisineMasterData(uint64_t id, int grade);

  uint64_t cuisineId = 0;
  std::string cuisineName;
  int cuisineType = 0;
  std::vector<int> cuisineCategory;  // wire::SymbolDefine::DishFilterCategory
  std::vector<RequiredFood> requiredFoodList;
  int creationLevel = 0;    // café level from which it can be cooked
  base::Span creationTime;  // of one cooking
  int creationCount = 0;    // dishes that one cooking yields
  int trayServiceNum = 1;   // dishes that guests take from a tray at a time
  base::Span orderTime;     // how long that lasts, before the café's effects
  int price = 0;            // coins of one dish
  float exp = 0;            // café experience of one dish

  // The ids of the foods it needs, for the clerks' specialties.
  std::vector<uint64_t> RequiredFoodIds() const;
  // Whether it belongs to a category of the lists.
  bool CheckCategory(CafeDefine::CuisineCategory category) const;
  bool isEventCuisine() const { return CheckCategory(CafeDefine::CuisineCategory::Event); }
  // What so many dishes bring while an event runs, with the café's effects of now.
  EventPointResult GetEventPointEfficacyResult(int count) const;

  // Dishes to make at a grade before it rises.
  static uint64_t GetNextLevelExp(uint64_t cuisineId, int nowLv);

 private:
  int event_point_ = 0;
};

namespace CuisineAssetInfo {
// The bundle and the name in it of a dish's picture.
std::string GetAtlasAssetName(uint64_t cuisineId);
std::string GetSpriteName(uint64_t cuisineId);
}  // namespace CuisineAssetInfo

}  // namespace game
