/*
 * Converts between ticks, calendar fields and text by way of Unix seconds and chrono's calendar.
 * Parse consumes the text from the front with TakeNumber and TakeOne, leaves the range checks to
 * From and adds the fraction last. Fields drops that fraction, so Text shows whole seconds.
 */
#include "base/ticks.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <chrono>
#include <system_error>

namespace base {
namespace {

// Takes a number of at most `most` digits from the front of `text`.
std::optional<int> TakeNumber(std::string_view& text, size_t most) {
  int number = 0;
  const char* end = text.data() + std::min(most, text.size());
  // Stops at the first character that isn't a digit or after `most` characters: "20160401" with 4
  // gives 2016 and leaves "0401".
  const auto [stop, error] = std::from_chars(text.data(), end, number);
  // from_chars accepts a minus sign, so it is refused here. The error comes first because an empty
  // text has no front.
  if (error != std::errc() || text.front() == '-') return std::nullopt;
  text.remove_prefix(static_cast<size_t>(stop - text.data()));
  return number;
}

bool TakeOne(std::string_view& text, std::string_view any_of) {
  if (text.empty() || any_of.find(text.front()) == std::string_view::npos) return false;
  text.remove_prefix(1);
  return true;
}

}  // namespace

std::optional<DateTime> DateTime::From(const Calendar& f) {
  using namespace std::chrono;
  const auto is_between = [](int value, int first, int last) { return first <= value && value <= last; };
  // Check before using chrono: it stores a month in 8 bits, so 257 would become January.
  if (!is_between(f.year, 1, 9999) || !is_between(f.month, 1, 12) || !is_between(f.day, 1, 31) ||
      !is_between(f.hour, 0, 23) || !is_between(f.minute, 0, 59) || !is_between(f.second, 0, 59)) {
    return std::nullopt;
  }
  const year_month_day date{year(f.year), month(static_cast<unsigned>(f.month)),
                            day(static_cast<unsigned>(f.day))};
  // Refuses days that the month lacks, such as 29 February 2015.
  if (!date.ok()) return std::nullopt;
  const int64_t days = sys_days(date).time_since_epoch().count();
  // 1970-01-02 01:00:05 is day 1, thus 25 hours, 1500 minutes and 90005 seconds.
  return FromUnix(((days * 24 + f.hour) * 60 + f.minute) * 60 + f.second);
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
  Calendar fields;
  // Fewer digits pass too, so 2016-4-1 is read like 2016-04-01.
  const auto year = TakeNumber(text, 4);
  if (!year || !TakeOne(text, "-/")) return std::nullopt;
  const auto month = TakeNumber(text, 2);
  if (!month || !TakeOne(text, "-/")) return std::nullopt;
  const auto day = TakeNumber(text, 2);
  if (!day) return std::nullopt;
  fields = {*year, *month, *day};
  int64_t fraction = 0;
  // Once this separator is taken, hour and minute must follow. A date alone means midnight.
  if (TakeOne(text, " T")) {
    const auto hour = TakeNumber(text, 2);
    if (!hour || !TakeOne(text, ":")) return std::nullopt;
    const auto minute = TakeNumber(text, 2);
    if (!minute) return std::nullopt;
    fields.hour = *hour;
    fields.minute = *minute;
    if (TakeOne(text, ":")) {
      const auto second = TakeNumber(text, 2);
      if (!second) return std::nullopt;
      fields.second = *second;
      if (TakeOne(text, ".")) {
        // The first digit counts 1,000,000 ticks and each further one a tenth of that: ".25" gives
        // 2,500,000. From the eighth digit on the unit is 0, so digits are consumed without
        // effect.
        int64_t unit = Duration::kPerSecond / 10;
        if (text.empty()) return std::nullopt;
        for (; !text.empty() && text.front() >= '0' && text.front() <= '9';
             text.remove_prefix(1), unit /= 10) {
          fraction += unit * (text.front() - '0');
        }
      }
    }
  }
  // Leftover text, such as a Z for the time zone, makes the whole input invalid.
  if (!text.empty()) return std::nullopt;
  const auto whole = From(fields);
  if (!whole) return std::nullopt;
  return *whole + Duration{fraction};
}

Calendar DateTime::Fields() const {
  using namespace std::chrono;
  const int64_t seconds = ToUnix();
  // floor rounds down before 1970 too. Second -1 falls on day -1, which leaves 86399 seconds, or
  // 23:59:59; rounding towards zero would give a negative time of day.
  const auto days = floor<std::chrono::days>(sys_seconds(std::chrono::seconds(seconds)));
  const year_month_day date(days);
  const int64_t rest = seconds - days.time_since_epoch().count() * 86'400;
  return {int(date.year()), int(unsigned(date.month())), int(unsigned(date.day())),
          int(rest / 3600), int(rest / 60 % 60),         int(rest % 60)};
}

std::string DateTime::Text() const {
  const Calendar f = Fields();
  return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", f.year, f.month, f.day, f.hour, f.minute,
                     f.second);
}

}  // namespace base
