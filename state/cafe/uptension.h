#pragma once
// Uptension: the café's high spirits after good service.

#include "base/ticks.h"

namespace state {

class Uptension {
 public:
  base::DateTime end_time;  // by the server's clock
  bool IsOn() const;
};

}  // namespace state
