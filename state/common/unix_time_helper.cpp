/*
 * Turns UTC seconds into Japanese dates, weekdays and texts by adding nine hours before the
 * conversion. The formatting functions build on one another, and GetDateTimeJST below them does
 * the shift. Two further functions accept numbers whose hexadecimal digits spell a decimal value,
 * which DigitsOf recovers first.
 */
#include "state/common/unix_time_helper.h"

#include <fmt/format.h>

#include "base/text.h"

namespace state::UnixTimeHelper {
namespace {

constexpr int64_t kJapan = 9 * 3600;  // seconds ahead of UTC

// The cast to unsigned keeps a minus sign out of the text. A negative number shows its two's
// complement instead, which begins with f and so is no decimal number.
std::optional<int64_t> DigitsOf(int64_t time) {
  return base::ReadNumber<int64_t>(fmt::format("{:x}", static_cast<uint64_t>(time)));
}

}  // namespace

base::DateTime GetDateTimeJST(int64_t utc) {
  return base::DateTime::FromUnix(utc + kJapan);
}

DayOfWeek GetDayOfWeek(int64_t utc) {
  const int64_t days = GetDateTimeJST(utc).ticks / (base::Span::kPerSecond * 86'400);  // since a Monday
  return static_cast<DayOfWeek>((days + 1) % 7);
}

std::string UnixTimeToDateString(int64_t utc) {
  const base::Calendar day = GetDateTimeJST(utc).Fields();
  return fmt::format("{:04}/{:02}/{:02}", day.year, day.month, day.day);
}

std::string UnixTimeToTimeString(int64_t utc) {
  // Cuts "09:05:30" after five characters; the seconds are dropped, not rounded.
  return UnixTimeToTimeStringWithSec(utc).substr(0, 5);
}

std::string UnixTimeToTimeStringWithSec(int64_t utc) {
  const base::Calendar time = GetDateTimeJST(utc).Fields();
  return fmt::format("{:02}:{:02}:{:02}", time.hour, time.minute, time.second);
}

std::string UnixTimeToDateTimeString(int64_t utc) {
  return UnixTimeToDateString(utc) + " " + UnixTimeToTimeString(utc);
}

std::optional<base::DateTime> GetDateTimeBigInt20Decimal(int64_t time) {
  // Unreadable digits become 0, which leaves month and day at 0, and no calendar date has those.
  // The digits are already Japanese time, so no hours are added here.
  const int64_t digits = DigitsOf(time).value_or(0);
  const auto take = [digits](int64_t unit, int64_t size) { return static_cast<int>(digits / unit % size); };
  return base::DateTime::From({.year = take(10'000'000'000, 10'000),
                               .month = take(100'000'000, 100),
                               .day = take(1'000'000, 100),
                               .hour = take(10'000, 100),
                               .minute = take(100, 100),
                               .second = take(1, 100)});
}

std::optional<base::DateTime> GetDateTimeJSTByConvX(int64_t time) {
  const auto utc = DigitsOf(time);
  return utc ? std::optional(GetDateTimeJST(*utc)) : std::nullopt;
}

}  // namespace state::UnixTimeHelper
