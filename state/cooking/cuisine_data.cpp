/*
 * Tracks one kind of dish: its grade, and how many finished ones lie in the stock and on each
 * tray. The places form one list without zero counts, in which the stock is the entry with both
 * ids 0. Changes to the stock go through ChangeItem and fire EventStockChange, while eating from
 * trays and clearing them don't.
 */
#include "state/cooking/cuisine_data.h"

#include <algorithm>

namespace game {
namespace {

using CafeDefine::CuisineRepository;

bool IsStock(const CuisineDeployData& place) {
  return place.id == 0 && place.uniqueid == 0;
}

auto IsAt(uint64_t id, uint64_t uniqueId) {
  return [=](const CuisineDeployData& place) { return place.id == id && place.uniqueid == uniqueId; };
}

}  // namespace

CuisineData::CuisineData(uint64_t cuisineId) : data(cuisineId, 0), CookSkill(cuisineId, 0, 0, false) {}

void CuisineData::GradeUpdate(int level, uint64_t exp, bool first) {
  // Compared before CookSkill is replaced below. The master data depends on the grade, so it is
  // rebuilt only when that differs; an update at the same level also resets LevelUp to false.
  const bool changed = level != CookSkill.Level;
  if (changed) data = CuisineMasterData(CuisineId(), level);
  CookSkill = CookSkillLevelData(CuisineId(), level, exp, changed && !first);
}

// --- where they lie ---

int CuisineData::GetDeployCount(CuisineRepository where) const {
  int sum = 0;
  for (const CuisineDeployData& place : places_) {
    // With 4 in stock and 3 on a tray, None gives 7, Stock 4 and TrayService 3.
    if (where == CuisineRepository::None || IsStock(place) == (where == CuisineRepository::Stock)) {
      sum += place.count;
    }
  }
  return sum;
}

int CuisineData::CountOnTray(uint64_t uniqueId) const {
  const auto tray = std::ranges::find(places_, uniqueId, &CuisineDeployData::uniqueid);
  return tray == places_.end() ? 0 : tray->count;
}

int CuisineData::Count(uint64_t id, uint64_t uniqueId) const {
  const auto place = std::ranges::find_if(places_, IsAt(id, uniqueId));
  return place == places_.end() ? 0 : place->count;
}

// --- changes ---

void CuisineData::ChangeItem(uint64_t id, uint64_t uniqueId, int count) {
  count = std::max(count, 0);
  // Also covers removing what isn't there: 0 equals 0, so the erase below has a valid place.
  if (count == Count(id, uniqueId)) return;
  const auto place = std::ranges::find_if(places_, IsAt(id, uniqueId));
  if (count == 0) {
    places_.erase(place);
  } else if (place == places_.end()) {
    places_.push_back({id, uniqueId, count});
  } else {
    place->count = count;
  }
  if (IsStock({id, uniqueId})) EventStockChange(*this);
}

bool CuisineData::MinusItem(uint64_t uniqueId, int count) {
  const auto tray = std::ranges::find(places_, uniqueId, &CuisineDeployData::uniqueid);
  if (tray == places_.end()) return false;
  tray->count -= count;
  // Taking 5 from a tray of 3 empties it as well; the entry goes, so no count of zero or less
  // stays in the list.
  if (tray->count > 0) return false;
  places_.erase(tray);
  return true;
}

void CuisineData::removeTrayedCuisine() {
  std::erase_if(places_, [](const CuisineDeployData& place) { return !IsStock(place); });
}

}  // namespace game
