#pragma once
// The stoves of a café and what cooks on them.

#include <cstdint>
#include <memory>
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
class CookingData {
 public:
  CookingData(wire::Id<wire::UserCooking> id, wire::Id<wire::Dish> dish_id, base::DateTime end_cook_time,
              int count)
      : id(id), dish_id(dish_id), end_cook_time(end_cook_time), count(count) {}

  wire::Id<wire::UserCooking> id;  // by which requests name it
  wire::Id<wire::Dish> dish_id;
  base::DateTime end_cook_time;
  int count;  // dishes that it yields

  bool IsDone() const;
  // Done, whatever the time.
  void ForceCookEnd() { forced_ = Forced::End; }
  // Goes on, whatever the time.
  void ForceCookContinue() { forced_ = Forced::Continue; }

 private:
  enum class Forced { No, End, Continue };
  Forced forced_ = Forced::No;
};

// One placed stove. The first of its cookings is on the fire, the others wait for their turn.
class StoveData {
 public:
  StoveData(wire::Id<wire::Furniture> furniture_id, PieceId piece_id,
            wire::Id<wire::UserCafeFurniture> saved_id, int max_cook_reservation)
      : furniture_id(furniture_id),
        piece_id(piece_id),
        saved_id(saved_id),
        max_cook_reservations(max_cook_reservation) {}

  wire::Id<wire::Furniture> furniture_id;
  PieceId piece_id;
  wire::Id<wire::UserCafeFurniture> saved_id;  // by which requests name it
  int max_cook_reservations;                   // how many may wait

  const std::vector<std::shared_ptr<CookingData>>& CookList() const { return cook_list_; }
  int CookListCount() const { return static_cast<int>(cook_list_.size()); }
  // The one on the fire; null for a cold stove.
  std::shared_ptr<CookingData> CurrentCooking() const {
    return cook_list_.empty() ? nullptr : cook_list_.front();
  }

  bool IsCooking() const;        // something isn't done yet
  bool HasFinishedDish() const;  // something is done and waits to be taken off
  bool HasCookings() const { return !cook_list_.empty(); }
  bool IsFull() const { return CookListCount() > max_cook_reservations; }
  // Until one more cooking could begin.
  base::Span GetWaitTime() const;

  void AddCook(std::shared_ptr<CookingData> data) { cook_list_.push_back(std::move(data)); }
  // Takes over news of a cooking, or adds it.
  void UpdateCook(const CookingData& cooking);
  // A cooking was taken off; one that isn't there any more does no harm.
  void RemoveCook(wire::Id<wire::UserCooking> cooking);
  void ClearCookList() { cook_list_.clear(); }

 private:
  std::vector<std::shared_ptr<CookingData>> cook_list_;
};

}  // namespace state
