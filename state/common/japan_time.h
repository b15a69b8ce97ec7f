#pragma once
// Converts the servers' times, in seconds of UTC, to Japanese time.

#include <cstdint>
#include <optional>
#include <string>

#include "base/ticks.h"

namespace state::JapanTime {

enum class DayOfWeek { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

base::DateTime FromUnix(int64_t utc);
DayOfWeek DayOfWeekOf(int64_t utc);

std::string DateText(int64_t utc);             // "2016/04/01"
std::string TimeText(int64_t utc);             // "09:05"
std::string TimeTextWithSeconds(int64_t utc);  // "09:05:30"
std::string DateTimeText(int64_t utc);         // "2016/04/01 09:05"

// For numbers whose hexadecimal digits are read as decimal ones: 0x20160401093000 is a date and time,
// 0x1459470600 is seconds in UTC. Return nullopt if a number can't be read like this.
std::optional<base::DateTime> FromDateInHexDigits(int64_t time);
std::optional<base::DateTime> FromSecondsInHexDigits(int64_t time);

}  // namespace state::JapanTime
