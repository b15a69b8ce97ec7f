#pragma once
// The player's own café.

#include <memory>
#include <vector>

#include "base/event.h"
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
class FurnitureLayoutData;
class CafeCardInfo;
class CafeDishInfo;
class StoveData;
class UptensionData;

class CafeInfo {
 public:
  CafeInfo();

  const std::shared_ptr<CafeDishInfo> dishes;  // dishes
  const std::shared_ptr<CafeCardInfo> cards;   // staff cards
  const std::shared_ptr<CafeTrayServiceInfo> tray_service;
  const std::shared_ptr<FurnitureInfo> furniture;
  const std::shared_ptr<state::UptensionData> uptension_data;
  const std::shared_ptr<CafeOrderInfo> order;

  // What lies on a stove or a counter has changed; with its client_unique_id. Whoever changes it calls this.
  base::Event<uint64_t> did_change_dishes;

  // --- stoves: one for each that stands in the café, the new ones last ---
  const std::vector<std::shared_ptr<StoveData>>& StoveList() const { return stoves_; }
  // The stove of a placed item; one that isn't saved yet gets its stove here.
  std::shared_ptr<StoveData> GetStoveByFurniture(const FurnitureLayoutData& item);
  // Where one more cooking could begin first; null if every stove is full.
  std::shared_ptr<StoveData> GetRecommendedStove() const;
  // The one that is done next; null if nothing cooks.
  std::shared_ptr<StoveData> GetNextFinishedStove() const;
  // Whether something is done and waits to be taken off.
  bool HasFinishedStove() const;
  // Whole seconds until all is done; 0 if nothing cooks.
  int64_t GetCookingMaxTime() const;

  // Whether the stock has room for a kind of dish: for any number of one that is there already.
  bool HasRoomInStock(wire::Id<wire::Dish> dish) const;
  // How many kinds are in stock.
  int GetStockTotalCount() const;

  // What the avatar's clothes and all furniture do for the café.
  SpecialEfficacy Efficacy() const;

  // --- replies ---
  // Follows the layout, which must be up to date, and takes the cookings over. A stove that stays keeps what
  // cooks on it.
  void UpdateData(const wire::List<wire::UserCooking>& cookings);
  void UpdateCookList(const wire::List<wire::UserCooking>& cookings);
  void UpdateCook(const wire::UserCooking& cooking);

 private:
  std::vector<std::shared_ptr<StoveData>> stoves_;
};

}  // namespace state
