#pragma once
// Times of the servers, which count seconds in UTC, as a player in Japan reads them.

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

// Numbers whose hexadecimal digits are to be read as decimal ones: 0x20160401093000 is a date and time,
// 0x1459470600 seconds in UTC. Nothing for one that can't be read so.
std::optional<base::DateTime> FromDateInHexDigits(int64_t time);
std::optional<base::DateTime> FromSecondsInHexDigits(int64_t time);

}  // namespace state::JapanTime
