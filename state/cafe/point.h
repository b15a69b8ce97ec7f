#pragma once
// Places in the café.

#include "wire/id.h"
#include "wire/rules/floor.h"

namespace state {

// A square of the grid.
using wire::rules::Point;

// Names a piece of furniture in the layout in which it stands, from 1 on; 0 for none. The server has ids of
// its own.
using PieceId = wire::Id<class FurniturePiece>;

}  // namespace state
