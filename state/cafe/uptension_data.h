#pragma once
// Uptension: the café's high spirits after good service.

#include "base/ticks.h"

namespace state {

class UptensionData {
 public:
  base::DateTime end_time;  // by the server's clock
  bool IsOn() const;
};

}  // namespace state
