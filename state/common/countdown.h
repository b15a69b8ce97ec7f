#pragma once
// Time that runs out, as the screens show it.

#include <cstdint>
#include <string>

namespace state {

// "01:02:30". After a day the hours go on: "26:00:00". What is over stays at zero.
std::string Countdown(int64_t seconds);

}  // namespace state
