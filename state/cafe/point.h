#pragma once
// Places in the café.

#include "wire/id.h"
#include "wire/rules/floor.h"

namespace state {

// A square of the grid.
using wire::rules::Point;

// Identifies a piece of furniture within its layout, from 1; 0 for none. The server uses ids of its own.
using PieceId = wire::Id<class FurniturePiece>;

}  // namespace state
