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

  // What lies on this stove or counter has changed. Whoever changes it calls this.
  base::Event<PieceId> did_change_dishes;

  // --- stoves: one for each that stands in the café, the new ones last ---
  const std::vector<std::shared_ptr<StoveData>>& StoveList() const { return stoves_; }
  // The stove of a placed item; one that isn't saved yet gets its stove here.
  std::shared_ptr<StoveData> GetStoveByFurniture(const FurniturePiece& item);
  // Where one more cooking could begin first, rather on an empty stove than behind a dish that is done; null
  // if every stove is full.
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
  // Gives each stove of the layout, which must be up to date, its record, and takes news of cookings over. A
  // stove that stays keeps what cooks on it.
  void UpdateData(const wire::List<wire::UserCooking>& cookings);
  // Only the news.
  void UpdateCookList(const wire::List<wire::UserCooking>& cookings);
  void UpdateCook(const wire::UserCooking& cooking);

 private:
  std::vector<std::shared_ptr<StoveData>> stoves_;
};

}  // namespace state
