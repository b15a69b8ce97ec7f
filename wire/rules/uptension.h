#pragma once
// How satisfied a customer is with an order, and whether it starts the café's uptension. The caller passes
// the random number.

#include <algorithm>
#include <array>

#include "base/ticks.h"
#include "wire/symbols.h"

namespace wire::rules {

// The customer's satisfaction.
enum class OrderDeliveryResult { Normal = 0, Satisfactory = 1, Very = 2, Super = 3 };

constexpr base::Duration kUptensionTime = base::Duration::WholeSeconds(30 * 60);

// For the grade of a dish, from 0 on, and a random number from 0 to 99. During uptension the result is always
// Super.
constexpr OrderDeliveryResult GetDeliveryResult(int grade, bool is_uptension, int draw) {
  // Percentages by grade and result; higher grades use the last row.
  constexpr std::array<std::array<int, 4>, 3> kPercent = {{{50, 40, 10, 0}, {30, 50, 20, 0}, {5, 30, 60, 5}}};
  if (is_uptension) return OrderDeliveryResult::Super;
  int result = 0;
  for (const int percent : kPercent[std::clamp<int>(grade, 0, kPercent.size() - 1)]) {
    draw -= percent;
    if (draw < 0) break;
    ++result;
  }
  return static_cast<OrderDeliveryResult>(result);
}

// True if uptension begins. `percent` is the base chance, which special customers and VIPs raise; the random
// number is from 0 to 999.
constexpr bool BeginsUptension(int percent, CustomerKind customer, int draw) {
  const float factor = customer == CustomerKind::Vip ? 1.8f : customer == CustomerKind::Special ? 1.5f : 1;
  return draw < 10 * static_cast<int>(static_cast<float>(percent) * factor);
}

// The bonus that a good result adds to a reward.
constexpr int GetBonus(int reward, OrderDeliveryResult result) {
  constexpr std::array<float, 4> kShare = {0, 0.1f, 0.3f, 0.5f};
  return static_cast<int>(static_cast<float>(reward) * kShare[static_cast<size_t>(result)]);
}

}  // namespace wire::rules
