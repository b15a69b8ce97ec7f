/*
 * Answers what a stove is doing by comparing its cookings with the server's time at each call; no
 * timer changes them. Cookings stay in the list, finished or not, until they are removed or
 * cleared.
 */
#include "state/cooking/stove.h"

#include <algorithm>

#include "state/common/server_time.h"

namespace state {

bool Cooking::IsDone() const {
  // A forced state overrides the clock in both directions.
  if (forced_ != Forced::No) return forced_ == Forced::End;
  return DateTimeNow() >= end_cook_time;
}

// Looks at waiting cookings too, so this and HasFinishedDish can both be true.
bool Stove::IsCooking() const {
  return std::ranges::any_of(cookings_, [](const auto& cooking) { return !cooking->IsDone(); });
}

bool Stove::HasFinishedDish() const {
  return std::ranges::any_of(cookings_, [](const auto& cooking) { return cooking->IsDone(); });
}

base::Duration Stove::GetWaitTime() const {
  if (cookings_.empty()) return {};
  // The last cooking in the list decides; an end that has passed gives zero, not a negative time.
  return std::max(cookings_.back()->end_cook_time - DateTimeNow(), base::Duration{});
}

void Stove::RemoveCooking(wire::Id<wire::UserCooking> cooking) {
  std::erase_if(cookings_, [cooking](const auto& known) { return known->id == cooking; });
}

void Stove::UpdateCooking(const Cooking& cooking) {
  for (const auto& known : cookings_) {
    if (known->id != cooking.id) continue;
    *known = cooking;
    // Overwriting in place keeps the queue's order and the pointers already handed out. The forced
    // state is copied along.
    return;
  }
  AddCooking(std::make_shared<Cooking>(cooking));
}

}  // namespace state
