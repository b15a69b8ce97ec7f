#pragma once
// Points in time and durations, in units of 100 nanoseconds. Wall-clock time without a time zone.

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace base {

// A duration; may be negative.
struct Duration {
  int64_t ticks = 0;

  static constexpr int64_t kPerSecond = 10'000'000;
  static constexpr Duration Seconds(double seconds) { return {static_cast<int64_t>(seconds * kPerSecond)}; }
  static constexpr Duration WholeSeconds(int64_t seconds) { return {seconds * kPerSecond}; }

  constexpr double TotalSeconds() const { return static_cast<double>(ticks) / kPerSecond; }
  constexpr auto operator<=>(const Duration&) const = default;
  constexpr Duration operator+(Duration other) const { return {ticks + other.ticks}; }
  constexpr Duration operator-(Duration other) const { return {ticks - other.ticks}; }
  constexpr Duration operator-() const { return {-ticks}; }
};

// How far Japan is ahead of UTC. The server's clock shows Japan's time.
constexpr Duration kJapan = Duration::WholeSeconds(9 * 3600);

// The fields of a calendar date and time.
struct Calendar {
  int year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0;
};

// A point in time, counted from 0001-01-01 00:00:00. Zero stands for "none".
struct DateTime {
  int64_t ticks = 0;

  static constexpr DateTime Min() { return {0}; }
  static constexpr DateTime Max() { return {3'155'378'975'999'999'999}; }  // the last tick of year 9999
  // Returns nothing if a field is out of range.
  static std::optional<DateTime> From(const Calendar& fields);
  // "2016-04-01 12:00:00", also with "/" or "T". The time of day or its seconds may be missing, and a
  // fraction may follow. Returns nothing for anything else.
  static std::optional<DateTime> Parse(std::string_view text);
  // From seconds since 1970-01-01 00:00 of the same clock.
  static constexpr DateTime FromUnix(int64_t seconds) {
    return {(seconds + kUnixEpoch) * Duration::kPerSecond};
  }

  Calendar Fields() const;
  constexpr int64_t ToUnix() const { return ticks / Duration::kPerSecond - kUnixEpoch; }
  constexpr DateTime Midnight() const { return {ticks - ticks % (86'400 * Duration::kPerSecond)}; }
  std::string Text() const;  // "2016-04-01 12:00:00"

  constexpr auto operator<=>(const DateTime&) const = default;
  constexpr DateTime operator+(Duration duration) const { return {ticks + duration.ticks}; }
  constexpr DateTime operator-(Duration duration) const { return {ticks - duration.ticks}; }
  constexpr Duration operator-(DateTime other) const { return {ticks - other.ticks}; }

 private:
  static constexpr int64_t kUnixEpoch = 62'135'596'800;  // seconds from year 1 to 1970
};

}  // namespace base
