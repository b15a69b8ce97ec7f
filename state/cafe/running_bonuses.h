#pragma once
// What makes the café better for a while.

#include <vector>

#include "base/ticks.h"
#include "wire/symbols.h"

namespace state {

struct RunningBonus {
  wire::SymbolDefine::CafeEffectable type;
  base::DateTime end;

  // Until then, and never less than nothing.
  base::Span RestTime() const;
};

// More points in the running event, then high spirits; those of them that work now.
std::vector<RunningBonus> GetRunningBonuses();

}  // namespace state
