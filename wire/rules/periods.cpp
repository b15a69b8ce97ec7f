#include "wire/rules/periods.h"

#include <optional>

namespace wire::rules {
namespace {

std::optional<base::DateTime> InYear(base::DateTime date, int year) {
  base::Calendar fields = date.Fields();
  fields.year = year;
  return base::DateTime::From(fields);  // nothing for the 29th of February in most years
}

}  // namespace

Period RunAt(const Period& period, base::DateTime now) {
  if (period.start.Fields().year != 1) return period;
  const int this_year = now.Fields().year;
  const int turns = period.end < period.start ? 1 : 0;  // the period spans the new year
  for (int year = this_year - 1;; ++year) {
    const auto start = InYear(period.start, year), end = InYear(period.end, year + turns);
    if (start && end && *end >= now) return {*start, *end};
  }
}

}  // namespace wire::rules
