/*
 * Shifts UTC seconds to Japanese time and takes calendar fields, weekdays and texts from the
 * result. The texts and the weekday all start from FromUnix, so the shift happens in one place.
 * Numbers with a date or seconds in their hexadecimal digits first pass through DigitsOf.
 */
#include "state/common/japan_time.h"

#include <fmt/format.h>

#include "base/text.h"

namespace state::JapanTime {
namespace {

// Writes the number in hexadecimal and reads that text as decimal: 0x1459470600 becomes
// 1459470600. A digit from a to f makes the reading fail.
std::optional<int64_t> DigitsOf(int64_t time) {
  return base::ReadNumber<int64_t>(fmt::format("{:x}", static_cast<uint64_t>(time)));
}

}  // namespace

base::DateTime FromUnix(int64_t utc) {
  return base::DateTime::FromUnix(utc) + base::kJapan;
}

DayOfWeek DayOfWeekOf(int64_t utc) {
  const int64_t days = FromUnix(utc).ticks / (base::Duration::kPerSecond * 86'400);  // since a Monday
  // Day 0 is a Monday but the enum begins with Sunday, hence the 1: day 6 gives 7 % 7 = 0, Sunday.
  return static_cast<DayOfWeek>((days + 1) % 7);
}

std::string DateText(int64_t utc) {
  const base::Calendar day = FromUnix(utc).Fields();
  return fmt::format("{:04}/{:02}/{:02}", day.year, day.month, day.day);
}

std::string TimeText(int64_t utc) {
  return TimeTextWithSeconds(utc).substr(0, 5);
}

std::string TimeTextWithSeconds(int64_t utc) {
  const base::Calendar time = FromUnix(utc).Fields();
  return fmt::format("{:02}:{:02}:{:02}", time.hour, time.minute, time.second);
}

std::string DateTimeText(int64_t utc) {
  return DateText(utc) + " " + TimeText(utc);
}

std::optional<base::DateTime> FromDateInHexDigits(int64_t time) {
  const int64_t digits = DigitsOf(time).value_or(0);
  // Dividing drops the digits to the right, the remainder those to the left: for 20160401093000
  // the month is 201604 % 100 = 4.
  const auto take = [digits](int64_t unit, int64_t size) { return static_cast<int>(digits / unit % size); };
  return base::DateTime::From({.year = take(10'000'000'000, 10'000),
                               .month = take(100'000'000, 100),
                               .day = take(1'000'000, 100),
                               .hour = take(10'000, 100),
                               .minute = take(100, 100),
                               .second = take(1, 100)});
}

std::optional<base::DateTime> FromSecondsInHexDigits(int64_t time) {
  const auto utc = DigitsOf(time);
  return utc ? std::optional(FromUnix(*utc)) : std::nullopt;
}

}  // namespace state::JapanTime
