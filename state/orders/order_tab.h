#pragma once
// The pages of the order list.

namespace state {

// Which orders a page shows: those that friends want help with, the player's own, or finished ones.
enum class OrderTab { Other, MyOrder, Finished };

}  // namespace state
