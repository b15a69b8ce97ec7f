#pragma once
// A square of the café's grid.

#include "wire/rules/floor.h"

namespace state {
using wire::rules::Point;
}
