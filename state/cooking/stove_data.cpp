/*
 * Holds a stove's queue of cookings and works out their state from the server's time whenever it
 * is asked. The order of the list matters: its front is the current cooking, and its back sets the
 * waiting time.
 */
#include "state/cooking/stove_data.h"

#include <algorithm>

#include "state/common/server_time.h"

namespace state {

// Without a forced state, a cooking is done from the very moment of its end time.
bool CookingData::IsDone() const {
  if (forced_ != Forced::No) return forced_ == Forced::End;
  return DateTimeNow() >= end_cook_time;
}

bool StoveData::IsCooking() const {
  return std::ranges::any_of(cook_list_, [](const auto& cooking) { return !cooking->IsDone(); });
}

// Any place in the queue counts, not just the front.
bool StoveData::HasFinishedDish() const {
  return std::ranges::any_of(cook_list_, [](const auto& cooking) { return cooking->IsDone(); });
}

base::Span StoveData::GetWaitTime() const {
  if (cook_list_.empty()) return {};
  // Ten minutes before the last end this gives ten minutes; after it, zero.
  return std::max(cook_list_.back()->end_cook_time - DateTimeNow(), base::Span{});
}

void StoveData::RemoveCook(wire::Id<wire::UserCooking> cooking) {
  // The others keep their order, so when the front goes, the next one becomes current.
  std::erase_if(cook_list_, [cooking](const auto& known) { return known->id == cooking; });
}

void StoveData::UpdateCook(const CookingData& cooking) {
  for (const auto& known : cook_list_) {
    if (known->id != cooking.id) continue;
    *known = cooking;
    return;
  }
  // An unknown id goes to the back of the queue, as a copy of its own.
  AddCook(std::make_shared<CookingData>(cooking));
}

}  // namespace state
