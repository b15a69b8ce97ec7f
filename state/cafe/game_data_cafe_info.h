#pragma once
// The player's own café.

#include <memory>
#include <vector>

#include "base/event.h"
#include "state/cards/special_efficacy.h"
#include "wire/list.h"

namespace wire {
struct UserCooking;
}

namespace game {

class CafeOrderInfo;
class CafeTrayServiceInfo;
class FurnitureInfo;
class FurnitureLayoutData;
class GameDataCafeCharacterInfo;
class GameDataCafeCuisineDataInfo;
class StoveData;
class UpTensionData;

class GameDataCafeInfo {
 public:
  GameDataCafeInfo();

  const std::shared_ptr<GameDataCafeCuisineDataInfo> CuisineData;  // dishes
  const std::shared_ptr<GameDataCafeCharacterInfo> CharaData;      // staff cards
  const std::shared_ptr<CafeTrayServiceInfo> TrayService;
  const std::shared_ptr<FurnitureInfo> Furniture;
  const std::shared_ptr<game::UpTensionData> UpTensionData;
  const std::shared_ptr<CafeOrderInfo> Order;

  // What lies on a stove or a counter has changed; with its ClientUniqueId. Whoever changes it calls this.
  base::Event<uint64_t> DidChangeDishes;

  // --- stoves: one for each that stands in the café, the new ones last ---
  const std::vector<std::shared_ptr<StoveData>>& StoveList() const { return stoves_; }
  // The stove of a placed item; one that isn't saved yet gets its stove here.
  std::shared_ptr<StoveData> GetStoveByFurniture(const FurnitureLayoutData& item);
  // Where one more cooking could begin first; null if every stove is full.
  std::shared_ptr<StoveData> GetRecomendStove() const;
  // The one that is done next; null if nothing cooks.
  std::shared_ptr<StoveData> GetStoveNearestCookEnd() const;
  // Whether something is done and waits to be taken off.
  bool IsThereCookEndStove() const;
  // Whole seconds until all is done; 0 if nothing cooks.
  int64_t GetCookingMaxTime() const;

  // Whether the stock has room for a kind of dish: for any number of one that is there already.
  bool CheckAddStock(uint64_t cookId) const;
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

}  // namespace game
