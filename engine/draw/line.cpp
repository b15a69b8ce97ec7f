#include "engine/draw/line.h"

namespace engine {

void Line::Draw(Canvas&) {}

}  // namespace engine
