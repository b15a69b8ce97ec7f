#pragma once
// The player's own café.

#include <cstdint>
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

class CafeCards;
class CafeDishes;
class CafeOrders;
class CafeTrays;
class Furnishings;
class FurniturePiece;
class Stove;
class Uptension;

class Cafe {
 public:
  Cafe();

  const std::shared_ptr<CafeDishes> dishes;
  const std::shared_ptr<CafeCards> cards;
  const std::shared_ptr<CafeTrays> trays;
  const std::shared_ptr<Furnishings> furniture;
  const std::shared_ptr<Uptension> uptension;
  const std::shared_ptr<CafeOrders> orders;

  // The dishes on this stove or counter have changed. The code that changes them must call this.
  base::Event<PieceId> did_change_dishes;

  // --- stoves: one record for each placed stove, new ones last ---
  const std::vector<std::shared_ptr<Stove>>& Stoves() const { return stoves_; }
  // The record of a placed stove; null for one that the player only tries out in the layout.
  std::shared_ptr<Stove> FindStove(const FurniturePiece& item) const;
  // The stove that can start another cooking soonest. If there are several, an empty one is preferred to one
  // with a finished dish. Null if all are full.
  std::shared_ptr<Stove> FindRecommendedStove() const;
  // The stove whose current dish is done next; null if nothing cooks.
  std::shared_ptr<Stove> FindNextFinishedStove() const;
  // Whether a finished dish waits to be taken off.
  bool HasFinishedStove() const;
  // Whole seconds until everything is done; 0 if nothing cooks.
  int64_t SecondsUntilAllCooked() const;

  // Whether the stock has room for a dish. The limit is on kinds, so a dish that is in stock always fits.
  bool HasRoomInStock(wire::Id<wire::Dish> dish) const;
  // How many kinds are in stock.
  int GetStockTotalCount() const;

  // The effects of the avatar's clothes and all furniture together.
  SpecialEfficacy Efficacy() const;

  // --- replies ---
  // Matches the stoves to the layout, which must be up to date. A stove that stays keeps its cookings.
  void UpdateStoves();
  void UpdateCookings(const wire::List<wire::UserCooking>& cookings);

 private:
  std::vector<std::shared_ptr<Stove>> stoves_;
};

}  // namespace state
