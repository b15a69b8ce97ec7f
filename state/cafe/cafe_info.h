#pragma once
// The player's own café.

#include <memory>
#include <vector>

#include "base/event.h"
#include "state/cafe/point.h"
#include "state/cards/special_efficacy.h"
#include "wire/id.h"
#include "wire/list.h"

namespace wire {
struct Dish;
struct UserCooking;
}  // namespace wire

namespace state {

class CafeOrderInfo;
class CafeTrayServiceInfo;
class FurnitureInfo;
class FurniturePiece;
class CafeCardInfo;
class CafeDishInfo;
class StoveData;
class UptensionData;

class CafeInfo {
 public:
  CafeInfo();

  const std::shared_ptr<CafeDishInfo> dishes;
  const std::shared_ptr<CafeCardInfo> cards;
  const std::shared_ptr<CafeTrayServiceInfo> tray_service;
  const std::shared_ptr<FurnitureInfo> furniture;
  const std::shared_ptr<state::UptensionData> uptension_data;
  const std::shared_ptr<CafeOrderInfo> order;

  // The dishes on this stove or counter have changed. The code that changes them must call this.
  base::Event<PieceId> did_change_dishes;

  // --- stoves: one record for each placed stove, new ones last ---
  const std::vector<std::shared_ptr<StoveData>>& StoveList() const { return stoves_; }
  // The record of a placed stove. If there is none, as for a stove that isn't saved yet, creates it.
  std::shared_ptr<StoveData> GetStoveByFurniture(const FurniturePiece& item);
  // The stove that can start another cooking soonest; of equal ones rather an empty one than one with a
  // finished dish. Null if all are full.
  std::shared_ptr<StoveData> GetRecommendedStove() const;
  // The stove whose current dish is done next; null if nothing cooks.
  std::shared_ptr<StoveData> GetNextFinishedStove() const;
  // Whether a finished dish waits to be taken off.
  bool HasFinishedStove() const;
  // Whole seconds until everything is done; 0 if nothing cooks.
  int64_t GetCookingMaxTime() const;

  // Whether the stock has room for a dish. The limit is on kinds, so a dish that is in stock always fits.
  bool HasRoomInStock(wire::Id<wire::Dish> dish) const;
  // How many kinds are in stock.
  int GetStockTotalCount() const;

  // The effects of the avatar's clothes and all furniture together.
  SpecialEfficacy Efficacy() const;

  // --- replies ---
  // Matches the stoves to the layout, which must be up to date, then updates the cookings. A stove that stays
  // keeps its cookings.
  void UpdateData(const wire::List<wire::UserCooking>& cookings);
  // Update the cookings only.
  void UpdateCookList(const wire::List<wire::UserCooking>& cookings);
  void UpdateCook(const wire::UserCooking& cooking);

 private:
  std::vector<std::shared_ptr<StoveData>> stoves_;
};

}  // namespace state
