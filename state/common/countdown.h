#pragma once
// The text of a countdown.

#include <cstdint>
#include <string>

namespace state {

// "01:02:30". Hours continue beyond a day: "26:00:00". Negative times count as zero.
std::string Countdown(int64_t seconds);

}  // namespace state
