/*
 * Computes prices and experience from a grade's percentage and the percentages of effects. Coins
 * with an effect use whole numbers throughout, while experience stays a float until the order is
 * totalled.
 */
#include "wire/rules/dishes.h"

#include <array>

#include "wire/values.h"

namespace wire::rules {
namespace {

template <typename Ratios>
int32_t GradePercent(int32_t grade) {
  constexpr std::array<int32_t, 4> kRatios = {Ratios::NoneRatio, Ratios::BronzeRatio, Ratios::SilverRatio,
                                              Ratios::GoldRatio};
  // Throws std::out_of_range for a grade outside 0 to 3.
  return kRatios.at(grade);
}

template <typename Ratios>
float GradeFactor(int32_t grade) {
  return static_cast<float>(GradePercent<Ratios>(grade)) / 100.0f + 1.0f;
}

}  // namespace

int32_t WithPercent(int32_t value, int32_t percent) {
  // 15 with 10 percent gives 15 + 1 = 16, with -10 percent 14.
  return value + value * percent / 100;
}

int32_t PriceAtGrade(int32_t price, int32_t grade) {
  return static_cast<int32_t>(static_cast<float>(price) * GradeFactor<values::GradeUpPrice>(grade));
}

float ExpAtGrade(int32_t exp, int32_t grade) {
  return static_cast<float>(exp) * GradeFactor<values::GradeUpExp>(grade);
}

int32_t ExpPercentAtGrade(int32_t grade) {
  return GradePercent<values::GradeUpExp>(grade);
}

int32_t TrayCoin(int32_t price, int32_t percent) {
  return WithPercent(price, percent);
}

int32_t OrderCoin(int32_t price, int32_t percent, int32_t count, int32_t bonus) {
  return bonus + count * WithPercent(price, percent);
}

int32_t OrderExp(float exp, float percent, int32_t count, int32_t bonus) {
  // Truncated per dish, before multiplying: 2.5 with 10 percent is 2.75, so three dishes give 6,
  // not 8.
  return bonus + count * static_cast<int32_t>(exp + exp * percent / 100.0f);
}

}  // namespace wire::rules
