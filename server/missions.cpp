#include "server/missions.h"

namespace server {

void Did(Player&, Deed, uint64_t, int32_t, int32_t) {
  // Nobody counts yet: missions are still to come.
}

}  // namespace server
