#pragma once
// The value of dishes.

#include <cstdint>

namespace wire::rules {

constexpr int32_t kMostOfOneDish = 9999;  // in the stock

// `value` raised or lowered by a percentage. The difference is truncated to an integer.
int32_t WithPercent(int32_t value, int32_t percent);

// Coins and café experience of one dish at a grade, a Medal.
int32_t PriceAtGrade(int32_t price, int32_t grade);
float ExpAtGrade(int32_t exp, int32_t grade);
// The percentage by which a grade raises the experience.
int32_t ExpPercentAtGrade(int32_t grade);

// What customers pay for one dish from a tray. `price` is that of the dish at the player's grade, and the
// percentage comes from the café's effects.
int32_t TrayCoin(int32_t price, int32_t percent);

// What a customer with an order pays for `count` dishes. `price` and `exp` are those of one dish at the
// player's grade, the percentages come from the café's effects, and the bonus from the order.
int32_t OrderCoin(int32_t price, int32_t percent, int32_t count, int32_t bonus);
int32_t OrderExp(float exp, float percent, int32_t count, int32_t bonus);

}  // namespace wire::rules
