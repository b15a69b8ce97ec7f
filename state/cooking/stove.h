#pragma once
// The stoves of a café and what cooks on them.

#include <memory>
#include <utility>
#include <vector>

#include "base/ticks.h"
#include "state/cafe/point.h"

namespace wire {
struct Dish;
struct Furniture;
struct UserCafeFurniture;
struct UserCooking;
}  // namespace wire

namespace state {

// One cooking, as the server reported it.
class Cooking {
 public:
  Cooking(wire::Id<wire::UserCooking> id, wire::Id<wire::Dish> dish_id, base::DateTime end_cook_time,
          int count)
      : id(id), dish_id(dish_id), end_cook_time(end_cook_time), count(count) {}

  wire::Id<wire::UserCooking> id;  // names it in requests
  wire::Id<wire::Dish> dish_id;
  base::DateTime end_cook_time;
  int count;  // dishes that it yields

  bool IsDone() const;
  // Counts as done from now on, whatever the time.
  void ForceCookEnd() { forced_ = Forced::End; }
  // Counts as unfinished from now on, whatever the time.
  void ForceCookContinue() { forced_ = Forced::Continue; }

 private:
  enum class Forced { No, End, Continue };
  Forced forced_ = Forced::No;
};

// One placed stove. The first of its cookings is active, the others wait.
class Stove {
 public:
  Stove(wire::Id<wire::Furniture> furniture_id, PieceId piece_id, wire::Id<wire::UserCafeFurniture> saved_id,
        int max_cook_reservation)
      : furniture_id(furniture_id),
        piece_id(piece_id),
        saved_id(saved_id),
        max_cook_reservations(max_cook_reservation) {}

  wire::Id<wire::Furniture> furniture_id;
  PieceId piece_id;
  wire::Id<wire::UserCafeFurniture> saved_id;  // names it in requests
  int max_cook_reservations;                   // how many may wait

  const std::vector<std::shared_ptr<Cooking>>& Cookings() const { return cookings_; }
  int CookingCount() const { return static_cast<int>(cookings_.size()); }
  // The active cooking; null if there is none.
  std::shared_ptr<Cooking> CurrentCooking() const { return cookings_.empty() ? nullptr : cookings_.front(); }

  bool IsCooking() const;        // a dish isn't done yet
  bool HasFinishedDish() const;  // a finished dish waits to be taken off
  bool HasCookings() const { return !cookings_.empty(); }
  bool IsFull() const { return CookingCount() > max_cook_reservations; }  // one cooks, the others wait
  // Time until another cooking could begin.
  base::Duration GetWaitTime() const;

  void AddCooking(std::shared_ptr<Cooking> data) { cookings_.push_back(std::move(data)); }
  // Updates a cooking, or adds it.
  void UpdateCooking(const Cooking& cooking);
  // Removes a cooking. Does nothing if it is gone already.
  void RemoveCooking(wire::Id<wire::UserCooking> cooking);
  void ClearCookings() { cookings_.clear(); }

 private:
  std::vector<std::shared_ptr<Cooking>> cookings_;
};

}  // namespace state
